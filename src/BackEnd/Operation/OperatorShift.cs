namespace Pexlor.BackEnd;

/// <summary>What every step of one run of the <see cref="Operator"/> works with.</summary>
public sealed record OperatorShift(IBackEnd BackEnd, DateTime Now, PackagedContent Content, LocalPlayer? Player)
{
    private const string RoundOffsetName = "Operator_RoundOffset";

    /// <inheritdoc cref="Operator.Patience"/>
    public TimeSpan Patience { get; init; }

    /// <summary>Whether the store is the one on a player's computer, where nobody else can come.</summary>
    public bool IsEmbedded => BackEnd is EmbeddedStore;

    /// <summary>The text of a row of the constants table, where steps also keep their own notes; empty when there is none.</summary>
    public async Task<string> ReadConstant(string name) => (await BackEnd.Get(Tables.Constants, new("ConstantName", name)))?.Text("ConstantValue") ?? "";

    /// <summary>
    /// By how much the midnight of the rounds comes before that of UTC. On a player's computer it is theirs, in summer an hour later;
    /// noted once, it stays where it is whatever a journey does, and each round keeps its length.
    /// </summary>
    public async Task<TimeSpan> RoundOffset()
    {
        if (!IsEmbedded || Player is null)
        {
            return default;
        }

        await WriteConstant(RoundOffsetName, $"{(int)Player.UtcOffset.TotalMinutes}", ifAbsent: true);
        return TimeSpan.FromMinutes(int.TryParse(await ReadConstant(RoundOffsetName), out var minutes) ? minutes : 0);
    }

    public Task<bool> WriteConstant(string name, string value, bool ifAbsent = false) =>
        BackEnd.Put(Tables.Constants, new() { ["ConstantName"] = name, ["ConstantValue"] = value }, ifAbsent);
}
