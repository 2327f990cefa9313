namespace Pexlor;

/// <summary>Nothing opens over the home by itself: a subsystem notes what it has to say, and knocks here. docs/home.md has the rules.</summary>
public static class Greetings
{
    static Greetings() => Runtime.Resetting += () => OnNews = null;

    public static event Action? OnNews;

    /// <summary>Something has become due. It comes now if the home is in view and nothing has greeted the player yet, and else the next time.</summary>
    public static void Announce() => OnNews?.Invoke();
}
