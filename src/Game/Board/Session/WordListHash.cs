using System;
using System.Collections.Generic;
using System.Linq;
using System.Security.Cryptography;
using System.Text;

namespace Velk.Board.Session;

/// <summary>Tells whether a level still has the words it had.</summary>
public static class WordListHash
{
    /// <summary>The order of the words does not matter, their spelling does.</summary>
    public static string Compute(IEnumerable<string> words)
    {
        var sorted = string.Join('|', words.Order(StringComparer.OrdinalIgnoreCase));
        return Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(sorted)));
    }
}
