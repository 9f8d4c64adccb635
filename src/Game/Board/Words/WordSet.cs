using System;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Text;
using System.Threading.Tasks;

namespace Velk.Board.Words;

/// <summary>
/// Hundreds of thousands of words, looked up without regard to case. They stay in the bytes of their file:
/// a text for each would make every level open late.
/// </summary>
sealed class WordSet
{
    const int CommonLength = 64;

    /// <summary>Those that were read, for as long as their files are in memory: the next level needs them again.</summary>
    static readonly ConditionalWeakTable<byte[], Task<WordSet>> Known = [];

    readonly byte[] _bytes;

    /// <summary>The words by their hash, each as its position in the file; 0 is a free place.</summary>
    readonly int[] _places;

    WordSet(byte[] bytes)
    {
        _bytes = bytes;
        var reader = new WordListReader(_bytes);
        var places = new int[BitOperations.RoundUpToPowerOf2((uint)reader.Count * 3 / 2 + 1)];
        for (var i = 0; i < reader.Count; i++)
        {
            var position = reader.Position;
            var place = Hash(reader.Next()) & (places.Length - 1);
            while (places[place] != 0)
                place = (place + 1) & (places.Length - 1);
            places[place] = position;
        }
        _places = places;
    }

    /// <summary>Begins to read a file, unless that was done before.</summary>
    public static Task<WordSet> Read(byte[] file) => Known.GetValue(file, static file => Task.Run(() => new WordSet(file)));

    public bool Contains(string word)
    {
        var reader = new WordListReader(_bytes);
        Span<char> buffer = stackalloc char[CommonLength];
        for (var place = Hash(Encoding.UTF8.GetBytes(word)); ; place++)
        {
            reader.Position = _places[place & (_places.Length - 1)];
            if (reader.Position == 0)
                return false;
            if (word.AsSpan().Equals(Decode(reader.Next(), buffer), StringComparison.OrdinalIgnoreCase))
                return true;
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static int Hash(ReadOnlySpan<byte> word)
    {
        var hash = 0u;
        foreach (var letter in word)
        {
            if (letter >= 0x80)
                return HashWide(word);
            // Without this bit small and capital letters are the same.
            hash = (hash ^ (letter & 0xDFu)) * 0x9E3779B1;
        }
        return (int)(hash >> 7);
    }

    static int HashWide(ReadOnlySpan<byte> word)
    {
        Span<char> buffer = stackalloc char[CommonLength];
        return string.GetHashCode(Decode(word, buffer), StringComparison.OrdinalIgnoreCase) & int.MaxValue;
    }

    // A text never has more letters than bytes.
    static ReadOnlySpan<char> Decode(ReadOnlySpan<byte> word, Span<char> buffer)
    {
        var letters = word.Length <= buffer.Length ? buffer : new char[word.Length];
        return letters[..Encoding.UTF8.GetChars(word, letters)];
    }
}
