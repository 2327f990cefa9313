using System.Globalization;

namespace Pexlor;

/// <summary>Beside a text: when the pending erasure falls due.</summary>
public sealed class ErasureDate : Component
{
    protected override void Enable() => Node.Get<Text>()!.Value = Erasure.End?.ToString("MMMM d, yyyy hh:mm tt 'UTC'", CultureInfo.InvariantCulture) ?? "";
}
