/*
 * Stages scenes by opening a sample board and calling the menu's and powers' own handlers; the
 * background scene builds on the menu scene, and the coin scene on the hint shop.
 */
namespace Pexlor;

/// <summary>The menu of a puzzle, and the offer of hints.</summary>
internal static class MenuSamples
{
    [SampleScene("board-menu")]
    private static void Menu() => OpenBoard().Menu.onSettingButton();

    [SampleScene("board-settings-panel")]
    private static void Backgrounds()
    {
        Menu();
        GameplaySettingManager.ToggleBackgroundStatus();
    }

    [SampleScene("hint-shop")]
    private static void HintShop()
    {
        // Adding the negated count leaves zero hints, because OnHintPowerClick opens the shop only
        // below one.
        UserProfile.Instance.UpdatePowerCount(GameRewardType.HintPower, -UserProfile.Instance.GetPowerCount());
        OpenBoard().Powers.OnHintPowerClick();
    }

    [SampleScene("hint-shop-coins")]
    private static void TooFewCoinsForHints()
    {
        HintShop();
        UserProfile.OfferShop(Currency.Coins, 250);
    }

    private static GamePlay OpenBoard() => BoardSamples.Open(new(BoardSamples.Picture, 140), locked: 0.6f, loose: 7);
}
