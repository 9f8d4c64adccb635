/*
 * Sends one UDP packet to a named host and returns the first that comes back. AskAsync looks the
 * name up, takes the first IPv4 address, connects, sends and receives. An unknown host becomes an
 * InvalidOperationException and a limit that runs out a TimeoutException, while other socket
 * errors reach the caller unchanged.
 */
using System;
using System.Linq;
using System.Net;
using System.Net.Sockets;
using System.Threading;
using System.Threading.Tasks;

namespace Tervin.Engine;

/// <summary>One packet to a server on the internet, and the one that comes back (UDP).</summary>
static class PacketExchange
{
    public static async Task<byte[]> AskAsync(string host, int port, byte[] question, int milliseconds)
    {
        // One limit covers all steps from here on, so a slow lookup leaves less time for the
        // answer.
        using var limit = new CancellationTokenSource(milliseconds);
        try
        {
            var addresses = await Dns.GetHostAddressesAsync(host, limit.Token).ConfigureAwait(false);
            var address = addresses.FirstOrDefault(address => address.AddressFamily == AddressFamily.InterNetwork)
                ?? throw new InvalidOperationException("No IPv4 address found for server");

            // Connected, so that nobody else's packet is taken for the answer.
            using var socket = new Socket(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp);
            await socket.ConnectAsync(new IPEndPoint(address, port), limit.Token).ConfigureAwait(false);
            await socket.SendAsync(question, limit.Token).ConfigureAwait(false);
            var answer = new byte[512];
            // Cut to the bytes that came; an empty packet gives an empty array.
            return answer[..await socket.ReceiveAsync(answer, limit.Token).ConfigureAwait(false)];
        }
        catch (SocketException exception) when (exception.SocketErrorCode is SocketError.HostNotFound or SocketError.TryAgain)
        {
            throw new InvalidOperationException("DNS resolution failed: " + exception.Message, exception);
        }
        catch (OperationCanceledException)
        {
            throw new TimeoutException("Request timed out");
        }
    }
}
