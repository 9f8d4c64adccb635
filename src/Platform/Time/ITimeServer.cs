using System.Threading.Tasks;

namespace Tervin.Platform;

/// <summary>Answers a question for the time, in the packets of the simple network time protocol.</summary>
public interface ITimeServer
{
    string Name { get; }

    /// <summary>The server's answer. Fails when none comes within the time.</summary>
    Task<byte[]> AskAsync(byte[] question, int milliseconds);
}
