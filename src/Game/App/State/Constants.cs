using System.Globalization;

namespace Pexlor;

/// <summary>Numbers and switches that many parts of the game share.</summary>
public static class Constants
{
    public const int totalWidth = 1500;
    public const int totalHeight = 1080;
    public const int thumbnilWidth = 296;
    public const int thumbnilHeight = 216;
    public const float referenceHeight = 1136;
    public const int WatchVideoCoins = 50;
    public const int WatchVideoTickets = 4;

    public static readonly bool AWSSync = true;

    static Constants() => Runtime.Resetting += () => isAIPlayer = false;

    /// <summary>The sizes of puzzle, smallest first.</summary>
    public static IReadOnlyList<int> PieceCounts { get; } = [24, 35, 70, 140, 176, 280, 630, 840];

    /// <summary>Whether the current match is played against the computer.</summary>
    public static bool isAIPlayer { get; set; }

    public static bool isFacebookAvaiable => Prefs.GetInt("IsEnableFaceBook", 1) != 0;

    public static bool isFriendChallengEnable => FirebaseController.remoteConfig.isFriendChallengEnable;

    public static int noVideoImageDownloadCoinValue => Prefs.GetInt("NoVideoImageDownloadCoinValue", 75);

    /// <summary>The root of every file that the game keeps.</summary>
    public static string PersistentPath => Folders.Persistent;

    public static int LevelTournament_MinRank => FirebaseController.remoteConfig.min_rank_leveltournament;

    public static float FloatParseHandle(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    // Nobody reads these any more, so changing one has no effect. The theme, for one, sets the shadows of pieces.
    public const int viewBoardSize = 916;
    public const float referenceWidth = 640;
    public const float scrollHeightWidth = 220;
    public const int totalColumnOfMainPiece = 35;
    public const int totalRowOfMainPiece = 24;
    public const float imageBorder = 5;
    public const string selectMainPuzzle = "840";
    public const int EdgePowerCoins = 350;
    public const int EdgePowerTickets = 10;
    public const int ChildMaxAge = 16;
    public const float DefaultShadowValue = 5;
    public const float ShadowValue = 10;
    public static readonly bool isAgeAbove13 = true;
}
