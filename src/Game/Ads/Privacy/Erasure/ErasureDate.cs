/*
 * Writes the end of the pending erasure into the neighbouring text whenever the component is
 * enabled, or empties the text when none is pending.
 */
using System.Globalization;

namespace Pexlor;

/// <summary>Beside a text: when the pending erasure falls due.</summary>
public sealed class ErasureDate : Component
{
    protected override void Enable() => Node.Get<Text>()!.Value = Erasure.End is { } end ? Worded(end) : "";

    /// <summary>
    /// An end at 23:59 reads 11:59 PM in English, and 23:59 after the culture's own short date
    /// elsewhere.
    /// </summary>
    private static string Worded(DateTime end) => Localisation.LanguageTag == "en"
        ? end.ToString("MMMM d, yyyy hh:mm tt 'UTC'", CultureInfo.InvariantCulture)
        : string.Create(CultureInfo.GetCultureInfo(Localisation.LanguageTag), $"{end:d} {end:HH:mm} UTC");
}
