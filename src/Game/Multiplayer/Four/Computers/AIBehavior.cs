/*
 * Steers computer players so that people have a rival near their score. Two paths lead in:
 * CheckRealPlayer_Competition chooses whom each one follows when a person scores, and
 * CheckAndSet_AI_Type adjusts its level after its own piece. The pairings are kept in the AI4Data
 * objects, so the second path works with what the first has chosen. A player that falls back to
 * Dumb is released, which leaves it free for a new pairing.
 */
using static Pexlor.AI_TYPE;
using Person = Pexlor.StatsHelper.PlayerData;

namespace Pexlor;

/// <summary>Keeps a match for four close: pairs computer players with people, and moves their levels towards the score that they shadow.</summary>
/// <param name="difference">The gap in points up to which two players count as level.</param>
public sealed class AIBehavior(IReadOnlyList<AI4Data> allAIs, int difference, int pieces)
{
    private const int tooFarDifference = 20;

    /// <summary>Two people who are closer than this have a computer player put between them.</summary>
    private int secondMinDiff => pieces <= 70 ? 8 : 15;

    /// <summary>After each of its pieces.</summary>
    public void CheckAndSet_AI_Type(AI4Data ai)
    {
        static int ScoreOf(string id) => StatsHelper.FindPlayerById(id).score;

        if (ai.playAgainst2Player)
        {
            // The target is the mean of both scores. Halves round to the even number, so 41 and 44
            // give 42.
            SetAILevel(ai, (int)Math.Round((ScoreOf(ai.opponent1Id) + ScoreOf(ai.opponent2Id)) / 2.0));
        }
        else if (ai.isFree)
        {
            // Without an opponent the level sinks in at most two pieces: Pro becomes Mediume, and
            // then Dumb.
            ai.aiLevel = ai.aiLevel >= Expert ? Mediume : Dumb;
        }
        else if (Math.Abs(ai.Score - ScoreOf(ai.opponentUID)) > difference)
        {
            SetAILevel(ai, ScoreOf(ai.opponentUID));
        }
    }

    /// <summary>After each score of a person.</summary>
    public void CheckRealPlayer_Competition()
    {
        var people = StatsHelper.GetPlayers_SortedByScore();
        // With a difference of 5, scores of 50, 47 and 40 give the pairs 50-40 and 47-40. An empty
        // list means that nobody is out of another's reach.
        var apart = GetNonCompetingPlrs(people);
        switch (people.Count, allAIs)
        {
            // This case must stand first: a single person never forms a pair, so the next case
            // would release the shadow at each score.
            case (1, _):
                ShadowTheOnlyPerson();
                break;
            case (_, _) when apart.Count == 0:
                ReleaseAIPlayersFromCompetition();
                break;
            case (2, [var only]):
                Adjust_OneAI_With2_RealPlayer(only, people[0], people[1]);
                break;
            case (2, [var first, var second]):
                Adjust_2AI_With2_RealPlayer(first.Score > second.Score ? (first, second) : (second, first), people[0], people[1]);
                break;
            case (3, [var first, ..]):
                ManageAIOpponent_With3RealPlayer(first, people, apart);
                break;
        }
    }

    private static void PairUnlessTaken(AI4Data ai, Person person)
    {
        // Asked beforehand because SetOpponents clears a pairing with two people even when the
        // person turns out to be taken.
        if (!person.isPlayingWithAI)
        {
            ai.SetOpponents(person.userUID);
        }
    }

    private void SetAILevel(AI4Data ai, int target)
    {
        var before = ai.aiLevel;
        // With a difference of 5 and a target of 60, a score of 50 raises the level by one and 70
        // drops it to Normal or Dumb. The last arm, for scores within the difference, is reached
        // only between two people, since a single opponent is checked for distance before the
        // call.
        ai.aiLevel = (target - ai.Score) switch
        {
            var behind when behind > difference => before == Pro ? Pro : before + 1,
            var behind when -behind > difference => before >= Expert ? Normal : Dumb,
            _ => before switch { >= Expert => before - 1, Dumb => Normal, _ => before },
        };
        if (ai.aiLevel == Dumb && before > Dumb)
        {
            ai.Release();
        }
    }

    /// <summary>Each person with the best of those who are out of reach behind them.</summary>
    private List<(Person P1, Person P2)> GetNonCompetingPlrs(List<Person> bestFirst) =>
        [.. bestFirst.SelectMany(top => bestFirst.Where(other => top.score - other.score > difference).Take(1).Select(other => (top, other)))];

