namespace Pexlor;

/// <summary>An entry of the <see cref="Register"/>.</summary>
/// <param name="What">The name of the preference, or the path below the persistent folder; a star stands for any text.</param>
/// <param name="Whose">Who keeps it when another account takes over.</param>
/// <param name="Where">What kind of thing it is.</param>
/// <param name="IsOfOneBackEnd">Whether it means nothing once the game is set to another back end.</param>
public sealed record Belonging(string What, Owner Whose, Place Where = Place.Preference, bool IsOfOneBackEnd = false);
