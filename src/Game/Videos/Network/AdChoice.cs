namespace Pexlor;

/// <summary>What the player has said about advertising. Until they have been asked, it is no to everything.</summary>
/// <param name="HasConsented">The consent popup was accepted.</param>
/// <param name="IsPersonalised">Personalised advertising is switched on.</param>
/// <param name="IsRDPUser">The player falls under the privacy rules of the United States.</param>
public readonly record struct AdChoice(bool HasConsented, bool IsPersonalised, bool IsRDPUser);
