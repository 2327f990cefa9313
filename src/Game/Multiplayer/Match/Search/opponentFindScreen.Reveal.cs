/*
 * Plays the show between finding the opponent and opening the board. ShowTiles has to come first,
 * since it sets the tiles and decides whether FourPlayerObj exists. Reveal then starts
 * RotationEffect for two or FourPlayerCoinAnimationEffect for four. Both run PourStakes and end in
 * LoadGamePlay, which waits for the MatchEntry and then enters the board, leaves, or reports that
 * nobody came.
 */
using System.Collections;

namespace Pexlor;

// The show once the opponent is known: the roll stops on them, and the stakes run into the pot.
public sealed partial class opponentFindScreen
{
    private const float SearchingX = 192;
    private const float RevealedX = 208;
    private const float StakeSeconds = 1;

    /// <summary>The width that both tiles need, with their margins.</summary>
    private const float TilesWidth = 852;

    [Child("TwoPlayerObj")] private Node TwoPlayerObj = null!;
    [Child("TwoPlayerObj/userLeft")] private SearchTile userLeft = null!;
    [Child("TwoPlayerObj/userRight")] private SearchTile userRight = null!;
    [Child("TwoPlayerObj/vsAnimObj")] private Node vsAnimObj = null!;
    [Child("coinCollector")] private Node coinCollector = null!;
    [Child("coinCollector/txt-CoinValue")] private Text finalCoinStatus = null!;

    /// <summary>
    /// Null in a match for two; Reveal chooses its routine by this.
    /// </summary>
    private PlayerSearchScreenData? FourPlayerObj;

    /// <summary>
    /// Shrinks the pair on narrow screens without enlarging it on wide ones: a width of 639 gives a
    /// scale of 0.75, and anything from 852 up gives 1.
    /// </summary>
    protected override void Resized() => TwoPlayerObj.Scale = new(Math.Min(1, Node.Width / TilesWidth));

    private void ShowTiles()
    {
        userLeft.Show(PublicProfile.OfPlayerByName());
        // Both tiles start at 288 from the middle, 80 beyond their revealed place, and slide in to
        // 192.
        userLeft.Node.AnchoredPosition = new(-RevealedX - 80, 0);
        userRight.Node.AnchoredPosition = new(RevealedX + 80, 0);
        MoveTiles(SearchingX, 0.5f);
        finalCoinStatus.SetFigures($"{Room.Prize:N0}");
        if (Room.IsForFour)
        {
            TwoPlayerObj.ActiveSelf = false;
            FourPlayerObj = Template.Spawn<PlayerSearchScreenData>("Match/Four/Search", Node);
            Node.Child("Caption")!.Get<Text>()!.Id = "txt_everyPlaceWins";
        }
    }

    private void MoveTiles(float x, float seconds)
    {
        userLeft.Node.MoveTo(new(-x, 0), seconds).Eased(Ease.BackOut);
        userRight.Node.MoveTo(new(x, 0), seconds).Eased(Ease.BackOut);
    }

    private void Reveal(MatchSession match)
    {
        friendsPicture?.Send();
        GameController.Instance.InvokPlayerInfoUpdateEvet();
        // The start of the match before goes along, so that a rematch can tell the new start from
        // the old one.
        var entry = new MatchEntry(match, lastStart, friendsPicture);
        StartRoutine(FourPlayerObj is null ? RotationEffect(match, entry) : FourPlayerCoinAnimationEffect(match, entry));
    }

