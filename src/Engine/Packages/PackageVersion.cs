using System;
using System.Buffers.Binary;
using System.Globalization;
using System.IO;
using System.Security.Cryptography;

namespace Tervin.Engine;

/// <summary>Which version of a package a file is, told by the file's own digest. All zeros stand for none.</summary>
public readonly record struct PackageVersion(UInt128 Digest)
{
    const int Digits = 32;

    public bool IsValid => Digest != 0;

    public static PackageVersion Of(Stream file) => new(BinaryPrimitives.ReadUInt128BigEndian(SHA256.HashData(file)));

    /// <summary>Reads 32 hexadecimal digits; anything else gives none.</summary>
    public static PackageVersion Parse(string? text) =>
        text?.Length == Digits && UInt128.TryParse(text, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var digest)
            ? new PackageVersion(digest)
            : default;

    public override string ToString() => Digest.ToString("x32", CultureInfo.InvariantCulture);
}
