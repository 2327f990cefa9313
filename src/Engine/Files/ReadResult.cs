namespace Pexlor.Engine;

/// <summary>What a saved file held, if anything, and how it was come by.</summary>
public readonly record struct ReadResult<T>(T? Value, ReadState State)
    where T : class;
