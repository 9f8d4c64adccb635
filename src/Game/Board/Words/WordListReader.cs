using System;
using System.Buffers.Binary;
using System.IO;
using System.Runtime.CompilerServices;

namespace Velk.Board.Words;

/// <summary>Walks through the words of a word-list file without making a text of each.</summary>
ref struct WordListReader
{
    const int EmptyFileLength = 3;
    const int MaxPrefixLength = 5;

    readonly ReadOnlySpan<byte> _bytes;

    public WordListReader(ReadOnlySpan<byte> bytes)
    {
        _bytes = bytes;
        if (bytes.Length <= EmptyFileLength)
            return;
        Count = BinaryPrimitives.ReadInt32LittleEndian(bytes);
        if (Count < 0)
            throw new InvalidDataException($"The word list claims to hold {Count} words.");
        // Every word takes a byte at least: a damaged count must not reserve room for millions.
        if (Count > bytes.Length - sizeof(int))
            throw new EndOfStreamException($"The word list ends before its {Count} words.");
        Position = sizeof(int);
    }

    public int Count { get; }

    /// <summary>Where the next word begins, its length first; a reader can be set back to it.</summary>
    public int Position { get; set; }

    /// <summary>The next word, as the bytes of its text.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public ReadOnlySpan<byte> Next()
    {
        var length = ReadLength();
        if (length > _bytes.Length - Position)
            throw new EndOfStreamException($"The word list ends before its {Count} words.");
        var word = _bytes.Slice(Position, (int)length);
        Position += word.Length;
        return word;
    }

    // Seven bits a byte, the lowest first; the high bit says that more follow.
    uint ReadLength()
    {
        var length = 0u;
        for (var i = 0; i < MaxPrefixLength; i++)
        {
            if (Position == _bytes.Length)
                throw new EndOfStreamException($"The word list ends before its {Count} words.");
            var part = _bytes[Position++];
            length |= (part & 0x7Fu) << (7 * i);
            if (part < 0x80)
                return length;
        }
        throw new InvalidDataException("The word list holds a word whose length cannot be read.");
    }
}
