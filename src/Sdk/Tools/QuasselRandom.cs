using System;

namespace Tervin.Quassel.Tools;

/// <summary>Random texts of hexadecimal digits. They are no secrets.</summary>
public static class QuasselRandom
{
    const string HASH_GLYPHS = "abcdef0123456789";

    public static string GetHash(uint length) => GetHash(length, Random.Shared);

    /// <summary>The same seed gives the same text.</summary>
    public static string GetHash(uint length, int seed) => GetHash(length, new Random(seed));

    static string GetHash(uint length, Random random) => new(random.GetItems<char>(HASH_GLYPHS, (int)length));
}
