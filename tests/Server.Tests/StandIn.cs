using System.Net;
using System.Net.Sockets;

namespace Pexlor.Server.Tests;

/// <summary>A web server on loopback, in the place of a hosted one or before a local one.</summary>
internal abstract class StandIn : IDisposable
{
    private readonly HttpListener listener = new();

    protected StandIn()
    {
        using (var probe = new TcpListener(IPAddress.Loopback, 0))
        {
            probe.Start();
            Address = $"http://127.0.0.1:{((IPEndPoint)probe.LocalEndpoint).Port}/";
        }

        listener.Prefixes.Add(Address);
        listener.Start();
        _ = Task.Run(Serve);
    }

    public string Address { get; }

    /// <summary>The way to the server that it stands before.</summary>
    protected HttpClient Web { get; } = new();

    public void Dispose()
    {
        listener.Close();
        Web.Dispose();
    }

    protected abstract Task Answer(HttpListenerContext call);

    private async Task Serve()
    {
        while (listener.IsListening)
        {
            var call = await listener.GetContextAsync();
            _ = Task.Run(() => Answer(call));
        }
    }
}
