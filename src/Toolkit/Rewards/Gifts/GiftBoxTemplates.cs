/*
 * Builds the gift boxes from one layered drawing per colour. An opening box spreads the drawing's
 * layers over three canvases, which GiftBoxBase can later raise one by one, while a still shows
 * the drawing whole in a single picture. The colour name picks the drawing and names the template.
 */
using System.Numerics;
using Tervin.Engine;

namespace Tervin.Trellan.Rewards;

/// <summary>The gift boxes in their four colours, each as a box that opens and as a still picture.</summary>
public static class GiftBoxTemplates
{
    static readonly Vector2 Size = new(160, 170);

    public static readonly Template<GiftBox> Red = Box("red");
    public static readonly Template<GiftBox> Purple = Box("purple");
    public static readonly Template<GiftBox> Blue = Box("blue");
    public static readonly Template<GiftBox> DarkBlue = Box("dark-blue");

    public static readonly Template<Picture> RedStill = Still("red");
    public static readonly Template<Picture> PurpleStill = Still("purple");
    public static readonly Template<Picture> BlueStill = Still("blue");
    public static readonly Template<Picture> DarkBlueStill = Still("dark-blue");

    static Template<GiftBox> Box(string color) => new($"GiftBox-{color}", (box, ui) =>
    {
        var drawing = Drawing(color);
        box.Transform.SizeDelta = Size;
        box.Back = Layer("Back");
        ui.In(box.Back).Part(drawing, "back");
        // Stays without a picture of its own, since the contents go here.
        box.Middle = Layer("Middle");
        box.Front = Layer("Front");
        ui.In(box.Front).Part(drawing, "front");
        // A picture apart from the front, so that GiftBox can move, turn and fade it alone.
        box.Lid = ui.In(box.Front).Part(drawing, "lid");

        Canvas Layer(string name)
        {
            var canvas = ui.Add<Canvas>(name);
            // The layers have no order of their own until GiftBoxBase sets one.
            canvas.HasOwnOrder = false;
            canvas.Transform.Fill();
            return canvas;
        }
    });

    static Template<Picture> Still(string color) => new($"GiftBoxStill-{color}", (picture, _) =>
    {
        picture.Source = Drawing(color);
        picture.KeepsAspect = true;
        picture.Transform.SizeDelta = Size;
    });

    /// <summary>
    /// The layer's name serves twice, for the new object and for the lookup in the drawing, so it
    /// must match a layer there. Without a drawing the part is still made, only with no source.
    /// </summary>
    static Picture Part(this Ui ui, VectorPicture? drawing, string layer)
    {
        var part = ui.Add<Picture>(layer);
        part.Source = drawing?.Layer(layer);
        part.Transform.Fill();
        part.IsHittable = false;
        return part;
    }

    static VectorPicture? Drawing(string color) => Resources.Load<VectorPicture>($"pictures/rewards/gift-{color}");
}
