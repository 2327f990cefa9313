namespace Pexlor;

/// <summary>Tells the player their place and points, over the finished picture.</summary>
public sealed class PlayerPlaceAnim : Component
{
    [Child("Place")] private Text PlaceText = null!;
    [Child("Score")] private Text ScoreText = null!;
    [Child("Cheer")] private Text keepItUp = null!;

    public void Show(int myRank, int myScore)
    {
        PlaceText.Id = $"txtPlace{myRank}";
        ScoreText.SetId("txt_matchPoints", ("###", $"{myScore}"));
        keepItUp.Id = myRank switch { 1 => "txtKeepItU", 2 => "txtKeepItUpDoIt2", _ => "txtKeepItUpDoIt" };
    }
}
