using System;
using SkiaSharp;
using Tervin.Engine;
using Xunit;

namespace Velk.Tests.Engine;

public sealed class VectorPictureTests : IDisposable
{
    readonly HeadlessProgram _program = new();

    public void Dispose() => _program.Dispose();

    [Fact]
    public void A_sign_takes_other_colours_and_fades_as_one_piece()
    {
        var plus = Resources.Load<VectorPicture>("pictures/icons/plus")!;
        var onButton = plus.Recolour((Color.Hex("2A4357"), Color.White), (Color.Hex("13222D"), Color.Hex("9C3A20")));

        Assert.Equal("2A4357FF", Middle(plus, Color.White));
        Assert.Equal("FFFFFFFF", Middle(onButton, Color.White));
        Assert.Equal("FF0000FF", Middle(onButton, Color.Hex("FF0000")));
        // The darker edge lies beneath the face and must not shine through.
        Assert.Equal("FFFFFF80", Middle(onButton, Color.White.WithAlpha(0.5f)));
        Assert.Equal("2A4357FF", Middle(plus, Color.White));
    }

    [Fact]
    public void The_layers_of_a_place_make_up_the_whole()
    {
        var lake = Resources.Load<VectorPicture>("pictures/places/moraine")!;
        using var whole = Pixels(lake.Draw);
        using var layered = Pixels(canvas =>
        {
            foreach (var name in lake.LayerNames)
                lake.Layer(name)!.Draw(canvas);
        });

        Assert.True(whole.Bytes.AsSpan().SequenceEqual(layered.Bytes));
        Assert.Null(lake.Layer("moon"));
        Assert.Null(Resources.Load<VectorPicture>("pictures/places/moon"));
    }

    static string Middle(VectorPicture picture, Color tint)
    {
        using var pixels = Pixels(canvas => picture.Draw(canvas, new SKRect(0, 0, 64, 64), tint));
        var color = pixels.GetPixel(32, 32);
        return $"{color.Red:X2}{color.Green:X2}{color.Blue:X2}{color.Alpha:X2}";
    }

    static SKBitmap Pixels(Action<SKCanvas> draw)
    {
        var pixels = new SKBitmap(new SKImageInfo(375, 667, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        using var canvas = new SKCanvas(pixels);
        draw(canvas);
        return pixels;
    }
}
