using System.Collections;

namespace Pexlor.Benchmarks;

/// <summary>Starts the game in the headless host, and lets a robot act in it.</summary>
public static class RobotHost
{
    /// <summary>Starts the game, and runs it for that many seconds of its scene, or else until the scene has settled.</summary>
    public static void StartGame(this HeadlessHost host, GameOptions options, double? seconds = null) =>
        SceneStarter.Begin(options).RunThrough(seconds, () => host.Step());

    /// <summary>Runs one of the robot's routines to its end: <c>host.Play(robot.Solve())</c>.</summary>
    public static void Play(this HeadlessHost host, IEnumerable routine)
    {
        foreach (var _ in routine)
        {
            host.Step();
        }
    }
}
