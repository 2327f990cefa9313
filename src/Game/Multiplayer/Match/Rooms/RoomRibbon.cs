namespace Pexlor;

/// <summary>A room's name and emblem on its colour; left alone, those of the present room.</summary>
public sealed class RoomRibbon : Component
{
    [Child("Knobs")] private Image[] knobs = [];
    [Child("Face")] private Image face = null!;
    [Child("Face/Emblem")] private Image emblem = null!;
    [Child("Face/txt_roomName")] private Text roomName = null!;

    private bool isSet;

    public void Show(MatchRoom room)
    {
        isSet = true;
        foreach (var image in knobs.Append(face))
        {
            image.Skin = $"button.{room.Color}";
        }

        emblem.Icon = room.Emblem;
        roomName.SetId(room.NameId);
    }

    protected override void Enable()
    {
        if (!isSet)
        {
            Show(MatchPlan.Present.Room);
        }
    }
}
