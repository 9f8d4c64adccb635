using System;
using System.Collections.Concurrent;
using System.IO;
using System.IO.Pipes;
using System.Security.Cryptography;
using System.Text;
using System.Threading;
using System.Threading.Tasks;

namespace Tervin.Engine;

/// <summary>
/// Lets a second start of the program speak to the one that runs with the same data: it hands over what it was started with, and ends.
/// Only the same user can ring.
/// </summary>
public sealed class Doorbell : IDisposable
{
    const int LongestWait = 1000;

    /// <summary>A link is short; whoever sends more is not answered.</summary>
    const int LongestRequest = 4096;

    readonly ConcurrentQueue<string> _requests = new();
    readonly CancellationTokenSource _end = new();

    /// <summary>Waits at the door until the thread that draws has time.</summary>
    volatile TaskCompletionSource? _caller;

    /// <param name="folder">The folder with the program's data; each has a bell of its own.</param>
    public Doorbell(string folder) => Task.Run(() => Listen(NameOf(folder)));

    /// <summary>Rings at the program that runs with these data. False when nobody answers; then it never hears of the request.</summary>
    public static bool Ring(string folder, string request)
    {
        try
        {
            using var pipe = new NamedPipeClientStream(".", NameOf(folder), PipeDirection.InOut, PipeOptions.CurrentUserOnly | PipeOptions.Asynchronous);
            pipe.Connect(LongestWait);
            return Speak(pipe, $"{ForegroundRight.PassOn()}\t{request}\n").GetAwaiter().GetResult();
        }
        catch (Exception exception) when (exception is IOException or TimeoutException or UnauthorizedAccessException or OperationCanceledException)
        {
            return false;
        }
    }

    /// <summary>Takes the next request; an empty one only wants to see the window.</summary>
    /// <param name="request">What the second start was for.</param>
    /// <param name="token">Its right to come to the front, see <see cref="Computer.RaiseWindow"/>.</param>
    /// <remarks>Only the thread that draws may ask: that it does is the answer to whoever rings.</remarks>
    public bool TryTake(out string request, out string token)
    {
        _caller?.TrySetResult();
        var isRung = _requests.TryDequeue(out var line);
        var parts = (line ?? "").Split('\t', 2);
        (token, request) = (parts[0], parts[^1]);
        return isRung;
    }

    public void Dispose() => _end.Cancel();

    public static string NameOf(string folder) => "velk-" + Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(folder)).AsSpan(0, 8));

    static async Task<bool> Speak(Stream pipe, string line)
    {
        using var patience = new CancellationTokenSource(LongestWait);
        await pipe.WriteAsync(Encoding.UTF8.GetBytes(line), patience.Token).ConfigureAwait(false);
        if (await pipe.ReadAsync(new byte[1], patience.Token).ConfigureAwait(false) == 0)
            return false;
        // Only this makes the request count: one that was given up must not be met later as well.
        await pipe.WriteAsync(new byte[1], CancellationToken.None).ConfigureAwait(false);
        return true;
    }

    async Task Listen(string name)
    {
        try
        {
            // One pipe for all who ring: while one is answered, the next waits at it and is not lost.
            await using var pipe = new NamedPipeServerStream(
                name, PipeDirection.InOut, 1, PipeTransmissionMode.Byte, PipeOptions.CurrentUserOnly | PipeOptions.Asynchronous);
            while (true)
            {
                await pipe.WaitForConnectionAsync(_end.Token).ConfigureAwait(false);
                await Answer(pipe).ConfigureAwait(false);
                pipe.Disconnect();
            }
        }
        catch (OperationCanceledException)
        {
            // The program ends.
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // Without a bell, a second start says that the program is open already.
            ConsoleLog.Warning($"A second start cannot be heard: {exception.Message}");
        }
    }

    async Task Answer(Stream pipe)
    {
        using var patience = CancellationTokenSource.CreateLinkedTokenSource(_end.Token);
        patience.CancelAfter(LongestWait);
        try
        {
            if (await ReadLine(pipe, patience.Token).ConfigureAwait(false) is not { } request)
                return;
            var caller = _caller = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
            var word = pipe.ReadAsync(new byte[1], patience.Token).AsTask();
            // Whoever rang may hang up before somebody has time.
            if (await Task.WhenAny(caller.Task, word).ConfigureAwait(false) == word)
                return;
            patience.CancelAfter(LongestWait);
            await pipe.WriteAsync(new byte[] { 1 }, patience.Token).ConfigureAwait(false);
            if (await word.ConfigureAwait(false) > 0)
                _requests.Enqueue(request);
        }
        catch (Exception exception) when (exception is OperationCanceledException or IOException)
        {
            // Somebody rang and said nothing, or nobody had time.
        }
    }

    static async Task<string?> ReadLine(Stream pipe, CancellationToken patience)
    {
        var buffer = new byte[LongestRequest];
        for (var length = 0; length < buffer.Length;)
        {
            var read = await pipe.ReadAsync(buffer.AsMemory(length), patience).ConfigureAwait(false);
            length += read;
            var end = Array.IndexOf(buffer, (byte)'\n', 0, length);
            if (end >= 0)
                return Encoding.UTF8.GetString(buffer, 0, end);
            if (read == 0)
                return null;
        }
        return null;
    }
}
