namespace Pexlor;

/// <summary>While saving fails, says why, and asks before the player walks away from what is not on the disk.</summary>
public sealed class UnsavedWork : Component
{
    private static bool isAsking;

    /// <summary>The id of the words for the present trouble; none while all is saved.</summary>
    public static string? Reason => SafeFile.Trouble switch
    {
        SaveTrouble.DiskFull => "txt_notSavedDiskFull",
        SaveTrouble.NotWritable => "txt_notSavedNotWritable",
        _ => null,
    };

    /// <summary>True when everything is on the disk. Otherwise it asks, and calls <paramref name="anyway"/> if the player insists.</summary>
    public static bool IsSavedOrAsk(string yesId, Action anyway)
    {
        if (SafeFile.Flush() || Reason is not { } reason)
        {
            return true;
        }

        if (isAsking)
        {
            return false;
        }

        isAsking = true;
        InputController.Instance.EnableInput();
        var wording = new Question.Wording("txt_notSavedTitle", "txt_notSavedQuestion", yesId, No: "txt_stay")
        {
            IsLoss = true,
            Icon = "content-save-alert",
            Values = [("###", LocalizationExtention.GetTextFromID(reason))],
        };
        Question.Ask(wording, onYes: () =>
        {
            isAsking = false;
            anyway();
        }, onNo: () => isAsking = false);
        return false;
    }

    protected override void Enable()
    {
        isAsking = false;
        Runtime.MayQuit += MayQuit;
    }

    protected override void Disable() => Runtime.MayQuit -= MayQuit;

    private static bool MayQuit() => IsSavedOrAsk("txt_quit", Runtime.Quit);
}
