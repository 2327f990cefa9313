namespace Pexlor;

/// <summary>Celebrates a new level, or a new league. The coins came with the level; here they are only shown.</summary>
public sealed class LevelUpScreen : Component
{
    /// <summary>The preferences that hold the last rooms already presented as reached.</summary>
    public const string RoomKey = "isLastRoomUnlocked";
    public const string RoomForFourKey = "isLastRoomUnlockedFourPlayer";

    [Child(".")] private Clips clips = null!;
    [Child("Title")] private Text title = null!;
    [Child("StarEffect/Badge")] private StarImagesManage badge = null!;
    [Child("League/Label")] private Text promotedLevelName = null!;
    [Child("Reward")] private Node reward = null!;
    [Child("Reward/Coin")] private Node coin = null!;
    [Child("Reward/Amount")] private Text coinValue = null!;
    [Child("coinObject")] private BalanceLabel balance = null!;
    [Child("Skip")] private Node skipArea = null!;

    private static LevelRise Rise => UserProfile.Instance.LastLevelRise;

    private static int Level => UserProfile.Instance.userData.UserRank;

    protected override void Enable() => UserProfile.OnLevelUp += OnFurtherRise;

    protected override void Start()
    {
        NoteUnlockedRoom(RoomKey, UserProfile.Instance.userData.LastUnlockRoom);
        NoteUnlockedRoom(RoomForFourKey, UserProfile.Instance.userData.LastUnlockRoomFourPlayer);
        LogEventsManager.Instance.Log_LevelUp(Level);
        ShowLevel();

        // The badge arrives as it was, and turns over to the new level.
        badge.Level = Rise.Happened ? Rise.From : Level;
        clips.Play("onScreen");
    }

    protected override void Disable()
    {
        UserProfile.OnLevelUp -= OnFurtherRise;
        UserProfile.Existing?.isCalledLevelUpScreen = false;
    }

    private static void NoteUnlockedRoom(string key, int room) => Prefs.SetInt(key, Math.Max(Prefs.GetInt(key), room));

    private void OnFurtherRise(LevelRise rise) => ShowLevel();

    private void ShowLevel()
    {
        badge.Level = Level;
        title.Id = Rise.IsPromotion ? "txt_promoted" : "txt_levelUp";
        promotedLevelName.SetId("txt_leagueName", ("###", LocalizationExtention.GetTextFromID(League.Of(Level).TextId)));
        coinValue.SetFigures($"+{Rise.Coins:N0}");
        reward.ActiveSelf = Rise.Coins > 0;
    }

    private void Skip() => clips.Skip();

    private void StarEffectAnim()
    {
        badge.Level = Level;
        Effects.Spawn(Rise.IsPromotion ? "star_effect_legaue_up" : "star_effect", badge.Node.Parent!)?.Node.SetAsFirstSibling();
        if (Rise.IsPromotion)
        {
            Sound.Play("fireworks");
        }
    }

    private void coinEffectActive()
    {
        skipArea.ActiveSelf = false;
        balance.Withheld = UserProfile.Instance.CoinsToCome;
        balance.Node.FadeTo(1, 0.25f);
        CoinFlight.Play(Currency.Coins, Rise.Coins, coin, Node, delay: 0.3f);
        Invoke(nameof(offCoinEffect), 2.4);
    }

    private void offCoinEffect() => balance.Node.FadeTo(0, 0.5f);

    private void OnShareButtonPressed() =>
        NativeShareController.ShareWithImage(LocalizationExtention.GetFormattedTextFromID("txtLevelupShare", new TextFormation("###", $"{Level}")));

    private void OnCloseButtonPressed() => StackManager.Instance.Close(Node);
}
