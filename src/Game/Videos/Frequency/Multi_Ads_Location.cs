namespace Pexlor;

/// <summary>The moments after a match that a frequency text can name.</summary>
public enum Multi_Ads_Location
{
    backbutton,
    cantPlay,
}
