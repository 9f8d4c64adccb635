/*
 * Measures sounds as numbers, without playing them. The effects made in code are checked for
 * loudness and for clean ends, the content folder goes through SoundChecker, and a generated tone
 * is packed as Ogg and decoded again to compare both sides of the loop's seam.
 */
using System;
using System.IO;
using System.Linq;
using NVorbis;
using Tervin.Engine;
using Velk.Content.Sounds;
using Xunit;

namespace Velk.Tests.Content;

public sealed class SoundTests
{
    [Fact]
    public void Every_sound_can_be_heard_and_neither_clips_nor_clicks()
    {
        // The count comes from the ladder, so a pitch added there is tested as well.
        var letters = Enumerable.Range(0, Pitch.Ladder.Length).Select(index => ($"letter {index + 1}", Play: (Func<Sound>)(() => Effects.Letter(index))));
        foreach (var (name, play) in Effects.All.Select(effect => (effect.Key, effect.Value)).Concat(letters))
        {
            var samples = play().Trimmed().Left;
            var peak = samples.Max(Math.Abs);
            Assert.True(peak is > 0.05f and < 0.9f, $"The loudest sample of {name} is {peak}.");
            // The end is held to a limit ten times stricter than the beginning.
            Assert.True(Math.Abs(samples[0]) < 0.01f && Math.Abs(samples[^1]) < 0.001f, $"{name} begins or ends with a click.");
        }
    }

    [Fact]
    public void Every_sound_that_ships_keeps_to_the_measures() => Assert.Empty(new SoundChecker(ContentFolder.Find()).Check());

    [Fact]
    public void Packed_music_begins_again_where_it_ends()
    {
        // A tone that fits the loop exactly, so that any gap or jump at the seam stands out.
        var loop = new Sound(1, loops: true);
        loop.Add(0, Enumerable.Range(0, Sound.Rate).Select(i => 0.5f * MathF.Sin(2 * MathF.PI * 200 * i / Sound.Rate)).ToArray());

        using var reader = new VorbisReader(new MemoryStream(loop.ToOgg()));
        // There is room for two channels and 4096 spare frames, so that surplus samples show up in
        // the count instead of being cut off.
        var samples = new float[(Sound.Rate + 4096) * 2];
        var count = 0;
        for (var read = -1; read != 0; count += read)
            read = reader.ReadSamples(samples, count, Math.Min(4096, samples.Length - count));

        // One second in stereo, to the sample: padding left by the coder would be heard as a gap
        // at each repeat.
        Assert.Equal(Sound.Rate * 2, count);
        // This is the steepest step between neighbouring samples of the tone, amplitude times
        // angle per sample. With a rate of 48000 it would be about 0.013. The half added below
        // allows for the loss in Vorbis.
        var largestStep = 2 * MathF.PI * 200 / Sound.Rate * 0.5f;
        // Channels alternate, so count - 2 is the last left sample, compared with the first left
        // one.
        Assert.InRange(Math.Abs(samples[count - 2] - samples[0]), 0, largestStep * 1.5f);
    }
}
