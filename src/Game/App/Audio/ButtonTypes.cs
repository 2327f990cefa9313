namespace Pexlor;

/// <summary>The kind of a pressed button. All kinds share one tap sound.</summary>
public enum ButtonTypes
{
    blue_button_type_1,
    blue_button_type_fconnect,
    Green_button_type_1,
    green_button_type_2,
    next_map_button,
    purple_button,
    close_button,
    Circlebutton_blue,
    Circlebutton_green,
    Circlebutton_orange,
    Pink_button_type_1,
    orange_button,
    None,
}
