using System.IO.Pipes;
using System.Runtime.InteropServices;
using System.Text;

namespace Pexlor.Engine;

/// <summary>The claim of one process to a persistent folder, and the way later starts hand it their link.</summary>
public sealed partial class SingleInstance : IDisposable
{
    private const int LongestLink = 8192;
    private const int Attempts = 20;
    private const uint AnyProcess = uint.MaxValue;
    private static readonly TimeSpan AttemptTime = TimeSpan.FromMilliseconds(500);

    private readonly FileStream? claim;
    private readonly CancellationTokenSource ending = new();
    private readonly Task listening = Task.CompletedTask;

    private SingleInstance(FileStream? claim, string pipeName, Action<string?> startedAgain)
    {
        this.claim = claim;
        if (claim is not null)
        {
            listening = Task.Run(() => Listen(pipeName, startedAgain));
        }
    }

    /// <summary>Claims the folder, or hands the link to the process that has it and answers null.</summary>
    /// <param name="startedAgain">Called on the main thread with the link, if any, of each later start.</param>
    /// <exception cref="TimeoutException">Another process holds the folder and does not answer.</exception>
    public static SingleInstance? Claim(string folder, string? link, Action<string?> startedAgain)
    {
        var path = Path.Combine(Path.GetFullPath(folder), "lock");
        var pipeName = PipeNameFor(path);

        // The holder may be just starting or just ending, so both the claim and the hand-over are tried in turn.
        for (var attempt = 0; attempt < Attempts; attempt++)
        {
            try
            {
                // The same folder may be reached by another way.
                Directory.CreateDirectory(folder);
                path = Path.Combine(WithoutLinks(Path.GetFullPath(folder)), "lock");
                pipeName = PipeNameFor(path);
                var claim = new FileStream(path, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
                return new SingleInstance(claim, pipeName, startedAgain);
            }
            catch (IOException) when (File.Exists(path))
            {
                if (HandOver(pipeName, link))
                {
                    return null;
                }
            }
            catch (Exception exception) when (Disk.IsFailure(exception))
            {
                // Nothing can be saved there, so there is nothing to protect, and playing is still possible.
                Log.Warn($"The folder {folder} could not be claimed: {exception.Message}");
                return new SingleInstance(null, pipeName, startedAgain);
            }
        }

        throw new TimeoutException($"The game is already running, but does not answer. End it, or wait a moment, and start again. Its folder is {folder}.");
    }

    public void Dispose()
    {
        ending.Cancel();
        listening.Wait();
        claim?.Dispose();
    }

    private static string WithoutLinks(string folder)
    {
        if (Path.GetDirectoryName(folder) is not { } parent)
        {
            return folder;
        }

        var here = Path.Combine(WithoutLinks(parent), Path.GetFileName(folder));
        return Directory.ResolveLinkTarget(here, returnFinalTarget: true) is { } target ? WithoutLinks(target.FullName) : here;
    }

    // Short, because on Unix the name becomes a socket path of at most 104 bytes.
    private static string PipeNameFor(string path)
    {
        var hash = 14695981039346656037;
        foreach (var letter in OperatingSystem.IsLinux() ? path : path.ToUpperInvariant())
        {
            hash = (hash ^ letter) * 1099511628211;
        }

        return $"pexlor-{hash:x16}";
    }

    private static bool HandOver(string pipeName, string? link)
    {
        try
        {
            using var pipe = new NamedPipeClientStream(".", pipeName, PipeDirection.Out, PipeOptions.CurrentUserOnly);
            pipe.Connect(AttemptTime);
            if (OperatingSystem.IsWindows())
            {
                // Only the program that the player has just started may come forward, or let another do so.
                _ = AllowForeground(AnyProcess);
            }

            pipe.Write(Encoding.UTF8.GetBytes(link ?? ""));
            return true;
        }
        catch (Exception exception) when (exception is TimeoutException or IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    [LibraryImport("user32", EntryPoint = "AllowSetForegroundWindow")]
    private static partial int AllowForeground(uint process);

    private async Task Listen(string pipeName, Action<string?> startedAgain)
    {
        var bytes = new byte[LongestLink + 1];
        try
        {
            using var pipe = new NamedPipeServerStream(
                pipeName, PipeDirection.In, 1, PipeTransmissionMode.Byte, PipeOptions.CurrentUserOnly | PipeOptions.Asynchronous);
            while (true)
            {
                await pipe.WaitForConnectionAsync(ending.Token);
                var length = await pipe.ReadAtLeastAsync(bytes, bytes.Length, throwOnEndOfStream: false, ending.Token);
                var link = length is > 0 and <= LongestLink ? Encoding.UTF8.GetString(bytes, 0, length) : null;
                MainQueue.Post(() => startedAgain(link));
                pipe.Disconnect();
            }
        }
        catch (OperationCanceledException)
        {
            // The game is ending.
        }
        catch (Exception exception) when (Disk.IsFailure(exception))
        {
            Log.Warn($"Links from later starts cannot be received: {exception.Message}");
        }
    }
}
