using System.Xml.Linq;
using static Pexlor.ChestBoxType;

namespace Pexlor.Tests;

public sealed class ChestRuleTests : IDisposable
{
    private readonly TestGame game = new();

    private static ChestBoxController Chests => ChestBoxController.Instance;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(0, "WWWS WWWWS WWWWS PG WWS")]
    [InlineData(4, "WWWS SS PG SSSWS")]
    public void MatchesBringTheFirstChestsThenTheRoomsPatternAndTheRareOnesAfterThreeSilver(int room, string chests)
    {
        NetworkManager.Instance.RoomType = $"{room}";
        var expected = chests.Replace(" ", "");
        Assert.Equal(expected, string.Concat(expected.Select(_ => WinAndDiscard().ToString()[0])));
    }

    [Theory]
    [InlineData(6.9, false)]
    [InlineData(7.0, true)]
    [InlineData(-10, true)]
    public void GoldComesBackAfterAWeekOrAWrongDate(double days, bool isGold)
    {
        ChestFamily.ChestsWon = 9;
        Prefs.SetInt("chestbox_Silver", 3);
        Assert.Equal([Platinum, Gold], new[] { WinAndDiscard(), WinAndDiscard() });
        Clock.Skip(days * 86_400);

        Assert.Equal(isGold, ChestBoxRewardManager.GetNewChestBox(0).type == Gold);
        Assert.Equal(Wooden, ChestBoxRewardManager.Preview(24, rotates: false).type);
    }

    [Theory]
    [InlineData(Wooden, 0, 1, "coin 50, imagepiece 1")]
    [InlineData(Silver, 2, 12, "coin 150, imagepiece 1")]
    [InlineData(Gold, 4, 30, "coin 284, ticket 7, imagepiece 3")]
    [InlineData(Platinum, 0, 3, "coin 232, ticket 4, xp 1, imagepiece 2")]
    [InlineData(Platinum, 8, 120, "coin 460, ticket 26, xp 15, imagepiece 2")]
    public void AMatchChestGrowsWithRoomAndLevel(ChestBoxType type, int room, int level, string contents) =>
        Assert.Equal(contents, Words(ChestBoxRewardManager.GetReward(type, room, level)));

    [Fact]
    public void SoloCoinsFillTheirWholeRange()
    {
        var coins = Enumerable.Range(0, 300).Select(_ => ChestBoxRewardManager.GetSoloReward(ChestFamily.Rotating, Platinum, 7)[0].Value).ToList();
        Assert.Equal((336, 346), (coins.Min(), coins.Max()));
    }

    [Fact]
    public void TheVipChestTakesAFreeSlotOnlyAndComesOnlyOnce()
    {
        Prefs.SetString("VIP_Chest_Rewards", "coin_300;ticket_x;pearl_4;image;coin_5");
        Array.ForEach([Wooden, Wooden], type => TestChests.Add(type));
        Chests.PlaceVipChest();
        Chests.PlaceVipChest();
        game.Restart();
        Assert.Equal([Wooden, Wooden, VIP, Undefined], Chests.allChestBoxes.Select(chest => chest.type));
        Assert.Equal("coin 305, ticket 0", Words(Chests.allChestBoxes[2].reward));

        Chests.CollectChestBox(2);
        Array.ForEach([Silver, Silver], type => TestChests.Add(type));
        Chests.PlaceVipChest();
        Assert.Equal([Wooden, Wooden, Silver, Silver], Chests.allChestBoxes.Select(chest => chest.type));
    }

    [Fact]
    public void AChestIsNeverPutOverAnotherAndAFullRowCountsNoWin()
    {
        Array.ForEach([Gold, Gold, Gold, Gold], type => TestChests.Add(type));
        ChestHelp.Finish();

        Assert.False(Chests.AddChestBox(ChestBoxRewardManager.GetNewSoloChest(ChestFamily.Solo, 0, 24), 0));
        Assert.True(Chests.WinMatchChest(hasWon: true) is { Chest: null, Missed: not null });
        Assert.True(Chests.WinMatchChest(hasWon: false) is { Chest: null, Missed: null });
        Assert.Equal((Gold, 4, 0), (Chests.allChestBoxes[0].type, ChestFamily.ChestsWon, Prefs.GetInt("ticketRewardGiven")));
    }

    [Theory]
    [InlineData(0, 24)]
    [InlineData(50, 23)]
    [InlineData(1400, 1)]
    public void OpeningNowCostsTheWholeHoursThatAreLeft(int minutesGone, int tickets)
    {
        TestChests.Add(Platinum);
        Chests.UnlockChestBox(0);
        Clock.Skip(minutesGone * 60);
        Assert.Equal(tickets, ChestBoxController.GetUnlockTicketCost(Chests.allChestBoxes[0], isAnotherTimerRunning: false));
    }

    [Theory]
    [InlineData(15, 1)]
    [InlineData(3 * 3600, 3)]
    [InlineData(24 * 3600, 8)]
    public void AChestThatWaitsForAnotherNeverCostsMoreThanItWouldAlone(int seconds, int tickets)
    {
        TestChests.Add(Platinum);
        var chest = Chests.allChestBoxes[0] with { unlockTime = TimeSpan.FromSeconds(seconds) };
        Assert.Equal(tickets, ChestBoxController.GetUnlockTicketCost(chest, isAnotherTimerRunning: true));
    }

    [Fact]
    public void AnUntidyFileStillGivesFourSlotsAndSoundTreasures()
    {
        var started = ChestTime.Write(Clock.UtcNow.AddHours(-3));
        XMLParser.SaveXML(XDocument.Parse($"""
            <any>
              <chestbox type="2" status="2" slotId="2" unlocktime="28800" unlockstarttime="{started}"><rewards ticket="5" Coin="9" coin_2="50" /></chestbox>
              <chestbox type="3" status="2" slotId="2" unlocktime="NaN" unlockstarttime="soon" issingleplayer="true" roomid="" />
              <chestbox type="0" status="4" slotId="1" />
              <chestbox type="9" status="1" slotId="3" />
              <PuzzlePieces id="1" totalPieces="15" piecesPlayed="3,7,7,x,99" status="odd" />
            </any>
            """), ChestBoxStatusManager.FileName);
        game.Restart(prepare: () => Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("east", TimeSpan.FromHours(2), "", ""));

        var slots = Chests.allChestBoxes;
        Assert.Equal([(0, Gold), (1, Undefined), (2, Silver), (3, Undefined)], slots.Select(chest => (chest.slotId, chest.type)));
        Assert.Equal((ChestBoxStatus.Unlocked, "piece_24"), (slots[0].status, slots[0].roomName));
        Assert.Equal((5, "ticket 5, coin 50"), ((int)Math.Round(slots[2].remainingTime.TotalHours), Words(slots[2].reward)));
        Assert.Equal([3, 7], Assert.Single(Chests.allRunningPuzzleData).piecesPlaced);
    }

    [Theory]
    [InlineData(new[] { 13, 3 }, new[] { 15, 1 })]
    [InlineData(new[] { 14, 10, 10 }, new[] { 15, 15, 4 })]
    [InlineData(new[] { 5, 10 }, new[] { 15 })]
    public void NoPieceIsLostOrDoubled(int[] wins, int[] filled)
    {
        var hoard = new TreasureHoard([]);
        Array.ForEach(wins, pieces => hoard.Fill(pieces));

        Assert.Equal(filled, hoard.All.Select(treasure => treasure.piecesPlaced.Distinct().Count(slot => slot is >= 1 and <= 15)));
        Assert.All(hoard.All, treasure => Assert.Equal(treasure.Missing == 0, treasure.status == PuzzleStatus.completed));
    }

    private static string Words(IEnumerable<ChestBoxReward> rewards) => string.Join(", ", rewards.Select(part => $"{part.Type} {part.Value}"));

    private static ChestBoxType WinAndDiscard()
    {
        var chest = ChestBoxRewardManager.GetNewChestBox(0);
        ChestFamily.Match.Count(chest);
        return chest.type;
    }
}
