/*
 * Packs a sound into a complete WAV file in memory: a 44-byte header for one channel of 16-bit
 * PCM, then one sample for each pair of left and right values.
 */
using System;
using System.IO;
using System.Text;

namespace Velk.Content.Sounds;

/// <summary>Short sounds are kept as they are, with one channel, so that the game need not decode them.</summary>
static class WavFile
{
    public static byte[] ToWav(this Sound sound)
    {
        using var memory = new MemoryStream();
        using var output = new BinaryWriter(memory);
        output.Write(Encoding.ASCII.GetBytes("RIFF"));
        // Counts the bytes after this field: 36 of header and two for each sample, so three
        // samples give 42.
        output.Write(36 + sound.Length * 2);
        output.Write(Encoding.ASCII.GetBytes("WAVEfmt "));
        output.Write(16);
        output.Write((short)1);
        output.Write((short)1);
        output.Write(Sound.Rate);
        output.Write(Sound.Rate * 2);
        output.Write((short)2);
        output.Write((short)16);
        output.Write(Encoding.ASCII.GetBytes("data"));
        output.Write(sound.Length * 2);
        // The mean of both sides is clamped before it is scaled, or a loud sample would not fit a
        // short: 1 becomes 32767 and -1 becomes -32767.
        for (var i = 0; i < sound.Length; i++)
            output.Write((short)Math.Round(Math.Clamp((sound.Left[i] + sound.Right[i]) / 2, -1, 1) * short.MaxValue));
        output.Flush();
        return memory.ToArray();
    }
}
