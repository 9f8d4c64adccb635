/*
 * Turns the bytes of a sound file into 16-bit samples, interleaved by channel, that a voice reads
 * by frame. WAV is copied whole before the clip is returned. Ogg yields a clip at once, with its
 * length taken from the file's last page, while a background task fills the samples. The two
 * threads meet only at the count of ready frames: a reader checks it first and touches no sample
 * beyond it.
 */
using System;
using System.Buffers.Binary;
using System.IO;
using System.Threading.Tasks;
using NVorbis;

namespace Tervin.Engine;

/// <summary>A sound in memory, ready to be played.</summary>
public sealed class SoundClip
{
    /// <summary>
    /// 27 bytes of page header, one segment length and the 30 bytes of Vorbis's first header, so
    /// the fixed offsets read from it stay inside the file.
    /// </summary>
    const int FirstPageLength = 58;

    /// <summary>
    /// Volatile, so that whoever sees a higher count also sees the array and the samples written
    /// before it.
    /// </summary>
    volatile int _readyFrames;

    SoundClip(int frames, int rate, int channels)
    {
        FrameCount = frames;
        Rate = rate;
        Channels = channels;
    }

    public int Rate { get; }

    public int Channels { get; }

    public double Seconds => (double)FrameCount / Rate;

    internal short[] Samples { get; private set; } = [];

    internal int FrameCount { get; }

    /// <summary>How much of it can be played already.</summary>
    internal int ReadyFrames => _readyFrames;

    /// <summary>Reads Ogg Vorbis, or WAV with 16 bits a sample.</summary>
    public static SoundClip Read(byte[] file) => file is [(byte)'O', (byte)'g', (byte)'g', (byte)'S', ..] ? ReadOgg(file) : ReadWav(file);

    static SoundClip ReadOgg(byte[] file)
    {
        if (file.Length < FirstPageLength || !file.AsSpan(28).StartsWith("\u0001vorbis"u8))
            throw new InvalidDataException("The Ogg file holds no Vorbis.");
        // The first page says how it sounds, the last one how long: to open the whole of a piece of music takes longer than a frame.
        var (channels, rate) = (file[39], BinaryPrimitives.ReadInt32LittleEndian(file.AsSpan(40)));
        // The granule position, 6 bytes into the last page, counts the frames up to its end.
        var frames = BinaryPrimitives.ReadInt64LittleEndian(file.AsSpan(file.AsSpan().LastIndexOf("OggS"u8) + 6));
        // The upper limit keeps frames times channels within an int and within what one array can
        // hold.
        if (channels == 0 || rate <= 0 || frames < 0 || frames > Array.MaxLength / channels)
            throw new InvalidDataException("The Ogg file does not say how it sounds.");
        var clip = new SoundClip((int)frames, rate, channels);
        // It can be played while it is unpacked.
        Task.Run(() => clip.Unpack(file));
        return clip;
    }

    void Unpack(byte[] file)
    {
        Samples = new short[FrameCount * Channels];
        try
        {
            using var reader = new VorbisReader(new MemoryStream(file));
            var buffer = new float[Channels * 4096];
            var filled = 0;
            for (var read = reader.ReadSamples(buffer); read > 0 && filled < Samples.Length; read = reader.ReadSamples(buffer))
            {
                // The decoder may give more than the last page promised; the surplus is dropped.
                for (var i = 0; i < read && filled < Samples.Length; i++)
                    Samples[filled++] = (short)(Math.Clamp(buffer[i], -1, 1) * short.MaxValue);
                _readyFrames = filled / Channels;
            }
        }
        catch (Exception exception)
        {
            ConsoleLog.Error($"A sound breaks off, as its file is damaged: {exception.Message}");
        }
        // Also after damage or an early end: the rest stays zero and plays as silence. Otherwise a
        // voice would wait forever for frames that never come.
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
                // Only whole frames count: 10 bytes in stereo give 4 samples, and the last 2 bytes
                // are left out.
                var samples = new short[length / 2 / channels * channels];
                Buffer.BlockCopy(file, at + 8, samples, 0, samples.Length * sizeof(short));
                return new SoundClip(samples.Length / channels, rate, channels) { Samples = samples, _readyFrames = samples.Length / channels };
            }
            // Chunks start at even offsets, so one of 5 bytes takes 8 + 5 + 1 = 14.
            at += 8 + length + (length & 1);
        }
        throw new InvalidDataException("The WAV file holds no sound.");
    }
}
