/*
 * Enciphers and deciphers bytes or text: ToLongs packs the bytes into 32-bit words, Encipher or
 * Decipher changes that array in place, and ToBytes copies it out. The text overloads add UTF-8
 * and Base64 around this. Both directions need the same key, and an empty input or key gives the
 * input back unchanged.
 */
using System;
using System.Runtime.InteropServices;
using System.Text;

namespace Tervin.Quassel.Tools;

/// <summary>
/// Keeps stored files from being read or edited by hand (XXTEA). The result is filled with zero bytes up to the next multiple of
/// four, and deciphering leaves them there.
/// </summary>
public static class QuasselEncryption
{
    const uint Delta = 0x9E3779B9;
    const int KeyLength = 16;

    public static byte[] Encrypt(byte[] bytes, string key) =>
        bytes is not { Length: > 0 } || string.IsNullOrEmpty(key) ? bytes : ToBytes(Encipher(ToLongs(bytes), KeyOf(key)));

    public static byte[] Decrypt(byte[] bytes, string key) =>
        bytes is not { Length: > 0 } || string.IsNullOrEmpty(key) ? bytes : ToBytes(Decipher(ToLongs(bytes), KeyOf(key)));

    public static string Encrypt(string text, string key) =>
        string.IsNullOrEmpty(text) || string.IsNullOrEmpty(key) ? text : Convert.ToBase64String(Encrypt(Encoding.UTF8.GetBytes(text), key));

    public static string Decrypt(string text, string key) =>
        string.IsNullOrEmpty(text) || string.IsNullOrEmpty(key)
            ? text
            : Encoding.UTF8.GetString(Decrypt(Convert.FromBase64String(text), key));

    static uint[] Encipher(uint[] words, ReadOnlySpan<uint> key)
    {
        var sum = 0u;
        var last = words[^1];
        for (var round = Rounds(words); round > 0; round--)
        {
            sum += Delta;
            // The words form a ring: each takes in the neighbour changed just before it and the
            // one after, so Decipher has to go backwards.
            for (var i = 0; i < words.Length; i++)
                last = words[i] += Mix(last, words[i + 1 < words.Length ? i + 1 : 0], sum, i, key);
        }
        return words;
    }

    static uint[] Decipher(uint[] words, ReadOnlySpan<uint> key)
    {
        var next = words[0];
        // Starts at the sum Encipher ended with, wrapped to 32 bits, and takes back one round per
        // step.
        for (var sum = unchecked((uint)Rounds(words) * Delta); sum != 0; sum -= Delta)
        {
            for (var i = words.Length - 1; i >= 0; i--)
                next = words[i] -= Mix(words[i > 0 ? i - 1 : words.Length - 1], next, sum, i, key);
        }
        return words;
    }

    /// <summary>
    /// Short input gets more rounds: 2 words give 32, 53 or more give 6.
    /// </summary>
    static int Rounds(uint[] words) => 6 + 52 / words.Length;

    static uint Mix(uint before, uint after, uint sum, int index, ReadOnlySpan<uint> key) =>
        ((before >> 5 ^ after << 2) + (after >> 3 ^ before << 4)) ^ ((sum ^ after) + (key[(int)((uint)index & 3 ^ sum >> 2 & 3)] ^ before));

    static ReadOnlySpan<uint> KeyOf(string key)
    {
        // Doubling takes 3 characters to 24, cut to 16 below. An empty key would never grow; the
        // callers return before that.
        while (key.Length < KeyLength)
            key += key;
        return ToLongs(Encoding.UTF8.GetBytes(key[..KeyLength]));
    }

    // The cipher needs two words at least.
    static uint[] ToLongs(byte[] bytes)
    {
        // Rounds up: 5 bytes need 2 words, and a single byte also comes back as 8.
        var words = new uint[Math.Max(2, (bytes.Length + 3) / 4)];
        bytes.CopyTo(MemoryMarshal.AsBytes(words.AsSpan()));
        return words;
    }

    static byte[] ToBytes(uint[] words) => MemoryMarshal.AsBytes(words.AsSpan()).ToArray();
}
