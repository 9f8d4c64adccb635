/*
 * Encodes a text as UTF-8, hashes the bytes in one go and writes each byte of the digest as two
 * digits, so SHA-256 gives 64 of them.
 */
using System;
using System.Security.Cryptography;
using System.Text;

namespace Tervin.Quassel.Tools;

/// <summary>Digests of texts, as lower-case hexadecimal digits.</summary>
public static class Hash
{
    public static string GetSHA256Hash(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)));

    public static string GetSHA512Hash(string text) => Convert.ToHexStringLower(SHA512.HashData(Encoding.UTF8.GetBytes(text)));

    /// <summary>
    /// The algorithm remains the caller's to dispose.
    /// </summary>
    public static string GetHash(HashAlgorithm algorithm, string text) =>
        Convert.ToHexStringLower(algorithm.ComputeHash(Encoding.UTF8.GetBytes(text)));
}
