using System;
using System.Buffers.Binary;
using System.Threading.Tasks;
using Tervin.Engine;

namespace Tervin.Platform;

/// <summary>Answers from the computer's own clock, so that players who are offline miss nothing.</summary>
public sealed class LocalTimeServer : ITimeServer
{
    static readonly DateTime Start = new(1900, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    public string Name => "this computer";

    public Task<byte[]> AskAsync(byte[] question, int milliseconds)
    {
        const int ServerMode = 0x1C;
        const int TransmitTime = 40;

        var answer = new byte[48];
        answer[0] = ServerMode;
        answer[1] = 1;
        var ticks = (Clock.UtcNow - Start).Ticks;
        BinaryPrimitives.WriteUInt32BigEndian(answer.AsSpan(TransmitTime), unchecked((uint)(ticks / TimeSpan.TicksPerSecond)));
        // Rounded up, since the reader cuts off what is less than a millisecond.
        var fraction = ((ulong)(ticks % TimeSpan.TicksPerSecond) << 32) / TimeSpan.TicksPerSecond + 1;
        BinaryPrimitives.WriteUInt32BigEndian(answer.AsSpan(TransmitTime + 4), (uint)Math.Min(fraction, uint.MaxValue));
        return Task.FromResult(answer);
    }
}
