namespace Pexlor.BackEnd;

/// <summary>What every step of one run of the <see cref="Operator"/> works with.</summary>
public sealed record OperatorShift(IBackEnd BackEnd, DateTime Now, PackagedContent Content, LocalPlayer? Player)
{
    /// <summary>Whether the store is the one on a player's computer, where nobody else can come.</summary>
    public bool IsEmbedded => BackEnd is EmbeddedStore;

    /// <summary>The text of a row of the constants table, where steps also keep their own notes; empty when there is none.</summary>
    public async Task<string> ReadConstant(string name) => (await BackEnd.Get(Tables.Constants, new("ConstantName", name)))?.Text("ConstantValue") ?? "";

    public Task<bool> WriteConstant(string name, string value, bool ifAbsent = false) =>
        BackEnd.Put(Tables.Constants, new() { ["ConstantName"] = name, ["ConstantValue"] = value }, ifAbsent);
}
