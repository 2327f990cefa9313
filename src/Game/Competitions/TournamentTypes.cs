namespace Pexlor;

/// <summary>The kinds of timed event, by the names that rows and preferences hold. Only the first two are played.</summary>
public enum TournamentTypes
{
    Level_7 = 1,
    Level_15 = 2,
    BlastTournament = 3,
    LevelGiftTournament = 4,
    None = 5,
    TrophyTournament = 6,
}