    private IEnumerator RotationEffect(MatchSession match, MatchEntry entry)
    {
        yield return Wait.Seconds(1);
        // The roll comes to rest on the opponent's picture before the tile shows the rest of the
        // profile, so the name does not give the result away.
        yield return userRight.Roll.StopAt(GameController.Instance.OtherPlayerDisplayImage);
        userRight.Show(PublicProfile.OfOpponent());
        Sound.Play("notice");
        UIAudioController.Instance.FadeOutBGSoundForUI();
        yield return Wait.Seconds(0.05);

        MoveTiles(RevealedX, 0.3f);
        vsAnimObj.ScaleTo(1.15f, 0.4f).After(0.3f).Eased(Ease.BackOut).OnStart(() => Sound.Play("select"));
        yield return Wait.Seconds(0.5);

        // Sets the full stakes and an empty pot while the figures are still faded out.
        ShowStakes([userLeft, userRight], paid: 0);
        userLeft.FadeStake(1);
        userRight.FadeStake(1);
        yield return Wait.Seconds(0.75);

        entry.SetRoomLoadTime();
        yield return PourStakes([userLeft, userRight], match.Pot);
        yield return Wait.Seconds(0.5);

        userLeft.Node.ScaleTo(1.05f, 0.3f);
        userRight.Node.ScaleTo(1.05f, 0.3f);
        MoveTiles(RevealedX + 12, 0.3f);
        yield return LoadGamePlay(match, entry);
    }

    private IEnumerator FourPlayerCoinAnimationEffect(MatchSession match, MatchEntry entry)
    {
        var tiles = FourPlayerObj!.Tiles(StatsHelper.dataCount);
        entry.SetRoomLoadTime();
        UIAudioController.Instance.FadeOutBGSoundForUI();
        yield return Wait.Seconds(1.5);

        FourPlayerObj.ShowEverybody();
        yield return PourStakes(tiles, match.Pot);
        yield return Wait.Seconds(1.5);
        yield return LoadGamePlay(match, entry);
    }

    /// <summary>
    /// Moves the stakes from the tiles into the pot, for any number of tiles. The caller shows the
    /// tiles beforehand; here the figures count down and are then faded out.
    /// </summary>
    private IEnumerator PourStakes(SearchTile[] tiles, int pot)
    {
        Sound.Play("coins");
        Array.ForEach(tiles, tile => tile.PourInto(coinCollector, StakeSeconds));
        // The share runs from 0 to 1, and the pot grows by what the tiles lose. With a stake of
        // 250 and two tiles, a share of 0.5 leaves 125 on each tile and puts 250 in the pot.
        _ = new Tween(this, "stakes", StakeSeconds, () => share => ShowStakes(tiles, (int)(share * Room.Stake))).Eased(Ease.Linear);
        // Longer than StakeSeconds, so the count has ended before the final figure is written and
        // cannot overwrite it.
        yield return Wait.Seconds(1.5);

        finalCoinStatus.SetFigures($"{pot:N0}");
        coinCollector.ScaleTo(1.08f, 0.15f).Looped(2, backAndForth: true);
        Array.ForEach(tiles, tile => tile.FadeStake(0));
    }

    private void ShowStakes(SearchTile[] tiles, int paid)
    {
        Array.ForEach(tiles, tile => tile.ShowStake(Room.Stake - paid));
        finalCoinStatus.SetFigures($"{paid * tiles.Length:N0}");
    }

    /// <summary>
    /// Last step of both shows. The start is checked before the coins, so a player whose opponent
    /// is missing is not sent to the shop, and the board is entered when both are in order.
    /// </summary>
    private IEnumerator LoadGamePlay(MatchSession match, MatchEntry entry)
    {
        var began = Clock.RealTime;
        yield return entry.Load();
        // Keeps the finished show in view for at least half a second, even if loading takes no
        // time.
        yield return Wait.Until(() => Clock.RealTime - began >= 0.5);

        match.Fee = Room.Fee;
        StackManager.Instance.CloseAbove(Node);
        if (!entry.HasStart)
        {
            opponentNotFound();
        }
        else if (!UserProfile.CanPay(Currency.Coins, match.Fee))
        {
            Leave();
            UserProfile.OfferShop(Currency.Coins, match.Fee);
        }
        else if (!entry.EnterBoard())
        {
            Leave();
        }
    }
}
