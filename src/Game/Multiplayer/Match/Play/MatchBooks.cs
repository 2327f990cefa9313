using Pexlor.BackEnd;

namespace Pexlor;

/// <summary>What a match writes into the profile: at its start, at its decision, and when it is given up.</summary>
public static class MatchBooks
{
    private const int StrongerByLevels = 3;

    /// <summary>Raised inside the saved step of the decision. What a listener has to show later, it leaves with <see cref="BookedResult.Add"/>.</summary>
    public static event Action<MatchResult>? OnBooking;

    /// <summary>Raised inside the saved step of the start.</summary>
    public static event Action<MatchSession>? OnBegun;

    /// <summary>Raised inside the saved step that takes the start back.</summary>
    public static event Action<MatchSession>? OnAnnulled;

    private static UserProfile Profile => UserProfile.Instance;

    /// <summary>Takes the fee and counts the match, in one saved step.</summary>
    public static void Begin(MatchSession match) => UserProfile.SaveTogether(() =>
    {
        match.Fee = match.Fee > 0 && UserProfile.TryPay(Currency.Coins, match.Fee, () => { }) ? match.Fee : 0;
        CutOffMatch.Note(match);
        Profile.CountMatchPicture();
        Count(match, 1);
        if (match.Room.IsForFour)
        {
            Prefs.SetInt(MatchRoom.FirstMatchOfFourKey, 1);
        }

        Runtime.Raise(OnBegun, match, "A listener of the match's start");
    });

    /// <summary>Takes back what the start has counted and cost, in one saved step.</summary>
    public static void Annul(MatchSession match) => UserProfile.SaveTogether(() =>
    {
        CutOffMatch.Forget();
        Count(match, -1);
        PayBack(match.Fee);
        if (match is { Room.IsForFour: true, Fee: 0 })
        {
            // It was the free one, which is still to be had.
            Prefs.DeleteKey(MatchRoom.FirstMatchOfFourKey);
        }

        match.Fee = 0;
        Runtime.Raise(OnAnnulled, match, "A listener of a void match");
    });

    /// <summary>Makes an entry fee one that was never spent.</summary>
    public static void PayBack(int fee)
    {
        Profile.userData.SpentCoins = Math.Max(0, Profile.userData.SpentCoins - fee);
        UserProfile.AddCoins(fee, coinType: null);
    }

    /// <summary>Prize, wins, streak, awards and experience, in one saved step.</summary>
    public static void Settle(MatchResult result) => UserProfile.SaveTogether(() =>
    {
        var data = Profile.userData;
        CutOffMatch.Forget();
        Prefs.Increase("ComplatePuzzleCount");
        LogEventsManager.Instance.Log_Multiplayer_Games_PiecePlayed(result.Score.PlayerPiecePutCount);

        data.WinStrike = StreakAfter(data.WinStrike, result.isPlayerWon);
        if (result.Share > 0)
        {
            data.WinningCoins += result.Ranking is null ? result.Share : result.Winnings;
            UserProfile.AddCoins(result.Winnings, coinType: UserProfile.Winning);
        }

        if (result.isPlayerWon)
        {
            WonStatusUpdate(result);
            foreach (var id in AwardsFor(result.Puzzle, result.Session.Opponent.UserRank - data.UserRank))
            {
                Profile.UpdateAchievementsProgress(id);
            }
        }

        UpdateOtherPlayerData(result);
        if (result.Session.Computer is { } computer)
        {
            AIPlayerData(computer, hasWon: !result.isPlayerWon);
        }

        Profile.CalculateAndUpdateXPPoints(result.Room.Index + 1, MatchResult.Status(result.isPlayerWon), xpPointsNotInRoom: 0);
        Runtime.Raise(OnBooking, result, "A listener of the match's books");
    });

    /// <summary>Above zero a streak counts wins in a row, below it losses.</summary>
    public static int StreakAfter(int streak, bool isWon) => isWon ? Math.Max(streak, 0) + 1 : streak >= 1 ? 0 : streak - 1;

    /// <summary>The player walks away, and the fee is gone.</summary>
    /// <param name="endsStreak">As on a shared board, also a streak of losses.</param>
    public static void OnPlayerLeftMatchDataUpdate(bool endsStreak) => UserProfile.SaveTogether(() =>
    {
        // Where the process ends, nobody has asked the player, and the next start sees to the fee.
        if (!Runtime.IsQuitting)
        {
            CutOffMatch.Forget();
        }

        if (endsStreak)
        {
            Profile.userData.WinStrike = 0;
            Profile.UpdateUserDataInXml(AWSUpdateProfile.All);
        }
    });

