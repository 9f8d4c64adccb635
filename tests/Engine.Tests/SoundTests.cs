using System;
using Tervin.Engine;
using Xunit;

namespace Velk.Tests.Engine;

public sealed class SoundTests
{
    [Fact]
    public void Sounds_pass_in_time_without_a_device_and_stop_with_their_object()
    {
        using var program = new HeadlessProgram();
        var host = program.Host;
        var source = new SceneObject("Source").Add<SoundSource>();
        source.Clip = Sounds.Silence(seconds: 1);

        source.Play();
        host.Run(0.9);
        Assert.True(source.IsPlaying);
        host.Run(0.2);
        Assert.False(source.IsPlaying);

        source.Loops = true;
        source.Play();
        host.Run(3);
        Assert.True(source.IsPlaying);
        source.Object.Active = false;
        Assert.False(source.IsPlaying);
    }

    [Theory]
    [InlineData(20)]
    [InlineData(40)]
    [InlineData(60)]
    public void A_sound_file_that_is_cut_short_is_refused(int length) =>
        Assert.ThrowsAny<Exception>(() => SoundClip.Read(Sounds.Wav(seconds: 1)[..length]));
}
