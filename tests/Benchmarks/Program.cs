using System.Globalization;
using Pexlor.Benchmarks;

CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
NativeHeap.ReturnLargeBlocks();

return args switch
{
    [FrameBenchmarks.AloneSwitch, var scene] => FrameBenchmarks.RunAlone(scene),
    ["--robot", .. var options] => RobotCommand.Run(options),
    [KillTest.VictimSwitch, var folder, var seed] => KillTest.BeVictim(folder, int.Parse(seed)),
    ["--endure", var minutes] => EnduranceRun.Run(double.Parse(minutes), Random.Shared.Next(1_000_000)),
    ["--endure", var minutes, "--seed", var seed] => EnduranceRun.Run(double.Parse(minutes), int.Parse(seed)),
    [EnduranceLife.Switch, var folder, var seed, var seconds] => EnduranceLife.Run(folder, int.Parse(seed), double.Parse(seconds)),
    ["--kills", var count] => KillTest.Run(int.Parse(count)),
    ["--opening", var pieces] => OpeningBenchmark.Run(int.Parse(pieces)),
    ["--cuts", var folder] => CutSheets.Write(folder),
    ["--json", var file, .. var scenes] => FrameBenchmarks.Run(scenes, file),
    [.. var scenes, "--json", var file] => FrameBenchmarks.Run(scenes, file),
    _ => FrameBenchmarks.Run(args, null),
};
