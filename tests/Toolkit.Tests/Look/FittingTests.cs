/*
 * Checks the two scales that fit a content to an area, and a card that makes room for an optional
 * block.
 */
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Look;
using Xunit;

namespace Velk.Tests.Toolkit.Look;

public sealed class FittingTests
{
    /// <summary>
    /// A square of 200 is 2 times as wide and 4 times as high as the content, so covering takes the
    /// larger factor and fitting the smaller. A width of 0 allows no division and gives 1.
    /// </summary>
    [Theory]
    [InlineData(100, 50, 4, 2)]
    [InlineData(0, 50, 1, 1)]
    public void A_content_grows_until_it_covers_an_area_or_fits_into_it(float width, float height, float cover, float contain)
    {
        var (content, area) = (new Vector2(width, height), new Vector2(200));
        Assert.Equal((cover, contain), (CoverScaleUtility.CoverScale(content, area), CoverScaleUtility.ContainScale(content, area)));
    }

    [Fact]
    public void A_card_is_higher_for_as_long_as_its_optional_block_is_shown()
    {
        using var program = new HeadlessProgram();
        var card = new Template<Shape>("Card", static (card, ui) =>
        {
            card.Transform.Size = new Vector2(100, 200);
            var block = ui.Add<PopupAdditionResizer>("Block");
            block.Transform.Size = new Vector2(100, 40);
            block.MainHolder = card.Transform;
        }).Instantiate();
        var addition = card.Object.Children[0];
        program.Host.Frames();
        Assert.Equal(240, card.Transform.Size.Y);

        // The block changes its height just before it is hidden. The card must still return to
        // 200, whereas taking the new 60 from 240 would leave 180.
        addition.Transform.Size = new Vector2(100, 60);
        addition.Active = false;
        Assert.Equal(200, card.Transform.Size.Y);
        addition.Active = true;
        Assert.Equal(260, card.Transform.Size.Y);
    }
}
