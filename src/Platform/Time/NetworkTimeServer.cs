/*
 * Passes each question unchanged to the given host on port 123 and returns the answer bytes
 * without reading them.
 */
using System.Threading.Tasks;
using Tervin.Engine;

namespace Tervin.Platform;

/// <summary>A server on the internet.</summary>
public sealed class NetworkTimeServer(string host) : ITimeServer
{
    const int NtpPort = 123;

    public string Name => host;

    public Task<byte[]> AskAsync(byte[] question, int milliseconds) => Computer.AskServerAsync(host, NtpPort, question, milliseconds);
}
