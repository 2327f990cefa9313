namespace Pexlor.BackEnd;

/// <summary>What the operator of an embedded store knows of the player at that computer. The id is empty before the first one is made.</summary>
public sealed record LocalPlayer(string Id);
