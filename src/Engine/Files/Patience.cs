namespace Pexlor.Engine;

/// <summary>For work on the disk past the safe writer: what fails while another program holds a file is tried again, for five seconds in all.</summary>
public sealed class Patience
{
    private readonly long end = Environment.TickCount64 + (long)Disk.Patience.TotalMilliseconds;

    /// <exception cref="IOException">The file is still held, or something else is wrong.</exception>
    public void Run(Action operation) => Disk.Patiently(TimeSpan.FromMilliseconds(Math.Max(0, end - Environment.TickCount64)), () =>
    {
        operation();
        return true;
    });
}
