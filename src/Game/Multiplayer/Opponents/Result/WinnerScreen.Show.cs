using System.Collections;

namespace Pexlor;

// The opening sequence: the crown, the pot's way to the winner, the experience. It waits for whatever opens over it.
public sealed partial class WinnerScreen
{
    private const string LastRatedKey = "rate_last_multiplayer_count";
    private const float PotSeconds = 1.1f;

    [Child("Festive")] private Node festive = null!;
    [Child(Two + "Pot")] private Node pot = null!;
    [Child(Two + "Pot/Amount")] private Text txtCoinValue = null!;
    [Child("Rewards/Prize")] private Node prizeCard = null!;
    [Child("Rewards/Prize/Line/Amount")] private Text prizeText = null!;
    [Child("Rewards/Prize/Note")] private Text winner_prize_Text = null!;
    [Child("Rewards/Experience")] private Node experienceCard = null!;
    [Child("Rewards/Experience/Line/Amount")] private Text xpText = null!;
    [Child("Rewards/Balance")] private BalanceLabel balance = null!;

    /// <summary>Everything that had to come first has gone, and the winner is being crowned.</summary>
    public event Action? OnCrowned;

    /// <summary>Set by a show that must end before the winner is crowned. A screen that lies over the result need not set it.</summary>
    public bool doLevelUpCall { get; set; }

    private bool IsOnTop => StackManager.Instance.PeekScreen() == Node;

    /// <summary>After a match for two a new level is told first; a ranking has its show before.</summary>
    private bool AwaitsLevelUp => UserProfile.Instance.isCalledLevelUpScreen && FourPlayerObj is null;

    internal bool IsBusy => doLevelUpCall || AwaitsLevelUp || !IsOnTop;

    private Node Winner => Result.isPlayerWon ? userLeft : userRight;

    // Not before the balance has shown itself: until the coins fly, it stands as it did without them.
    protected override void Start()
    {
        if (Result.Share > 0)
        {
            HoldBack(Result.Winnings);
        }

        if (UserProfile.Instance.isCalledLevelUpScreen)
        {
            StartRoutine(HoldBackNewLevel());
        }
    }

    private static void PopIn(Node card)
    {
        card.Scale = new Vector2(0.86f);
        card.ScaleTo(1, 0.28f).Eased(Ease.BackOut);
        card.FadeTo(1, 0.15f);
    }

    private void HoldBack(int coins) => balance.Withheld = UserProfile.Instance.CoinsToCome += coins;

    // Its screen, which is about to open over this one, counts its coins in itself.
    private IEnumerator HoldBackNewLevel()
    {
        var coins = UserProfile.Instance.LastLevelRise.Coins;
        HoldBack(coins);
        yield return Wait.Until(() => StackManager.Instance.Find(nameof(LevelUpScreen)) is not null);
        HoldBack(-coins);
    }

    private void FillRewards()
    {
        txtCoinValue.SetFigures($"{Result.Prize:N0}");
        prizeCard.ActiveSelf = Result.Share > 0;
        xpText.SetFigures($"+{Result.Experience:N0}");
        winner_prize_Text.SetId(Result.EventBonus > 0 ? "txt_bothBonuses" : "txt_vipBonus", ("###", (Result.VipBonus + Result.EventBonus).ToString("N0", Localisation.Numbers)));
    }

    /// <summary>Two equal figures below "You won!" need a reason, and so they do after a race lost by a moment. An opponent who has left is one that everybody sees.</summary>
    private bool IsDecidedByTime => Result is { Ranking: null, Score: { PlayerCount: > 0 } score } && score.PlayerCount == score.OtherPlayerCount
        && (!Result.isPlayerWon || isAgainstComputer || GameController.Instance.isOtherPlayerConnected);

    private IEnumerator enableCall()
    {
        yield return Wait.Seconds(0.7);
        yield return Wait.Until(() => !IsBusy);
        if (Result.Outcome == MatchOutcome.Draw)
        {
            yield return Wait.Seconds(0.3);
            StackManager.Instance.SpawnUIScreen("MatchDrawPopUp")?.Find("MainContent/Card/Message")!.Get<Text>()!.Id = Result.Room.IsForFour ? "txt_matchDrawRuleFour" : "txt_matchDrawRule";
            yield return Wait.Until(() => !IsBusy);
        }
        else if (Result.WhyId is { } reason)
        {
            MatchNotice.Open("txt_whyTitle", reason);
            yield return Wait.Until(() => !IsBusy);
        }
        else if (IsDecidedByTime)
        {
            Toast.Show("txt_matchDrawRule");
        }

        Winner.Child("winner_effect")!.ActiveSelf = Winner.Child("Crown")!.ActiveSelf = true;
        FourPlayerObj?.Crown();
        festive.ActiveSelf = Result.isPlayerWon;
        Sound.Play(Result.isPlayerWon ? "match-won" : "match-lost", delay: 0.2f);
        Runtime.Raise(OnCrowned, this);
        if (isAgainstComputer)
        {
            StartRoutine(onAIPlayerChat());
        }
        else if (!GameController.Instance.isOtherPlayerConnected && !Result.Room.IsForFour)
        {
            onCantplayAgain();
        }

        StartRoutine(xpAnim());
        yield return coinAnim();
    }

    private IEnumerator coinAnim()
    {
        yield return Wait.Seconds(0.5);
        if (Result.Share > 0)
        {
            HoldBack(-Result.Winnings);
            PopIn(prizeCard);
            CoinFlight.Play(Currency.Coins, Result.Winnings, FourPlayerObj?.OwnRow.Coin ?? pot, Node);
        }
        else
        {
            Effects.Spawn("coins", Winner.Child("Portrait")!);
        }

        yield return Tweens.Number(this, nameof(pot), () => 0, CoinCountDecrement, 1, PotSeconds);
        pot.FadeTo(0, 0.5f).After(0.3f);
        yield return Wait.Seconds(1.5);
        UIAudioController.Instance.ChangeToMenuMusic();
        AskForRating();
    }

    private void CoinCountDecrement(float share)
    {
        var moved = (int)MathF.Round(Result.Prize * share);
        txtCoinValue.SetFigures($"{Result.Prize - moved:N0}");
        prizeText.SetFigures($"+{(int)MathF.Round(Result.Share * share):N0}");
    }

    private IEnumerator xpAnim()
    {
        yield return Wait.Seconds(1.7);
        PopIn(experienceCard);
        Sound.Play("star");
        yield return Wait.Seconds(0.8);
        PopIn(winner_prize_Text.Node);
    }

    private void AskForRating()
    {
        var wins = UserProfile.Instance.userData.PieceModeWins;
        if (Result.isPlayerWon && !IsBusy && doLeaveRoom && !Rating.IsDone
            && RatePrompt.IsDue(FirebaseController.remoteConfig.rate_popup_freq_multiplayer_winList, wins, Prefs.GetInt(LastRatedKey)))
        {
            Prefs.SetInt(LastRatedKey, wins);
            if (RateUs.CanAsk)
            {
                StackManager.Instance.SpawnUIScreen(RateUs.ScreenName);
            }
        }
    }
}