    private void ReleaseAIPlayersFromCompetition()
    {
        foreach (var ai in allAIs)
        {
            ai.Release();
        }
    }

    private void ShadowTheOnlyPerson()
    {
        // Starts a shadow only while all are free, so a running one is left alone here.
        if (allAIs.All(ai => ai.isFree) && StatsHelper.GetNearestAI() is var (nearest, person, _) && person.score - nearest.score > difference)
        {
            PairUnlessTaken(allAIs.First(ai => ai.userUID == nearest.userUID), person);
        }
    }

    /// <summary>What both rules for two people who are close have in common; false when the computer player is above their middle.</summary>
    private static bool KeepBetween(AI4Data ai, Person high, Person low)
    {
        // Whole-number division rounds down: 41 and 44 give 42. Below the middle, each call renews
        // the pairing and makes a piece due at once.
        var middle = (high.score + low.score) / 2;
        if (ai.Score < middle)
        {
            ai.SetOpponents(high.userUID, low.userUID);
        }
        else if (ai.Score == middle)
        {
            ai.Release();
        }

        return ai.Score <= middle;
    }

    private void Adjust_OneAI_With2_RealPlayer(AI4Data ai, Person high, Person low)
    {
        // The caller has ruled out gaps up to the difference. With a difference of 3 and 70
        // pieces, close therefore means a gap of 4 to 7.
        var areClose = high.score - low.score < secondMinDiff;
        if (areClose && (KeepBetween(ai, high, low) || ai.Score >= high.score))
        {
            return;
        }

        // When the two are close, only a computer player above their middle but below the higher
        // person gets here, and it may chase that person. When they are far apart, the lower one
        // is the target.
        var chased = areClose ? high : low;
        if (chased.score - ai.Score > difference)
        {
            ai.SetOpponents(chased.userUID);
        }
        else
        {
            ai.Release();
        }
    }

    private void Adjust_2AI_With2_RealPlayer((AI4Data Upper, AI4Data Lower) ais, Person high, Person low)
    {
        // With people at 60 and 40, computer players at 50 and 30 and a difference of 5, the upper
        // chases 60 and the lower 40. If the upper has already reached the higher person, the
        // lower is considered for that chase instead.
        var forHigh = ais.Upper.Score < high.score ? ais.Upper : ais.Lower;
        var chasesHigh = high.score - forHigh.Score > difference;
        var forLow = chasesHigh && forHigh == ais.Upper ? ais.Lower : ais.Upper;
        if (chasesHigh)
        {
            PairUnlessTaken(forHigh, high);
        }

        if (low.score - forLow.Score > difference)
        {
            PairUnlessTaken(forLow, low);
        }
    }

    private void ManageAIOpponent_With3RealPlayer(AI4Data ai, List<Person> people, List<(Person P1, Person P2)> apart)
    {
        if (people[0].score - people[1].score > tooFarDifference)
        {
            PairUnlessTaken(ai, people[0]);
            return;
        }

        // A single pair out of reach is the gap to fill. With several, the second and third person
        // are taken, as the leader is at most 20 points ahead of the second.
        var (high, low) = apart is [var only] ? only : (people[1], people[2]);
        SetAIBetweenTwoPlayers(ai, high, low);
    }

    private void SetAIBetweenTwoPlayers(AI4Data ai, Person high, Person low)
    {
        if (high.score - low.score < secondMinDiff)
        {
            if (!KeepBetween(ai, high, low))
            {
                PairUnlessTaken(ai, high);
            }

            return;
        }

        var (toHigh, toLow) = (Math.Abs(ai.Score - high.score), Math.Abs(ai.Score - low.score));
        var nearer = toHigh < toLow ? high : low;
        // With people at 60 and 40 and a difference of 5, a score of 52 is nearer to 60 and chases
        // it, 50 is equally far from both and is released, and 45 is already ahead of the nearer
        // 40 and is released too. A score level with the lower person meets neither branch and
        // keeps its pairing.
        if (toHigh == toLow || Math.Max(toHigh, toLow) <= difference || ai.Score > nearer.score || toHigh == 0)
        {
            ai.Release();
        }
        else if (ai.Score < nearer.score)
        {
            PairUnlessTaken(ai, nearer);
        }
    }
}
