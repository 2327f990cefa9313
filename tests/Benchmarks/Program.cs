using System.Globalization;
using Pexlor.Benchmarks;

CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
NativeHeap.ReturnLargeBlocks();

return args switch
{
    [FrameBenchmarks.AloneSwitch, var scene, .. var options] => FrameBenchmarks.RunAlone(scene, BenchmarkOptions.Parse(options)!),
    [WaitBenchmarks.AloneSwitch, var name, var folder, var started, .. var options] =>
        WaitBenchmarks.RunAlone(name, folder, long.Parse(started), BenchmarkOptions.Parse(options)!),
    ["--robot", .. var options] => RobotCommand.Run(RobotOptions.Parse(options)),
    ["--match", .. var options] => RobotCommand.Run(RobotOptions.ParseMatch(options)),
    [KillTest.VictimSwitch, var folder, var seed] => KillTest.BeVictim(folder, int.Parse(seed)),
    ["--endure", var minutes] => EnduranceRun.Run(double.Parse(minutes), Random.Shared.Next(1_000_000)),
    ["--endure", var minutes, "--seed", var seed] => EnduranceRun.Run(double.Parse(minutes), int.Parse(seed)),
    [EnduranceLife.Switch, var folder, var seed, var seconds, .. var name] => EnduranceLife.Run(folder, int.Parse(seed), double.Parse(seconds), isMortal: name is [EnduranceLife.Mortal]),
    ["--kills", var count] => KillTest.Run(int.Parse(count)),
    ["--races"] => RaceTable.Run(),
    ["--store"] => await StoreBenchmark.Run(),
    ["--cuts", var folder] => CutSheets.Write(folder),
    _ => BenchmarkCommand.Run(args),
};
