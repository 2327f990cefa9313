using System.Text.RegularExpressions;

namespace Pexlor;

/// <summary>The choices that tell one saved game from another, and the name of its file.</summary>
/// <param name="Picture">The picture's name. Of one like "Mountain lake,img_12_7", only the id behind the title names the file.</param>
public readonly partial record struct SaveName(string Picture, int Pieces, bool Rotates = false, bool InParts = false, bool IsDaily = false)
{
    public const string Prefix = "SaveGame_";
    public const string WholeViewSuffix = "_zoom";

    private const string DailyPrefix = "DailyPuzzle_";

    public string Picture { get; } = IsDaily ? Picture : Picture[(Picture.LastIndexOf(',') + 1)..];

    public int Mode => Rotates ? 1 : 0;

    public string ViewSuffix => InParts ? "" : WholeViewSuffix;

    public string FileName => $"{(IsDaily ? DailyPrefix : "")}{Prefix}{Picture}_{Pieces}_{Mode}{ViewSuffix}.xml";

    /// <summary>Whether the name means one plain file; a picture's name may have come from outside.</summary>
    public bool IsSafe => Picture is not (null or "") && SafeName.IsValid(FileName);

    /// <summary>The choices in a file's name; none when it is not the name of a saved game.</summary>
    public static SaveName? Parse(string fileName)
    {
        var groups = Form().Match(fileName).Groups;
        var name = new SaveName(
            groups["picture"].Value,
            groups["pieces"].Value.TryParseInt(),
            Rotates: groups["mode"].Value == "1",
            InParts: !groups["whole"].Success,
            IsDaily: groups["daily"].Success);
        return name.IsSafe && name.FileName == fileName && PuzzleLayout.PieceCounts.Contains(name.Pieces) ? name : null;
    }

    // Everything but the picture is read from the ends, so that the picture's name may hold anything.
    [GeneratedRegex($@"^(?<daily>{DailyPrefix})?{Prefix}(?<picture>.+)_(?<pieces>[0-9]+)_(?<mode>[01])(?<whole>{WholeViewSuffix})?\.xml$")]
    private static partial Regex Form();
}
