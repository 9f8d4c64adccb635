using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.IO;
using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Text.Json;
using System.Threading.Tasks;

namespace Velk.Tests.Sdk;

/// <summary>A makers' server on this computer: it keeps one object of entries for each address, and adds to it whatever comes.</summary>
sealed class ItemServer : IDisposable
{
    readonly HttpListener _listener = new();

    public ItemServer()
    {
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        Address = $"http://localhost:{((IPEndPoint)probe.LocalEndpoint).Port}";
        probe.Stop();
        _listener.Prefixes.Add(Address + "/");
        _listener.Start();
        Task.Run(Serve);
    }

    public string Address { get; }

    public ConcurrentDictionary<string, Dictionary<string, JsonElement>> Items { get; } = [];

    public ConcurrentQueue<string> Requests { get; } = [];

    public void Dispose() => _listener.Close();

    async Task Serve()
    {
        try
        {
            while (true)
                Answer(await _listener.GetContextAsync());
        }
        catch (Exception exception) when (exception is HttpListenerException or ObjectDisposedException)
        {
            // The test is over.
        }
    }

    void Answer(HttpListenerContext context)
    {
        var (request, response) = (context.Request, context.Response);
        var path = request.Url!.AbsolutePath;
        Requests.Enqueue($"{request.HttpMethod} {path}");
        switch (request.HttpMethod)
        {
            case "PUT":
                var item = Items.GetOrAdd(path, static _ => []);
                foreach (var (entry, value) in JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(new StreamReader(request.InputStream).ReadToEnd())!)
                    item[entry] = value;
                break;
            case "DELETE":
                response.StatusCode = Items.TryRemove(path, out _) ? 200 : 404;
                break;
            default:
                if (Items.TryGetValue(path, out var known))
                    response.OutputStream.Write(Encoding.UTF8.GetBytes(JsonSerializer.Serialize(known)));
                else
                    response.StatusCode = 404;
                break;
        }
        response.Close();
    }
}
