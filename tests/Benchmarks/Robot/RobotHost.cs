using System.Collections;

namespace Pexlor.Benchmarks;

/// <summary>Lets a robot act in the headless host.</summary>
public static class RobotHost
{
    /// <summary>Runs one of the robot's routines to its end: <c>host.Play(robot.Solve())</c>.</summary>
    public static void Play(this HeadlessHost host, IEnumerable routine)
    {
        foreach (var _ in routine)
            host.Step();
    }
}
