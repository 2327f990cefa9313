namespace Pexlor;

/// <summary>Loose pieces that move and turn as one; a lone piece is a group of one. Joining makes a new group.</summary>
public sealed class PieceGroup(IReadOnlyList<PiceDetails> members)
{
    public IReadOnlyList<PiceDetails> Members => members;

    public bool IsLone => members.Count == 1;

    /// <summary>The members' numbers joined by "_"; empty for a lone piece.</summary>
    public string Text => field ??= IsLone ? "" : string.Join('_', members.Select(piece => piece._PiceName));
}
