using System;
using System.Buffers.Binary;
using System.Collections.Generic;
using System.IO;
using System.Threading.Tasks;
using Tervin.Engine;
using Tervin.Platform;

namespace Tervin.Quassel.Tools;

/// <summary>Asks servers for the time, one after the other, until one gives a usable answer.</summary>
static class NetworkTime
{
    const int PacketLength = 48;
    const int TransmitTime = 40;
    const int ClientVersion3 = 0x1B;
    const int ServerMode = 4;

    static readonly DateTime FirstEra = new(1900, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>
    /// The time in UTC, the computer's uptime at that moment and who told it, or none; then the errors tell what was wrong with each server.
    /// </summary>
    public static async Task<(DateTime Time, double Uptime, ITimeServer Server)?> AskAsync(IReadOnlyList<ITimeServer> servers, int milliseconds, List<string> errors)
    {
        foreach (var server in servers)
        {
            try
            {
                var question = new byte[PacketLength];
                question[0] = ClientVersion3;
                var answer = await server.AskAsync(question, milliseconds).ConfigureAwait(false);
                // Counted from now: the computer may sleep before the next frame hears of it.
                return (Read(answer), Clock.Uptime, server);
            }
            catch (Exception exception)
            {
                errors.Add($"{server.Name}: {exception.Message}");
            }
        }
        return null;
    }

    internal static DateTime Read(ReadOnlySpan<byte> answer)
    {
        if (answer.Length < PacketLength)
            throw new InvalidDataException("Invalid response size");
        if ((answer[0] & 7) is not ServerMode and var mode)
            throw new InvalidDataException($"Invalid mode in response: {mode}");
        if (answer[1] is 0 or > 15)
            throw new InvalidDataException($"Invalid server stratum: {answer[1]}");

        ulong seconds = BinaryPrimitives.ReadUInt32BigEndian(answer[TransmitTime..]);
        ulong fraction = BinaryPrimitives.ReadUInt32BigEndian(answer[(TransmitTime + 4)..]);
        // A server that does not know the time sends zero.
        if (seconds == 0 && fraction == 0)
            throw new InvalidDataException("Failed to parse time data");
        // The seconds run over in 2036 and start again.
        if (seconds < 1UL << 31)
            seconds += 1UL << 32;
        return FirstEra.AddMilliseconds(seconds * 1000 + (fraction * 1000 >> 32));
    }
}
