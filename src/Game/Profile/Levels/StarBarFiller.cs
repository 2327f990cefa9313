namespace Pexlor;

/// <summary>Keeps a level number and an experience bar true to the profile; every part is optional.</summary>
public sealed class StarBarFiller : Component
{
    public Image? imgToFill { get; set; }

    /// <summary>Shows the bare number.</summary>
    public Text? txtStarCount { get; set; }

    /// <summary>Shows "Level 14".</summary>
    public Text? Caption { get; set; }

    /// <summary>Shows "310 / 500".</summary>
    public Text? Score { get; set; }

    public void callEnable()
    {
        var data = UserProfile.Instance.userData;
        var needed = LevelTable.XpToLeave(data.UserRank);
        imgToFill?.FillAmount = (float)data.currentLevelAchievedExPoints / Math.Max(needed, 1);
        txtStarCount?.Value = data.UserRank.ToString();
        Caption?.SetId("txt_levelNumber", ("###", data.UserRank.ToString()));
        Score?.SetFigures($"{data.currentLevelAchievedExPoints:N0} / {needed:N0}");
    }

    protected override void Enable()
    {
        UserProfile.OnProfileSaved += OnProfileSaved;
        callEnable();
    }

    protected override void Disable() => UserProfile.OnProfileSaved -= OnProfileSaved;

    private void OnProfileSaved(AWSUpdateProfile update) => callEnable();
}
