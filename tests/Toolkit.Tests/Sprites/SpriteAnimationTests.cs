/*
 * Checks the order in which animation parts give out their pictures and how an animator plays
 * several parts in a row. The first test pulls pictures from one part by hand; the second lets a
 * headless program's clock drive the animator and watches the Picture beside it. Both use four
 * numbered frames that draw nothing.
 */
using System.Numerics;
using SkiaSharp;
using Tervin.Engine;
using Tervin.Trellan.Look;
using Xunit;

namespace Velk.Tests.Toolkit.Sprites;

using Direction = UISpriteAnimationPart.Direction;

public sealed class SpriteAnimationTests
{
    static readonly Frame[] Frames = [new(0), new(1), new(2), new(3)];

    [Theory]
    [InlineData(Direction.Forward, "12301230")]
    [InlineData(Direction.Backwards, "21032103")]
    [InlineData(Direction.ForwardPingPong, "12332100")]
    [InlineData(Direction.BackwardsPingPong, "21001233")]
    public void A_part_runs_its_pictures_from_its_anchor(Direction way, string expected)
    {
        var part = new UISpriteAnimationPart(Frames) { Way = way, AnchorFrame = 1, RunCount = 2 };
        var shown = "";
        // Null ends the loop. Two runs of four pictures make eight: ForwardPingPong goes from 1 up
        // to 3, shows 3 again as it turns, goes down to 0 and shows 0 again.
        while (part.GetNextFrame() is Frame frame)
            shown += frame.Number;
        Assert.Equal(expected, shown);
    }

    [Fact]
    public void A_flip_book_plays_its_parts_and_tells_its_end_once()
    {
        using var program = new HeadlessProgram();
        var picture = new SceneObject("Picture").Add<Picture>();
        var book = picture.Object.Add<UISpriteAnimator>();
        book.Parts = [new(Frames) { Size = new Vector2(10) }, new(Frames) { Way = Direction.Backwards, Size = new Vector2(20) }];
        var ends = 0;

        // Play returns the length in seconds: two parts of four pictures at 30 a second.
        Assert.Equal(8 / 30f, book.Play(() => ends++));
        program.Host.Run(0.1);
        // A tenth of a second is three steps of 1/30, which lead from picture 0 to picture 3,
        // still in the first part.
        Assert.Equal((Frames[3], new Vector2(10)), (picture.Source, picture.Transform.Size));
        book.Pause();
        // A whole second would be enough to finish the book, so an unchanged picture shows that
        // the pause holds.
        program.Host.Run(1);
        Assert.Equal((Frames[3], 0), (picture.Source, ends));
        book.Resume();
        program.Host.Run(1);
        Assert.Equal((Frames[0], new Vector2(20), 1), (picture.Source, picture.Transform.Size, ends));
    }

    sealed record Frame(int Number) : IPictureSource
    {
        public Vector2 Size => Vector2.One;

        public void Draw(SKCanvas canvas, SKRect box, Color tint)
        {
        }
    }
}