    /// <summary>The name of the back end's counter for a result of one of the computer opponents.</summary>
    public static string AIPlayerWinData(int id, string WinLossType) => id switch
    {
        0 => $"{AIPlayerType.VeryEasy}_0_{WinLossType}",
        >= 1 and <= 13 => $"{AIPlayerType.Easy + (id - 1) / 3}_{(id - 1) % 3 + 1}_{WinLossType}",
        _ => "None",
    };

    /// <summary>Tells the back end how the computer has done, so that its strength can be tuned.</summary>
    private static void AIPlayerData(ComputerRival computer, bool hasWon)
    {
        var counter = AIPlayerWinData(computer.Row, hasWon ? "Won" : "Loss");
        DataBaseManager.Instance.Send(backEnd => backEnd.Update(new(Tables.Constants, new("ConstantName", counter)) { Add = new("ConstantValue", 1) }));
    }

    private static void Count(MatchSession match, int matches)
    {
        Profile.userData.MatchPlayed += matches;
        Profile.Multi_MatchPlayed_Session += matches;
        match.Opponent.MatchPlayed += matches;
        if (match.Mode == GameMode.PieceBase)
        {
            FunctionForUpdatePlayedMatchData(Profile.userData, match, matches);
        }

        Profile.UpdateUserDataInXml(AWSUpdateProfile.None);
    }

    private static void FunctionForUpdatePlayedMatchData(UserProfileData data, MatchSession match, int matches) => _ = (match.IsAgainstComputer, match.Room.Index) switch
    {
        (true, _) => data.UserPlayedAgainestAIPlayer += matches,
        (_, 0) => data._24PieceNormalMatchPlayedCount += matches,
        (_, 1) => data._35PieceNormalMatchPlayedCount += matches,
        (_, 2) => data._70PieceNormalMatchPlayedCount += matches,
        (_, 3) => data._140PieceNormalMatchPlayedCount += matches,
        (_, 4) => data._176PieceNormalMatchPlayedCount += matches,
        (_, 5) => data._35PieceRotateMatchPlayedCount += matches,
        (_, 6) => data._70PieceRotateMatchPlayedCount += matches,
        (_, 7) => data._140PieceRotateMatchPlayedCount += matches,
        (_, 8) => data._176PieceRotateMatchPlayedCount += matches,
        _ => 0,
    };

    private static void WonStatusUpdate(MatchResult result)
    {
        var data = Profile.userData;
        if (result.Puzzle.Kind.Mode == GameMode.TimeBase)
        {
            data.TimeModeWins++;
        }
        else if (++data.PieceModeWins == 2)
        {
            Rating.AfterFirstWin = Rating.Question.Due;
        }
    }

    private static IEnumerable<AchievementId> AwardsFor(PuzzleStart puzzle, int opponentsLead)
    {
        AchievementId?[] awards =
        [
            AchievementId.MatchesWon,
            AchievementId.WinningStreak,
            opponentsLead >= StrongerByLevels ? AchievementId.StrongerOpponentsBeaten : null,
            (puzzle.Pieces, puzzle.Rotate) switch
            {
                (24, false) => AchievementId.Matches24Won,
                (35, false) => AchievementId.Matches35Won,
                (70, false) => AchievementId.Matches70Won,
                (140, false) => AchievementId.Matches140Won,
                _ => null,
            },
        ];
        return awards.OfType<AchievementId>();
    }

    /// <summary>Moves our copy of the opponent's record on as their own game will. It is only shown, never sent.</summary>
    private static void UpdateOtherPlayerData(MatchResult result)
    {
        var (other, won) = (result.Session.Opponent, !result.isPlayerWon);
        other.WinStrike = won ? other.WinStrike + 1 : 0;
        if (won)
        {
            var isRace = result.Puzzle.Kind.Mode == GameMode.TimeBase;
            other.TimeModeWins += isRace ? 1 : 0;
            other.PieceModeWins += isRace ? 0 : 1;
            other.CoinBalance += result.Prize;
            other.WinningCoins += result.Prize / 2;
        }

        other.CoinBalance += Experience.Add(other, Experience.ForMatch(result.Room.Index + 1, won, League.Of(other.UserRank).Multiplier)).Coins;
    }
}
