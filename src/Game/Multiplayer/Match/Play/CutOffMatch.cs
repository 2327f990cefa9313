namespace Pexlor;

/// <summary>
/// A match that has ended with the process, as in a power cut. The fee is noted while a match runs. Where the note still stands at the next start, the fee
/// comes back, unless people sat there: who has won then, this computer cannot know. So does the first match for four, which is free.
/// </summary>
public sealed class CutOffMatch : Component
{
    private const string FeeKey = "MatchFeeAtStake";
    private const string FreeMatchKey = "FreeMatchAtStake";
    private const string NewsKey = "MatchFeeNews";

    /// <summary>Belongs into the saved step that takes the fee.</summary>
    public static void Note(MatchSession match)
    {
        // In a room for four, the last of the others may have left before the deal.
        var isAlone = !match.HasPeople || (match.Room.IsForFour && StatsHelper.RPcount == 1);
        if (match.Fee > 0)
        {
            Prefs.SetInt(FeeKey, isAlone ? match.Fee : 0);
        }
        else if (isAlone && match.Room is { IsForFour: true, Fee: 0 })
        {
            Prefs.SetInt(FreeMatchKey, 1);
        }
    }

    /// <summary>Belongs into the saved step of whatever ends the match.</summary>
    public static void Forget()
    {
        Prefs.DeleteKey(FeeKey);
        Prefs.DeleteKey(FreeMatchKey);
    }

    /// <summary>Says at the home what has become of the fee.</summary>
    public static void TellAtHome()
    {
        if (Prefs.HasKey(NewsKey))
        {
            MatchNotice.Open("txt_whyTitle", Prefs.GetInt(NewsKey) > 0 ? "txt_cutOffFeeBack" : "txt_cutOffFeeLost");
            Prefs.DeleteKey(NewsKey);
        }
    }

    protected override void Start()
    {
        if (Prefs.HasKey(FeeKey))
        {
            UserProfile.SaveTogether(() =>
            {
                var fee = Prefs.GetInt(FeeKey);
                MatchBooks.PayBack(fee);
                Prefs.SetInt(NewsKey, fee);
                Forget();
            });
        }
        else if (Prefs.HasKey(FreeMatchKey))
        {
            UserProfile.SaveTogether(() =>
            {
                Prefs.DeleteKey(MatchRoom.FirstMatchOfFourKey);
                Forget();
            });
        }
    }
}
