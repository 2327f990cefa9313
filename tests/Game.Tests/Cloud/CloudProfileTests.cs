/*
 * Checks that the coins, hints, level and achievements of a profile agree with its row in the
 * cloud after kills, lost answers, failed calls, damaged files and play on a second device. A test
 * makes a game, often through Connected, then changes the profile through the game's own methods
 * and the row directly through TestCloud. Platform.Current.Online and TestCloud.Fail keep the two
 * apart for a while. Sync or TestCloud.Connect then brings them together before the end result is
 * compared.
 */
using static Pexlor.Tests.TestProfile;

namespace Pexlor.Tests;

public sealed class CloudProfileTests
{
    private static DataBaseManager Cloud => DataBaseManager.Instance;

    // The profile has level 7 with 300 points, 500 coins and 3 hints, and may have earned one of the coins since it last met the row. That has 900 coins and 8 hints now.
    [Theory]
    [InlineData(true, 8, 0, false, 8, 900, 8)]
    [InlineData(true, 8, 0, true, 8, 901, 8)]
    [InlineData(true, 6, 900, false, 7, 900, 8)]
    [InlineData(true, 7, 299, true, 7, 901, 8)]
    [InlineData(true, 7, 300, false, 7, 900, 8)]
    [InlineData(true, 7, 300, true, 7, 901, 8)]
    [InlineData(false, 6, 0, true, 7, 500, 8)]
    [InlineData(false, 7, 0, true, 7, 900, 8)]
    public void TheSideThatIsAheadWinsAndBothEndAlike(bool isOwnRow, int rowLevel, int rowPoints, bool isUnsent, int level, int coins, int hints)
    {
        using var game = Connected();
        (Profile.userData.UserRank, Profile.userData.currentLevelAchievedExPoints) = (7, 300);
        Profile.userData.LastLevelRequiredXPPoints = LevelTable.XpToLeave(7);
        // One coin short here and reset to 500 once offline leaves exactly one coin the row has
        // not heard of. On the profile's own row that coin is added to the row's 900, giving 901,
        // whichever side has the higher level. On another row the levels decide: 6 against 7 keeps
        // the 500, while 7 against 7 takes the 900 without the extra coin.
        UserProfile.ResetCoins(isUnsent ? 499 : 500);
        Sync(game);
        var id = isOwnRow ? Cloud.UniqueId : "us-west-2:other";
        var row = TestCloud.ProfileRow(game).With(new()
        {
            ["UniqueId"] = id,
            ["UserRank"] = rowLevel,
            ["currentLevelAchievedExPoints"] = rowPoints,
            ["CoinBalance"] = 900,
            ["HintPowerCount"] = 8,
            ["UnlockAvtarId"] = "1_2_3_4_9",
            ["AvtarId"] = 9,
            ["VIPAvtarId"] = 9,
            ["CompletedAchievementIds"] = "14_1_0",
            ["DailyPuzzleCount"] = 5,
            ["LastLevelRequiredXPPoints"] = LevelTable.XpToLeave(rowLevel),
        });
        TestCloud.Ask(game, backEnd => backEnd.Put(Tables.UserProfile, row));
        // Offline first, or the reset to 500 could reach the row and no longer be unsent.
        Platform.Current.Online = false;
        UserProfile.ResetCoins(500);

        game.Restart(later: TimeSpan.FromDays(1));
        Cloud.GetUserDetails(id);
        Sync(game);
        // The crash comes after the sync, so the asserts below see what was stored and not just
        // what was in memory.
        game.CrashAndRestart();

        Assert.Equal((id, level, coins, hints), (Cloud.UniqueId, Profile.userData.UserRank, UserProfile.CoinBalance, Profile.GetPowerCount()));
        Assert.Equal("9", Profile.avatarDetails.Single(avatar => avatar.isAvatarInUse).avatarId);
        Assert.Equal((1, 5), (Goal((AchievementId)14).star, Prefs.GetInt("DailyPuzzleCount")));
        // Nothing in the profile may be further on than the row, which is the other half of both
        // ends being alike.
        Assert.Empty(ProfileRow.Progress(Profile.userData).Beyond(TestCloud.ProfileRow(game)));
        Assert.False(ProfileLink.IsUnsent);
    }

    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 0)]
    [InlineData(true, 50)]
    [InlineData(false, 50)]
    public void AKillAnywhereBetweenAPurchaseAGrantAndTheRowLeavesTheBalanceRight(bool isOnline, int grant)
    {
        // Each round starts a new game and strikes one step later than the last. The loop ends
        // with the first round that gets through unstruck, so every step on the way has had its
        // kill. Starting struck as true lets round 0 run.
        for (var (steps, struck) = (0, true); struck; steps++)
        {
            using var game = Connected();
            Platform.Current.Online = isOnline;
            UserProfile.AddCoins(400);
            Grant(game, grant);
            struck = game.CrashDuring(() =>
            {
                UserProfile.TryPay(Currency.Coins, 350, () => Profile.UpdatePowerCount(GameRewardType.HintPower, 3));
                Platform.Current.Online = true;
                Cloud.GetUserDetails(Cloud.UniqueId);
                game.Host.Run(0.2);
            }, steps);

            // Six hints mean that the purchase outlived the kill, three that it did not. The coins
            // must tell the same story: with a grant of 50 that is 200 coins and 6 hints, or 550
            // coins and 3 hints. One without the other would be a half-made purchase.
            var wasBought = Profile.GetPowerCount() == 6;
            TestCloud.Connect(game);
            var row = TestCloud.ProfileRow(game);
            Assert.Equal((wasBought ? 150 + grant : 500 + grant, wasBought ? 6 : 3), (UserProfile.CoinBalance, Profile.GetPowerCount()));
            // A claimed grant moves from CoinsToAdd to PurchasedCoins, so none may be left waiting
            // to be paid a second time.
            Assert.Equal((UserProfile.CoinBalance, grant, 0), (row.Int("CoinBalance"), row.Int("PurchasedCoins"), row.Int("CoinsToAdd")));
        }
    }

    [Fact]
    public void WhateverAKillLeavesUnsaidAnotherDevicesGainIsAddedOnce()
    {
        for (var (steps, struck) = (0, true); struck; steps++)
        {
            using var game = Connected();
            struck = game.CrashDuring(() =>
            {
                UserProfile.AddCoins(7);
                game.Host.Run(0.2);
            }, steps);

            // The kill may or may not have cost the 7 coins, so the test takes the balance as it
            // finds it and only demands that the other device's 50 come on top once.
            var own = UserProfile.CoinBalance;
            TestCloud.PlayElsewhere(game, coins: 50);
            TestCloud.Connect(game);
            Assert.Equal((own + 50, own + 50), (UserProfile.CoinBalance, TestCloud.ProfileRow(game).Int("CoinBalance")));
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void HoweverTwoDevicesPlayNoCoinIsLostOrDoubled(int seed)
    {
        using var game = Connected();
        // The fixed seed repeats the same moves in each run, so a failure can be replayed. The sum
        // in due is what both ends must hold at last.
        var (dice, due) = (new Random(seed), UserProfile.CoinBalance);
        // Each move gets a number from 1 to 49. Gains use it as coins, the run divides it by 40
        // for a short stretch of time, and the rest ignore it.
        Action<int>[] moves =
        [
            Gain(coins => UserProfile.AddCoins(coins)),
            Gain(coins => TestCloud.PlayElsewhere(game, coins)),
            Gain(coins => Grant(game, coins)),
            coins => game.Host.Run(coins / 40.0),
            _ => Platform.Current.Online = !Platform.Current.Online,
            _ => Cloud.GetUserDetails(Cloud.UniqueId),
            _ =>
            {
                // A gain counts in due as soon as it is made, so it has to be on the disk before
                // the crash, or the crash would rightly lose it and the sum would be wrong.
                SafeFile.Flush();
                game.CrashAndRestart();
                Cloud.GetUserDetails(Cloud.UniqueId);
            },
        ];
        for (var move = 0; move < 150; move++)
        {
            moves[dice.Next(moves.Length)](dice.Next(1, 50));
        }

        // The moves may have ended offline, and the two sides can only be compared once they have
        // met.
        Platform.Current.Online = true;
        TestCloud.Connect(game);
        Assert.Equal((due, due), (UserProfile.CoinBalance, TestCloud.ProfileRow(game).Int("CoinBalance")));

        // Wraps a gain so that the expected sum grows by the same coins, whichever side or grant
        // they come from.
        Action<int> Gain(Action<int> gain) => coins =>
        {
            gain(coins);
            due += coins;
        };
    }

    [Fact]
    public void ACopyOfTheGamesFolderOnAnotherComputerDoublesNothing()
    {
        using var game = Connected();
        UserProfile.AddCoins(7);
        Sync(game);
        // The other computer writes under this device's own name, as a copied folder would. Its 50
        // coins must still count beside the 7 gained here: 100 + 7 + 50 = 157.
        TestCloud.PlayElsewhere(game, coins: 50, writer: SharedSums.Device);
        TestCloud.Connect(game);
        Assert.Equal((157, 157), (UserProfile.CoinBalance, TestCloud.ProfileRow(game).Int("CoinBalance")));
    }

    [Fact]
    public void AWriteThatWasGivenUpCanNoLongerArrive()
    {
        using var game = Connected();
        RowUpdate? late = null;
        // Fails each update that sets CoinBalance and keeps the first of them in late. The
        // assignment sits inside the condition, and its null check is true once an update is held.
        TestCloud.Fail(which: call => call.Arguments[0] is RowUpdate update && update.Set.ContainsKey("CoinBalance") && (late ??= update) is not null);
        UserProfile.AddCoins(7);
        game.Host.Run(1);
        Cloud.GetUserDetails("");
        game.Host.Run(1);
        // The held update reaches the row only now, after the game has gone on without it. Were it
        // still accepted beside the newer write, the 7 coins could count twice instead of giving
        // 107.
        TestCloud.Ask(game, backEnd => backEnd.Update(late!));
        TestCloud.Mend();
        Sync(game);
        Assert.Equal((107, 107), (UserProfile.CoinBalance, TestCloud.ProfileRow(game).Int("CoinBalance")));
    }

    [Fact]
    public void ASaveFromBeforeDevicesAddedUpKeepsWhatItsRowHasNotHeard()
    {
        using var game = Connected();
        Platform.Current.Online = false;
        Profile.UpdatePowerCount(GameRewardType.HintPower, 4);
        // The row still says 3 hints, since the 4 were gained offline. With the shared sums
        // forgotten, the restart has to find that difference itself and end at 7.
        SharedSums.Forget();
        game.Restart();
        TestCloud.Connect(game);
        Assert.Equal((7, 7), (Profile.GetPowerCount(), TestCloud.ProfileRow(game).Int("HintPowerCount")));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AGrantWhoseAnswerIsLostIsPaidOnce(bool isUnsent)
    {
        using var game = Connected();
        Grant(game, 50);
        // The claim is made past the game, so the row has handed out the grant while the profile
        // knows nothing of it, just as when an answer gets lost.
        TestCloud.Ask(game, backEnd => Grants.ReadAndClaim(backEnd, new("UniqueId", Cloud.UniqueId), writeInDoubt: ""));
        Platform.Current.Online = false;
        UserProfile.AddCoins(isUnsent ? 7 : 0);
        // The second start shows that a grant already paid is not paid again: 100 + 50, and 7 more
        // if some were unsent.
        for (var start = 0; start < 2; start++)
        {
            game.CrashAndRestart();
            TestCloud.Connect(game);
            Assert.Equal(isUnsent ? 157 : 150, UserProfile.CoinBalance);
        }
    }

    [Fact]
    public void AFullSaveLeavesAWaitingGrantAndWhatElseTheServerSet()
    {
        using var game = Connected();
        // Plays the server's part by setting fields that the game did not write. The full save
        // below must send the nickname and leave these as they are.
        TestCloud.Ask(game, backEnd => backEnd.Update(new(Tables.UserProfile, new("UniqueId", Cloud.UniqueId)) { Set = new() { ["TicketsToAdd"] = 4, ["Event_1"] = 2 } }));
        Profile.SetNickname("Ann");
        Profile.UpdateUserDataInXml(AWSUpdateProfile.CoinsTickets);
        Sync(game);
        var row = TestCloud.ProfileRow(game);
        Assert.Equal(("Ann", 4, 2, true), (row.Text("UserNickName"), row.Int("TicketsToAdd"), row.Int("Event_1"), row.Flag("IsVIPUser")));

        game.Host.Away(180);
        Sync(game);
        Assert.Equal(9, UserProfile.TicketBalance);
    }

    [Theory]
    [InlineData("deleted")]
    [InlineData("damaged")]
    [InlineData("reset")]
    public void ALostProfileComesBackFromTheRowEvenIfItWasPlayedOnFirst(string fate)
    {
        using var game = Connected();
        UserProfile.AddCoins(4000);
        Profile.UpdateAchievementsProgress((AchievementId)14);
        Profile.UpdateAchievementsData((AchievementId)14);
        Sync(game);
        // Taken straight after the sync, so it is what the row can give back. The coin gained
        // offline next is not known to the row and must make no difference in the end.
        var stock = Stock;
        Platform.Current.Online = false;
        UserProfile.AddCoins(1);
        if (fate == "reset")
        {
            Profile.DeleteUserData();
        }

        game.Restart(later: TimeSpan.FromDays(2), prepare: () =>
        {
            // A reset has already removed its data above, so the filter then leaves no file to
            // touch. The pattern ends in a star to catch copies with a longer ending too.
            foreach (var file in Directory.GetFiles(Folders.Persistent, "*Data.xml*").Where(_ => fate != "reset"))
            {
                // A lone "<" cannot be parsed as XML. For "damaged" the file is moved onto itself
                // and stays in place, for "deleted" it goes to a name that is not looked for.
                File.WriteAllText(file, "<");
                File.Move(file, fate == "deleted" ? file + ".gone" : file);
            }
        });
        // Play goes on before the row is met, so a profile begun afresh has gains of its own. They
        // must not make it win over the row.
        UserProfile.AddCoins(1);
        Profile.CalculateAndUpdateXPPoints(0, "", 10);
        TestCloud.Connect(game);
        Assert.Equal((stock, 1), (Stock, Goal((AchievementId)14).star));
        Assert.False(Profile.Recovery.HasFlag(ProfileRecovery.StartedAfresh));
    }

    [Fact]
    public void AFailedInsertOrWriteIsMadeUpForWithoutARestart()
    {
        using var game = new TestGame();
        // With Put refused the profile gets an id but no row, as the two asserts below confirm.
        TestCloud.Fail(Failure.Refused, call => call.Name == "Put");
        Cloud.GetUserDetails("");
        UserProfile.AddCoins(1);
        game.Host.Run(1);
        var id = Cloud.UniqueId;
        Assert.False(ProfileLink.IsInserted);
        Assert.Null(TestCloud.Ask(game, backEnd => backEnd.Get(Tables.UserProfile, new("UniqueId", id))));

        // Now the insert may succeed and only updates fail, so the 2 coins miss the row until
        // Mend: 100 + 1 + 2 = 103.
        TestCloud.Fail(Failure.Unreachable, call => call.Name == "Update");
        Sync(game);
        UserProfile.AddCoins(2);
        game.Host.Run(1);
        TestCloud.Mend();
        Sync(game);
        Assert.Equal(103, TestCloud.ProfileRow(game).Int("CoinBalance"));

        // The row vanishes while the game believes it is there. The continuation only gives Ask a
        // value to return. UserRank is checked below along with the 107 coins, because a new row
        // must be whole and not hold just the changed balance.
        TestCloud.Ask(game, async backEnd => await backEnd.Delete(Tables.UserProfile, new("UniqueId", Cloud.UniqueId)).ContinueWith(_ => true));
        UserProfile.AddCoins(4);
        Sync(game);
        Assert.Equal((107, 1), (TestCloud.ProfileRow(game).Int("CoinBalance"), TestCloud.ProfileRow(game).Int("UserRank")));
    }

    [Fact]
    public void ARowThatIsAheadButWasWrittenYesterdayBreaksNoStreakOfDays()
    {
        using var game = Connected();
        Profile.UpdateAchievementsProgress(AchievementId.SolvingStreak);
        Sync(game);
        // This row is ahead in level and days played but says nothing of today. Merging it the
        // next day must not make the streak look interrupted.
        var row = TestCloud.ProfileRow(game).With(new() { ["UserRank"] = 5, ["TotalPlayingDays"] = 10 });
        Platform.Current.Online = false;
        game.Restart(later: TimeSpan.FromDays(1));

        Profile.Merge(row, Cloud.UniqueId);
        Profile.UpdateAchievementsProgress(AchievementId.SolvingStreak);

        // The row's 10 days and today make 11, and the streak goes from yesterday's 1 to 2.
        Assert.Equal((5, 11, 2), (Profile.userData.UserRank, Profile.userData.TotalPlayingDays, Goal(AchievementId.SolvingStreak).Tier.currentScore));
    }

    [Fact]
    public void TheRowHearsNothingThatIsNotOnTheDisk()
    {
        using var game = Connected();
        // The payment cannot be saved while the disk is full, so the row has to stay at 100. If it
        // heard of 40 and the game then died, the stored profile would still have 100.
        using (DiskFault.Full())
        {
            UserProfile.DeductCoins(60);
            game.Host.Run(1);
            Assert.Equal(100, TestCloud.ProfileRow(game).Int("CoinBalance"));
        }

        Sync(game);
        Assert.Equal((40, 40), (UserProfile.CoinBalance, TestCloud.ProfileRow(game).Int("CoinBalance")));
    }

    [Fact]
    public void MilestonesAreSentUntilTheyStandAndTotalsAreTakenOverOnlyWithAnAnswer()
    {
        using var game = Connected();
        var events = LogEventsManager.Instance;
        Prefs.SetInt(LogEventsManager.SoloCountKey, 6);
        // In the first round every call fails and the milestone stays unrecorded at 0. The second
        // shows that it is tried again and recorded once it arrives.
        foreach (var hasArrived in (bool[])[false, true])
        {
            TestCloud.Fail(which: _ => !hasArrived);
            events.LogOnSoloGamePlayed();
            events.Log_Solo_Games_piece_played(70);
            TestCloud.Settle(game);
            Assert.Equal(hasArrived ? 5 : 0, Prefs.GetInt("Analytics_Solo_Count_AWS"));
        }

        Prefs.SetInt(LogEventsManager.SoloCountKey, 9);
        foreach (var hasAnswered in (bool[])[false, true])
        {
            TestCloud.Fail(which: _ => !hasAnswered);
            Cloud.GetEventDataOnSync(Cloud.UniqueId);
            TestCloud.Settle(game);
            // Without an answer the count stays at 9. With one it becomes 6, so the cloud's total
            // replaces even a higher local one. The 140 pieces are both rounds of 70, including
            // the one whose calls failed.
            Assert.Equal((hasAnswered ? 6 : 9, 140), (Prefs.GetInt(LogEventsManager.SoloCountKey), Prefs.GetInt("Total_Solo_Piece_Count")));
        }
    }

    /// <summary>
    /// The caller must dispose of the game. The sums in these tests count from the 100 coins and 3
    /// hints that such a game starts with.
    /// </summary>
    private static TestGame Connected()
    {
        var game = new TestGame();
        TestCloud.Connect(game);
        return game;
    }

    private static void Sync(TestGame game) => game.Host.RunUntil(() => Cloud.IsRowInStep, 60);

    /// <summary>
    /// Adds to CoinsToAdd in the row and leaves the profile alone, so the coins count only after
    /// the game has claimed them.
    /// </summary>
    private static void Grant(TestGame game, int coins) =>
        TestCloud.Ask(game, backEnd => backEnd.Update(new(Tables.UserProfile, new("UniqueId", Cloud.UniqueId)) { Add = new("CoinsToAdd", coins) }));
}
