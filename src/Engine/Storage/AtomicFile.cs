using System.IO;

namespace Tervin.Engine;

/// <summary>Replaces a file whole: whoever reads it sees the old content or the new one, never half of it.</summary>
public static class AtomicFile
{
    /// <param name="path">The file to replace.</param>
    /// <param name="content">All that it holds from now on.</param>
    public static void Write(string path, byte[] content)
    {
        var draft = path + ".tmp";
        using (var stream = new FileStream(draft, FileMode.Create, FileAccess.Write, FileShare.None))
        {
            stream.Write(content);
            stream.Flush(flushToDisk: true);
        }
        File.Move(draft, path, overwrite: true);
    }
}
