/*
 * Checks PictureStep from an SVG drawing to the picture file that the game reads. Svg wraps a
 * fragment in a square of 8 by 8 units, and Build either names one fault or writes a .picture
 * file. The tests read that file back with VectorPicture and look at a pixel, its size or its
 * data, so writer and reader are tested together.
 */
using System.IO;
using System.Numerics;
using SkiaSharp;
using Tervin.Engine;
using Velk.Content.Pictures;
using Xunit;

namespace Velk.Tests.Content;

public sealed class PictureStepTests
{
    [Theory]
    [InlineData("<rect", "(3,1): Name cannot begin with the '<' character")]
    [InlineData("<text>Hello</text>", "(2,2): <text> cannot be drawn like this; turn it into a path.")]
    [InlineData("<rect width='10px' height='4'/>", "(2,7): \"10px\" is no plain number.")]
    [InlineData("<path d='M0 0 L1'/>", "(2,7): the path cannot be read.")]
    [InlineData("<rect fill='brown'/>", "(2,7): \"brown\" is no colour; write #RRGGBB.")]
    [InlineData("<rect fill='url(#sky)'/>", "(2,7): there is no gradient \"sky\".")]
    [InlineData("<g filter='url(#blur)'/>", "(2,4): \"filter\" is not drawn; save the drawing as plain SVG with presentation attributes.")]
    public void What_cannot_be_drawn_is_named_at_its_place(string drawing, string fault)
    {
        using var content = new TemporaryContent().With("pictures/a.svg", Svg(drawing));

        // Contains leaves room for the file name in front and for more words from the XML parser
        // behind; Single still demands exactly one fault.
        Assert.Contains(fault, Assert.Single(content.Build(new PictureStep())));
    }

    /// <summary>
    /// The groups with opacity must fade as a whole: .4 of 255 is 102, or 66 in hex. Fading each
    /// rectangle by itself would give 1 - .6 * .6 = .64, or A3. The turned line is scaled to 8 by 8
    /// first and then still covers the square. Of two gradient stops at the same offset, the later
    /// one colours what follows.
    /// </summary>
    [Theory]
    [InlineData("<rect width='8' height='8' fill='#FF0000'/>", "FF0000FF")]
    [InlineData("<g fill='#FF0000' transform='translate(8 0) scale(-1 1)'><rect width='8' height='8'/></g>", "FF0000FF")]
    [InlineData("<path d='M0 4H8' stroke='#00FF00' stroke-width='8'/>", "00FF00FF")]
    [InlineData("<g transform='rotate(90 4 4) scale(2)'><path d='M0 2H4' stroke='#00FF00' stroke-width='4'/></g>", "00FF00FF")]
    [InlineData("<g opacity='.4'><rect width='8' height='8' fill='#0000FF'/><rect width='8' height='8' fill='#0000FF'/></g>", "0000FF66")]
    [InlineData("<g opacity='.4'><rect width='8' height='8' fill='#FF0000'/><rect width='8' height='8' fill='#0000FF'/></g>", "0000FF66")]
    [InlineData("<clipPath id='c'><rect width='2' height='2'/></clipPath><g clip-path='url(#c)'><rect width='8' height='8'/></g>", "00000000")]
    [InlineData("<defs><linearGradient id='g'><stop offset='0' stop-color='#FF0000'/><stop offset='0' stop-color='#00FF00'/></linearGradient></defs><rect width='8' height='8' fill='url(#g)'/>", "00FF00FF")]
    public void The_middle_of_a_drawing_has_the_colour_that_was_drawn(string drawing, string color)
    {
        using var content = new TemporaryContent().With("pictures/a.svg", Svg(drawing));
        Assert.Empty(content.Build(new PictureStep()));

        var picture = VectorPicture.Read(File.ReadAllBytes(Path.Combine(content.Built, "pictures", "a.picture")));
        // The bitmap has the size of the viewBox, so one unit is one pixel and no scaling is
        // needed before drawing.
        using var pixels = new SKBitmap(new SKImageInfo(8, 8, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        using var canvas = new SKCanvas(pixels);
        picture.Draw(canvas);

        var middle = pixels.GetPixel(4, 4);
        Assert.Equal(color, $"{middle.Red:X2}{middle.Green:X2}{middle.Blue:X2}{middle.Alpha:X2}");
    }

    [Fact]
    public void A_place_brings_its_numbers_and_smaller_pictures_of_what_its_views_show()
    {
        // The postcard view begins at x 4, so the red half lies outside it. The green rectangle
        // runs from 4 to 94, far over the edge, to show that shapes are cut.
        const string place = "<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 8 8' data-rise='5.5'><view id='postcard' viewBox='4 2 4 2'/><view id='poster' viewBox='2 2 4 4'/>"
            + "<rect width='4' height='8' fill='#FF0000'/><rect x='4' width='90' height='8' fill='#00FF00'/></svg>";
        using var content = new TemporaryContent().With("pictures/places/bay.svg", place);
        Assert.Empty(content.Build(new PictureStep()));

        Assert.Equal(5.5f, Read("places").Data["rise"]);
        var card = Read("postcards");
        // The view is moved to the origin: green becomes 0 to 90 and is cut to 0 to 4, with a
        // height of 2. Uncut shapes would give larger bounds.
        Assert.Equal((new Vector2(4, 2), SKRect.Create(4, 2)), (card.Size, card.Bounds));
        Assert.Equal(new Vector2(4, 4), Read("posters").Size);

        VectorPicture Read(string folder) => VectorPicture.Read(File.ReadAllBytes(Path.Combine(content.Built, "pictures", folder, "bay.picture")));
    }

    static string Svg(string drawing) => $"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 8 8'>\n{drawing}\n</svg>";
}
