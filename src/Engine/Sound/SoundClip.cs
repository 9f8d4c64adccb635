using System;
using System.Buffers.Binary;
using System.IO;
using System.Threading.Tasks;
using NVorbis;

namespace Tervin.Engine;

/// <summary>A sound in memory, ready to be played.</summary>
public sealed class SoundClip
{
    volatile int _readyFrames;

    SoundClip(short[] samples, int rate, int channels)
    {
        Samples = samples;
        Rate = rate;
        Channels = channels;
        _readyFrames = FrameCount;
    }

    public int Rate { get; }

    public int Channels { get; }

    public double Seconds => (double)FrameCount / Rate;

    internal short[] Samples { get; }

    internal int FrameCount => Samples.Length / Channels;

    /// <summary>How much of it can be played already.</summary>
    internal int ReadyFrames => _readyFrames;

    /// <summary>Reads Ogg Vorbis, or WAV with 16 bits a sample.</summary>
    public static SoundClip Read(byte[] file) => file is [(byte)'O', (byte)'g', (byte)'g', (byte)'S', ..] ? ReadOgg(file) : ReadWav(file);

    static SoundClip ReadOgg(byte[] file)
    {
        var reader = new VorbisReader(new MemoryStream(file));
        var clip = new SoundClip(new short[reader.TotalSamples * reader.Channels], reader.SampleRate, reader.Channels) { _readyFrames = 0 };
        // A piece of music takes a good part of a second to unpack: no frame waits for that, and it can be played meanwhile.
        Task.Run(() => clip.Unpack(reader));
        return clip;
    }

    void Unpack(VorbisReader reader)
    {
        try
        {
            var buffer = new float[Channels * 4096];
            var filled = 0;
            for (var read = reader.ReadSamples(buffer); read > 0 && filled < Samples.Length; read = reader.ReadSamples(buffer))
            {
                for (var i = 0; i < read && filled < Samples.Length; i++)
                    Samples[filled++] = (short)(Math.Clamp(buffer[i], -1, 1) * short.MaxValue);
                _readyFrames = filled / Channels;
            }
        }
        catch (Exception exception)
        {
            ConsoleLog.Error($"A sound breaks off, as its file is damaged: {exception.Message}");
        }
        reader.Dispose();
        _readyFrames = FrameCount;
    }

    static SoundClip ReadWav(byte[] file)
    {
        if (file is not [(byte)'R', (byte)'I', (byte)'F', (byte)'F', _, _, _, _, (byte)'W', (byte)'A', (byte)'V', (byte)'E', ..])
            throw new InvalidDataException("It is neither Ogg Vorbis nor WAV.");

        int rate = 0, channels = 0;
        for (var at = 12; at + 8 <= file.Length;)
        {
            var kind = file.AsSpan(at, 4);
            var length = BinaryPrimitives.ReadInt32LittleEndian(file.AsSpan(at + 4));
            var content = file.AsSpan(at + 8);
            if (length < 0 || length > content.Length)
                throw new InvalidDataException("The WAV file is cut short.");
            if (kind.SequenceEqual("fmt "u8))
            {
                channels = BinaryPrimitives.ReadInt16LittleEndian(content[2..]);
                rate = BinaryPrimitives.ReadInt32LittleEndian(content[4..]);
                if (BinaryPrimitives.ReadInt16LittleEndian(content[14..]) != 16 || channels is < 1 or > 2)
                    throw new InvalidDataException("Only WAV files with 16 bits and one or two channels can be played.");
            }
            else if (kind.SequenceEqual("data"u8) && channels > 0)
            {
                var samples = new short[length / 2 / channels * channels];
                for (var i = 0; i < samples.Length; i++)
                    samples[i] = BinaryPrimitives.ReadInt16LittleEndian(content[(i * 2)..]);
                return new SoundClip(samples, rate, channels);
            }
            at += 8 + length + (length & 1);
        }
        throw new InvalidDataException("The WAV file holds no sound.");
    }
}
