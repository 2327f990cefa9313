namespace Pexlor;

/// <summary>How strong the computer opponent of a match for two is meant to be.</summary>
public enum AIPlayerType
{
    VeryEasy,
    Easy,
    Medium,
    Hard,
    VeryHard,
    Impossible,

    /// <summary>The ordinary one.</summary>
    OtherAIPlayer,
}
