namespace Pexlor;

/// <summary>The moments around a solo puzzle that a frequency text can name.</summary>
public enum Solo_Ads_Location
{
    playClick,
    gamecomplete,
    gamecompleteAction,
}
