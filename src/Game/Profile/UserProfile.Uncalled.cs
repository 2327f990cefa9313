namespace Pexlor;

// Nothing in the game calls these.
public sealed partial class UserProfile
{
    /// <summary>Whether the last rise led into another league.</summary>
    public bool isCategoryUpdaed => LastLevelRise.IsPromotion;

    public string GetUserCategoryFromLevel(int currenLevel) => League.Of(currenLevel).Name;

    public float GetExpmultiplierFromLevel(int currenLevel) => League.Of(currenLevel).Multiplier;

    /// <summary>Adds points and the coins of the levels that they reach, without an achievement or a screen.</summary>
    public void CalculateAndUpdateXPPoints_Chest(int points) => Step(() => AddCoins(Experience.Add(userData, points).Coins));

    /// <summary>The coins that a solo puzzle of the present choices is worth.</summary>
    public int FunctionForCoinValue() => CoinValueOf(DataManagerScript.Instance.puzzleSelect, DataManagerScript.Instance.puzzleMode != 0);

    public static bool DeductTickets(int TicketCount) => Deduct(Currency.Tickets, TicketCount);

    public DateTime GetEventCompletionTime_1(string key) => Prefs.HasKey(key) ? GetEventCompletionTime(key) : GetCurrentTime_1();
}
