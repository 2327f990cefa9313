namespace Pexlor;

/// <summary>The home screen, which lies at the bottom of the stack for the whole run.</summary>
public sealed partial class EpisodeScreen : Component
{
    public const string ScreenName = "EpisodeScreen";

    public static EpisodeScreen? Instance { get => field.OrNull(); private set; }

    protected override void Wake() => Instance = this;
}
