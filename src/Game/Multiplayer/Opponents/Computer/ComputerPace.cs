namespace Pexlor;

/// <summary>How long the computer opponent of a match for two waits between its pieces. It hurries when behind, and dawdles when ahead.</summary>
/// <param name="identity">Its row in the table of opponents, 0 to 13.</param>
/// <param name="isFirstLaunch">One of the player's first matches, which are gentler.</param>
public sealed class ComputerPace(int identity, AIPlayerType type, bool isFirstLaunch, RemoteConfig settings, Random random)
{
    /// <summary>The races were measured for the rows 1, 5, 9 and 13.</summary>
    private const int RowsBetween = 4;

    /// <summary>Grows while it waits for an idle player.</summary>
    private float invokeTimePlus;
    private int prePlayerCount;

    private float Patience => settings.invokeTimePlus;

    /// <summary>Below 1 the opponent is faster: it may speed up with the player's level, as it comes it does not, and slows down in the larger rooms.</summary>
    public float FactorFor(int level, int room)
    {
        var byLevel = settings.userRenkSpeedManageList.OrderBy(step => step.Key).ToList();
        var userRenkSpeedValue = byLevel.Count == 0 ? 1 : byLevel.FirstOrDefault(step => step.Key >= level, byLevel[^1]).Value;
        var roomTypeSpeedValue = room >= 0 && room < settings.roomTypeAIManageList.Count ? settings.roomTypeAIManageList[room] : 1;
        return userRenkSpeedValue * roomTypeSpeedValue;
    }

    /// <summary>
    /// What a delay is multiplied by when each side has a board of its own, where there are no borders to be quick at and no points to catch up with.
    /// Whoever wins half of their matches on points also wins about half of their races.
    /// </summary>
    public float RaceFactor()
    {
        var measured = settings.raceAISpeed;
        var place = Math.Clamp((identity - 1) / (float)RowsBetween, 0, Math.Max(0, measured.Count - 1));
        return measured.Count == 0 ? 1 : float.Lerp(measured[(int)place], measured[Math.Min((int)place + 1, measured.Count - 1)], place % 1);
    }

    /// <summary>The delay after a piece, from the scores before it.</summary>
    public float Next(int player, int own, int loose)
    {
        var delay = Corrected(isFirstLaunch ? Gentle(player, own) : Usual(player, own), player, own, PieceScore.IsEndgame(loose));
        prePlayerCount = player;
        return delay;
    }

    private float Usual(int player, int own)
    {
        var (fast, slow) = Speeds();
        if (identity >= 4)
        {
            return Draw(own < player || (identity == 13 && own == player) ? fast : slow);
        }

        if (player > own || invokeTimePlus > Patience)
        {
            invokeTimePlus = 0;
        }
        else if (player < own || player == prePlayerCount)
        {
            invokeTimePlus += Draw(fast);
        }

        return Draw(fast) + invokeTimePlus;
    }

    private float Gentle(int player, int own)
    {
        var isVeryFirst = identity is not (0 or 2);
        var speed = isVeryFirst ? settings.Easy_1_AISpeedList : Speeds().Fast;
        if (isVeryFirst && own < 3)
        {
            return player == 0 && own == 0 ? 1 : 2;
        }

        if (player >= own + (isVeryFirst ? 3 : 0))
        {
            return Draw(speed);
        }

        var patience = Patience + (identity == 0 ? 10 : 0);
        if (player == prePlayerCount && invokeTimePlus < patience)
        {
            invokeTimePlus += Draw(speed);
        }
        else if (player > own || invokeTimePlus >= patience)
        {
            invokeTimePlus = 0;
        }

        return Draw(speed) + invokeTimePlus;
    }

    /// <summary>Keeps the race close, whoever runs away.</summary>
    private float Corrected(float delay, int player, int own, bool isEndgame)
    {
        var margin = isEndgame ? 5 : 3;
        if (player > own + margin && delay > settings.applyedOnlySpeed_Plus)
        {
            return Draw(settings.runTimePlayerSpeedPlusList);
        }

        if (player + margin >= own || delay >= settings.applyedOnlySpeed_Minus)
        {
            return delay;
        }

        return !isEndgame ? Draw(settings.runTimePlayerSpeedMinusList)
            : type != AIPlayerType.Impossible ? Draw(settings.runTimePlayerSpeedMinus_lastFiveList)
            : own - player >= 10 ? Draw(settings.runTimePlayerSpeedMinus_Impossible_lastFiveList)
            : delay;
    }

    private (List<float> Fast, List<float> Slow) Speeds() => identity switch
    {
        13 => (settings.ImpossibleAISpeedList, settings.ImpossibleAISlowSpeedList),
        12 => (settings.VeryHard_12_AISpeedList, settings.VeryHard_12_AISlowSpeedList),
        11 => (settings.VeryHard_11_AISpeedList, settings.VeryHard_11_AISlowSpeedList),
        10 => (settings.VeryHard_10_AISpeedList, settings.VeryHard_10_AISlowSpeedList),
        9 => (settings.Hard_9_AISpeedList, settings.Hard_9_AISlowSpeedList),
        8 => (settings.Hard_8_AISpeedList, settings.Hard_8_AISlowSpeedList),
        7 => (settings.Hard_7_AISpeedList, settings.Hard_7_AISlowSpeedList),
        6 => (settings.Medium_6_AISpeedList, settings.Medium_6_AISlowSpeedList),
        5 => (settings.Medium_5_AISpeedList, settings.Medium_5_AISlowSpeedList),
        4 => (settings.Medium_4_AISpeedList, settings.Medium_4_AISlowSpeedList),
        3 => (settings.Easy_3_AISpeedList, settings.Easy_3_AISpeedList),
        2 => (settings.Easy_2_AISpeedList, settings.Easy_2_AISpeedList),
        1 => (settings.Easy_1_AISpeedList, settings.Easy_1_AISpeedList),
        _ => (settings.VeryEasyAISpeedList, settings.VeryEasyAISpeedList),
    };

    private float Draw(List<float> range) => range.Count == 0 ? 1 : float.Lerp(range[0], range[^1], random.NextSingle());
}
