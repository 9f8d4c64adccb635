/*
 * Plays a small web store for tests: LocalServer passes each request to Answer, which notes it in
 * Requests and then works on Items, keyed by the path of the address. PUT adds, DELETE removes and
 * any other method reads. Tests can fill or inspect both collections directly.
 */
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.IO;
using System.Net;
using System.Text;
using System.Text.Json;

namespace Velk.Tests.Sdk;

/// <summary>A makers' server on this computer: it keeps one object of entries for each address, and adds to it whatever comes.</summary>
sealed class ItemServer : LocalServer
{
    public ConcurrentDictionary<string, Dictionary<string, JsonElement>> Items { get; } = [];

    /// <summary>
    /// In order of arrival, each as method and path, such as "PUT /a".
    /// </summary>
    public ConcurrentQueue<string> Requests { get; } = [];

    protected override void Answer(HttpListenerRequest request, HttpListenerResponse response)
    {
        var path = request.Url!.AbsolutePath;
        Requests.Enqueue($"{request.HttpMethod} {path}");
        switch (request.HttpMethod)
        {
            case "PUT":
                // Entries are merged: after {"a":1} and then {"b":2} the item holds both, and an
                // entry sent again is replaced.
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
        // Ends the answer on each path; without it the client would go on waiting.
        response.Close();
    }
}
