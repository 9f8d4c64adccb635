/*
 * Serves HTTP on a free local port from construction until Dispose, handing one request after
 * another to the subclass's Answer. Closing the listener makes the waiting GetContextAsync throw,
 * which ends the loop.
 */
using System;
using System.Net;
using System.Net.Sockets;
using System.Threading.Tasks;

namespace Velk.Tests.Sdk;

/// <summary>A server on this computer, for whatever the program asks over the network.</summary>
abstract class LocalServer : IDisposable
{
    readonly HttpListener _listener = new();

    protected LocalServer()
    {
        // Port 0 lets the system choose a free port. The probe has to release it before the
        // HttpListener, whose prefix needs a definite number, can take it.
        using (var probe = new TcpListener(IPAddress.Loopback, 0))
        {
            probe.Start();
            Address = $"http://localhost:{((IPEndPoint)probe.LocalEndpoint).Port}";
        }
        _listener.Prefixes.Add(Address + "/");
        _listener.Start();
        Task.Run(Serve);
    }

    public string Address { get; }

    public void Dispose() => _listener.Close();

    /// <summary>
    /// Serve does not close the response, so the implementation has to.
    /// </summary>
    protected abstract void Answer(HttpListenerRequest request, HttpListenerResponse response);

    async Task Serve()
    {
        try
        {
            while (true)
            {
                var exchange = await _listener.GetContextAsync();
                Answer(exchange.Request, exchange.Response);
            }
        }
        catch (Exception exception) when (exception is HttpListenerException or ObjectDisposedException)
        {
            // The test is over.
        }
    }
}
