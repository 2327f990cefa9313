namespace Pexlor;

/// <summary>The computer players' tables for the three sizes, and how far the running match has come through its schedule.</summary>
public sealed class AISettings
{
    private static readonly int[] Sizes = [70, 140, 280];

    private readonly Dictionary<int, AI_Props> aiProperties = [];
    private int lastProgress;

    public AISettings() => Begin(Sizes[0], new RemoteConfig());

    public static AISettings I => AllSettings.Instance.aiSettings;

    /// <summary>When not 0, the number of computer players in a room that is not filled to capacity.</summary>
    public int testAICount { get; set; }

    public int progressTriggerIndex { get; private set; }

    public AI_Props currentProp { get; private set; } = null!;

    public int currentCompetitionDifference => currentProp.minimumDifferences[progressTriggerIndex];

    /// <summary>Takes the present settings over, and starts the schedule of a match of this size.</summary>
    public void Begin(int pieces, RemoteConfig settings)
    {
        Array.ForEach(Sizes, size => SetCurrentprop(size, settings));
        currentProp = aiProperties.GetValueOrDefault(pieces) ?? aiProperties[Sizes[0]] with { pieceCount = pieces };
        progressTriggerIndex = lastProgress = 0;
    }

    /// <summary>Moves the schedule on, by one step at most.</summary>
    public void GetTheMinimumCompetionDifference(int fixedPieceCount)
    {
        var progress = (int)Math.Round(100.0 * fixedPieceCount / currentProp.pieceCount);
        if (progress != lastProgress && progress >= currentProp.progressTriggers[progressTriggerIndex])
        {
            progressTriggerIndex = Math.Min(progressTriggerIndex + 1, currentProp.progressTriggers.Length - 1);
        }

        lastProgress = progress;
    }

    private void SetCurrentprop(int pieces, RemoteConfig from)
    {
        var read = pieces switch
        {
            70 => AI_Props.Parse(pieces, from.FourPlayer_70typeBasedSpeed, from.FourPlayer_70progressTriggers, from.FourPlayer_70minimumDifferences),
            140 => AI_Props.Parse(pieces, from.FourPlayer_140typeBasedSpeed, from.FourPlayer_140progressTriggers, from.FourPlayer_140minimumDifferences),
            _ => AI_Props.Parse(pieces, from.FourPlayer_280typeBasedSpeed, from.FourPlayer_280progressTriggers, from.FourPlayer_280minimumDifferences),
        };
        if (read is null)
        {
            Log.Warn($"The FourPlayer_{pieces} settings cannot be read; the computer players keep their old ones.");
        }
        else
        {
            aiProperties[pieces] = read;
        }
    }
}
