namespace Pexlor.BackEnd;

/// <summary>The attribute by which rows are found, and the one by which those found are ordered.</summary>
public sealed record TableKeys(KeyAttribute Hash, KeyAttribute? Range = null)
{
    public IReadOnlyList<KeyAttribute> Attributes { get; } = Range is null ? [Hash] : [Hash, Range];

    public string IndexName => string.Concat(Attributes.Select(key => key.Name + "-")) + "index";
}
