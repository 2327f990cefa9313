namespace Pexlor;

/// <summary>Runs the game without a display and writes one moment of it as a picture.</summary>
internal static class Shot
{
    /// <summary>False when the game threw on the way. The picture is written all the same, since it helps to see why.</summary>
    public static bool Take(GameOptions options, string file)
    {
        var sound = true;
        var host = new HeadlessHost(options.ForHeadlessHost());
        try
        {
            SceneStarter.Begin(options).RunThrough(options.At, () => Tolerate(() => host.Step()));
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
            Tolerate(() => host.SaveShot(file));
        }
        finally
        {
            Tolerate(host.Dispose);
        }

        return sound;

        void Tolerate(Action action)
        {
            try
            {
                action();
            }
            catch (AggregateException)
            {
                // Each of them is in the log already.
                sound = false;
            }
        }
    }
}
