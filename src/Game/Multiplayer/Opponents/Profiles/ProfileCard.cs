namespace Pexlor;

/// <summary>Shows a public profile in a popup.</summary>
public abstract class ProfileCard : Component
{
    private const string Card = "MainContent/Card/";

    [Child(Card + "Head/Portrait/Art")] private Image playerPhoto = null!;
    [Child(Card + "Head/Portrait/Crown")] private Node img_vipbadge = null!;
    [Child(Card + "Head/Name")] private Text userName = null!;
    [Child(Card + "Head/League/Label")] private Text userRankStatus = null!;
    [Child(Card + "Head/League/Flag")] private CountryFlag countryFlag = null!;
    [Child(Card + "Head/Id")] private Text uniqueId = null!;
    [Child(Card + "Head/Badge")] private StarImagesManage levelState = null!;
    [Child(Card + "Figures/Winnings/Detail")] private Text totalWinnings = null!;
    [Child(Card + "Figures/Won/Detail")] private Text gameWonStatus = null!;
    [Child(Card + "Figures/Share/Detail")] private Text winPercentageStatus = null!;
    [Child(Card + "Figures/Streak/Detail")] private Text winStrikeStatus = null!;
    [Child(Card + "Figures/PieceWins/Detail")] private Text? piecesBaseModeRecordStatus = null;
    [Child(Card + "Figures/TimeWins/Detail")] private Text? timeBaseModeRecordStatus = null;
    [Child(Card + "Figures/Played/Detail")] private Text? totalTimePlayedStatus = null;

    protected PublicProfile? Shown { get; private set; }

    protected void Show(PublicProfile player)
    {
        var record = (Shown = player).Record;
        playerPhoto.Art = player.Portrait;
        img_vipbadge.ActiveSelf = player.IsVip;
        userName.Value = player.Name;
        uniqueId.Value = player.Id;
        countryFlag.Code = record.CountryCode ?? "";
        levelState.Level = record.UserRank;
        userRankStatus.Id = League.Of(record.UserRank).TextId;
        totalWinnings.SetFigures($"{record.WinningCoins:N0}");
        gameWonStatus.SetId("txt_of", ("###", $"{player.Wins}"), ("@@@", $"{record.MatchPlayed}"));
        winPercentageStatus.Value = player.WinPercentage;
        winStrikeStatus.Value = $"{player.Streak}x";
        piecesBaseModeRecordStatus?.Value = $"{record.PieceModeWins}";
        timeBaseModeRecordStatus?.Value = $"{record.TimeModeWins}";
        totalTimePlayedStatus?.Value = record.TotalPlayedTime.convertTimeString();
    }
}
