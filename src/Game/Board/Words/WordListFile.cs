using System;
using System.Collections.Generic;
using System.IO;
using System.Text;

namespace Velk.Board.Words;

/// <summary>The binary form of a word list: the number of words, then each with its length in front.</summary>
public static class WordListFile
{
    /// <summary>The words of a file, compared without regard to case; a missing or empty file has none.</summary>
    public static HashSet<string> Read(byte[]? bytes)
    {
        var reader = new WordListReader(bytes);
        var words = new HashSet<string>(reader.Count, StringComparer.OrdinalIgnoreCase);
        for (var i = 0; i < reader.Count; i++)
            words.Add(Encoding.UTF8.GetString(reader.Next()));
        return words;
    }

    public static byte[] Write(IReadOnlyCollection<string> words)
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream, Encoding.UTF8);
        writer.Write(words.Count);
        foreach (var word in words)
            writer.Write(word);
        writer.Flush();
        return stream.ToArray();
    }
}
