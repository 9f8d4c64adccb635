using System.IO;
using Tervin.Engine;

namespace Velk.Tests.Engine;

/// <summary>Sound files made in memory.</summary>
static class Sounds
{
    public static SoundClip Silence(int seconds) => SoundClip.Read(Wav(seconds));

    public static byte[] Wav(int seconds)
    {
        const int rate = 8000;
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        var length = rate * seconds * 2;
        writer.Write("RIFF"u8);
        writer.Write(36 + length);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)1);
        writer.Write(rate);
        writer.Write(rate * 2);
        writer.Write((short)2);
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(length);
        writer.Write(new byte[length]);
        return stream.ToArray();
    }
}
