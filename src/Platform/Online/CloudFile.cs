using System;
using System.Buffers.Binary;
using System.Collections.Generic;
using System.IO;
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text.Json;

namespace Tervin.Platform;

/// <summary>What one computer has saved in the folder that all share.</summary>
/// <param name="Number">
/// Each save takes the next number, on whichever computer: clocks differ. It decides between two on which as much was done; earlier versions
/// know nothing else.
/// </param>
/// <param name="Computer">Who wrote it.</param>
/// <param name="Texts">All the player's texts by their names.</param>
sealed record CloudFile(long Number, string Computer, Dictionary<string, string> Texts) : IComparable<CloudFile>
{
    /// <summary>How much the player had done by then, on whichever computer.</summary>
    public long Done { get; init; }

    /// <summary>Far more than any player has; a small file can claim to hold gigabytes.</summary>
    const int LargestContent = 32 << 20;

    /// <summary>
    /// No player saves as often. After the last number the first one follows: whatever stands in a file, later saves count for more.
    /// </summary>
    const long Numbers = 1L << 48;

    /// <summary>A digest of the rest, the number, then everything else compressed. Anything but a whole file gives none.</summary>
    public static CloudFile? Read(byte[] bytes)
    {
        const int Head = SHA256.HashSizeInBytes + sizeof(long);
        if (bytes.Length < Head || !SHA256.HashData(bytes.AsSpan(SHA256.HashSizeInBytes)).AsSpan().SequenceEqual(bytes.AsSpan(0, SHA256.HashSizeInBytes)))
            return null;
        try
        {
            using var gzip = new GZipStream(new MemoryStream(bytes, Head, bytes.Length - Head), CompressionMode.Decompress);
            using var content = new MemoryStream();
            var part = new byte[16 << 10];
            for (int length; (length = gzip.Read(part)) > 0 && content.Length <= LargestContent;)
                content.Write(part, 0, length);
            var number = BinaryPrimitives.ReadInt64LittleEndian(bytes.AsSpan(SHA256.HashSizeInBytes));
            return number is >= 0 and < Numbers
                && JsonSerializer.Deserialize<Content>(content.GetBuffer().AsSpan(0, (int)content.Length)) is { Computer: { } computer, Texts: { } texts }
                && !texts.ContainsValue(null!)
                    ? new CloudFile(number, computer, texts)
                    : null;
        }
        catch (Exception exception) when (exception is InvalidDataException or JsonException)
        {
            return null;
        }
    }

    public static long After(long number) => (number + 1) % Numbers;

    /// <summary>Whether a number was taken later than another one, so that fewer lie between them than on the way round.</summary>
    public static bool IsAfter(long number, long other) => number != other && (number - other + Numbers) % Numbers < Numbers / 2;

    public byte[] Write()
    {
        using var bytes = new MemoryStream();
        bytes.Write(new byte[SHA256.HashSizeInBytes]);
        bytes.Write(BitConverter.GetBytes(BitConverter.IsLittleEndian ? Number : BinaryPrimitives.ReverseEndianness(Number)));
        using (var gzip = new GZipStream(bytes, CompressionLevel.Fastest, leaveOpen: true))
            JsonSerializer.Serialize(gzip, new Content(Computer, Texts));
        var whole = bytes.ToArray();
        SHA256.HashData(whole.AsSpan(SHA256.HashSizeInBytes), whole);
        return whole;
    }

    /// <summary>
    /// The one on which more was done counts for more: whoever goes on from another computer's save goes on from its count, so this also
    /// tells which came later. Where it is the same, everybody must choose the same one.
    /// </summary>
    public int CompareTo(CloudFile? other)
    {
        if (other == null)
            return 1;
        if (Done != other.Done)
            return Done.CompareTo(other.Done);
        return Number == other.Number ? string.CompareOrdinal(Computer, other.Computer) : IsAfter(Number, other.Number) ? 1 : -1;
    }

    sealed record Content(string Computer, Dictionary<string, string> Texts);
}
