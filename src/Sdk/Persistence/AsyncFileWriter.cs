using System.IO;
using System.Threading.Tasks;

namespace Tervin.Quassel.Core.Tools;

/// <summary>Writes whole files; when it is done they are on the disk, not only in its cache.</summary>
public static class AsyncFileWriter
{
    public static async Task WriteAllBytesAsync(string path, byte[] bytes)
    {
        var file = new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 4096, useAsync: true);
        await using (file.ConfigureAwait(false))
        {
            await file.WriteAsync(bytes).ConfigureAwait(false);
            file.Flush(flushToDisk: true);
        }
    }
}
