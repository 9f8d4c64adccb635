using System;
using System.Collections.Generic;
using System.Net.Http;
using System.Net.Http.Headers;
using System.Text;
using System.Threading;
using System.Threading.Tasks;

namespace Tervin.Engine;

/// <summary>One HTTP exchange. A routine sends it and yields it; afterwards the answer or the error stands here.</summary>
public sealed class WebRequest(string url, string method = "GET") : Wait
{
    const int LargestAnswer = 64 << 20;

    static readonly HttpClient Client = new() { Timeout = Timeout.InfiniteTimeSpan, MaxResponseContentBufferSize = LargestAnswer };

    Task<byte[]>? _answer;

    public Dictionary<string, string> Headers { get; } = [];

    public byte[]? Body { get; set; }

    public string ContentType { get; set; } = "application/json";

    /// <summary>Seconds after which the exchange counts as failed; 0 lets it take as long as it needs.</summary>
    public double TimeLimit { get; set; } = 30;

    /// <summary>The answer's HTTP status; 0 when none came.</summary>
    public int Status { get; private set; }

    /// <summary>The answer has arrived whole, with a status that means success.</summary>
    public bool Succeeded => _answer is { IsCompletedSuccessfully: true } && Status is >= 200 and < 300;

    public byte[] Bytes => _answer is { IsCompletedSuccessfully: true } ? _answer.Result : [];

    public string Text => Encoding.UTF8.GetString(Bytes);

    public string Error => _answer?.Exception?.InnerException?.Message
        ?? (_answer is { IsCanceled: true } ? "The time limit has passed." : Succeeded ? "" : $"The server answered {Status}.");

    protected internal override bool IsOver => _answer is { IsCompleted: true };

    public WebRequest Send()
    {
        Receive();
        return this;
    }

    /// <summary>Sends it for code that runs aside and waits by itself.</summary>
    internal Task<byte[]> Receive() => _answer ??= Task.Run(Exchange);

    async Task<byte[]> Exchange()
    {
        if (!Network.IsReachable)
            throw new HttpRequestException("The internet is not reachable.");

        using var limit = new CancellationTokenSource(TimeLimit > 0 ? TimeSpan.FromSeconds(TimeLimit) : Timeout.InfiniteTimeSpan);
        using var message = new HttpRequestMessage(new HttpMethod(method), url);
        if (Body != null)
        {
            message.Content = new ByteArrayContent(Body);
            message.Content.Headers.ContentType = MediaTypeHeaderValue.Parse(ContentType);
        }
        foreach (var (name, value) in Headers)
            message.Headers.TryAddWithoutValidation(name, value);

        using var answer = await Client.SendAsync(message, limit.Token).ConfigureAwait(false);
        Status = (int)answer.StatusCode;
        return await answer.Content.ReadAsByteArrayAsync(limit.Token).ConfigureAwait(false);
    }
}
