namespace Pexlor;

/// <summary>Beside a text: when the pending erasure falls due, by the player's own clock.</summary>
public sealed class ErasureDate : Component
{
    protected override void Enable() => Node.Get<Text>()!.Value = Erasure.End is { } end ? Worded(TimeZoneInfo.ConvertTimeFromUtc(end, Clock.Zone)) : "";

    private static string Worded(DateTime end) => string.Create(Localisation.Dates, $"{end:D}\n{end:t}");
}
