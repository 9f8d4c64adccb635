using System;
using System.IO;
using OggVorbisEncoder;

namespace Velk.Content.Sounds;

/// <summary>Music is packed, since a minute of it would be larger than the rest of the game's pictures and sounds together.</summary>
static class OggFile
{
    const float Quality = 0.3f;
    const int Portion = 4096;

    /// <summary>So many samples at the end are never heard again: the encoder keeps half a block for what would follow.</summary>
    const int Swallowed = 1024;

    /// <summary>Packs a loop. A piece of its beginning follows the end, to be swallowed in its place.</summary>
    public static byte[] ToOgg(this Sound sound)
    {
        using var file = new MemoryStream();
        var info = VorbisInfo.InitVariableBitRate(2, Sound.Rate, Quality);
        // The number only tells streams in one file apart; a steady one gives the same file every time.
        var stream = new OggStream(1);
        stream.PacketIn(HeaderPacketBuilder.BuildInfoPacket(info));
        stream.PacketIn(HeaderPacketBuilder.BuildCommentsPacket(new Comments()));
        stream.PacketIn(HeaderPacketBuilder.BuildBooksPacket(info));
        WritePages(true);

        var state = ProcessingState.Create(info);
        float[][] samples = [[.. sound.Left, .. sound.Left[..Swallowed]], [.. sound.Right, .. sound.Right[..Swallowed]]];
        for (var start = 0; start < samples[0].Length; start += Portion)
        {
            state.WriteData(samples, Math.Min(Portion, samples[0].Length - start), start);
            WritePackets();
        }
        state.WriteEndOfStream();
        WritePackets();
        WritePages(true);
        return file.ToArray();

        void WritePackets()
        {
            while (!stream.Finished && state.PacketOut(out var packet))
            {
                stream.PacketIn(packet);
                WritePages(false);
            }
        }

        void WritePages(bool all)
        {
            while (stream.PageOut(out var page, all))
            {
                file.Write(page.Header);
                file.Write(page.Body);
            }
        }
    }
}
