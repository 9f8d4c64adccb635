/*
 * Builds the poster of the next place and hands its parts to NextVoyageView. The frame comes
 * first, then the clipped picture, the tissue that covers it, the layers for flashes and lanterns,
 * two labels and the sparks. The second label and the sparks start inactive, and the tissue starts
 * with Open at 0.
 */
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Velk.LevelEnd;

/// <summary>How the next place looks: a poster under tissue paper.</summary>
public static class NextVoyageTemplate
{
    /// <summary>
    /// Both the width of the paper around the picture and the radius of the picture's corners.
    /// </summary>
    const float Border = 8;

    static readonly Vector2 Size = new(172, 306);

    static readonly ParticleStyle Glitter = new()
    {
        Sprite = ParticleSprite.Spark,
        Most = 12,
        Life = new(1.2f, 2.4f),
        Speed = new(40, 180),
        Drag = 0.97f,
        Size = new(10, 26),
        Turn = 0,
        Gravity = new(0, -6),
        Colors = [Palette.Saffron, Color.Hex("FFF3DB"), Hue.Persimmon.Face, Hue.Lagoon.Light],
    };

    public static readonly Template<NextVoyageView> View = new("NextVoyage", static (view, ui) =>
    {
        view.Transform.SizeDelta = Size;
        var frame = ui.Paper(0, 0, depth: 5, blur: 8);
        // A negative inset lets the paper stand out by 8 on each side, 188 by 322 around a picture
        // of 172 by 306.
        frame.Transform.Fill(-Border);
        // A group of its own lets GrowOver fade the paper in its last 0.2 s while the picture
        // stays.
        view.Frame = frame.Add<Group>();

        var picture = ui.Inside("Picture");
        picture.Parent.Transform.Fill();
        view.Mask = picture.Parent.Add<Clip>();
        // GrowOver takes the radius from here down to 0, so the grown picture ends with square
        // corners.
        view.Mask.Radius = Border;
        view.LocationImage = Poster.Add(picture);

        view.Fill = ui.Build<Tissue>("Tissue", BuildTissue);
        // Tissue and labels have a group each, so that one can fade without the others.
        view.FillGroup = view.Fill.Add<Group>();
        view.FlashLayer = ui.Inside("Flashes").Parent.Transform;
        view.CenterTarget = ui.Inside("Target").Parent.Transform;

        view.Explore = PlaceLabel.Add(ui).At(Corner.Top, 0, 6);
        view.ExploreGroup = view.Explore.Add<Group>();
        view.NewLocation = PlaceLabel.Add(ui, Icons.Xp).At(Corner.Bottom, 0, -2);
        view.NewLocationGroup = view.NewLocation.Add<Group>();
        view.NewLocation.Object.Active = false;
        view.CompletedParticle = AddSparks(ui);
    });

    static void BuildTissue(Tissue tissue, Ui ui)
    {
        tissue.Transform.Fill();
        // The size of 0 does not count, for Fill stretches the sheet over the whole tissue.
        var sheet = ui.Form(Palette.Paper.WithAlpha(0.68f), 0, 0);
        tissue.Sheet = sheet.Transform.Fill();
        // At 180 the roll is 8 wider than the picture, yet narrower than the paper's 188. Its line
        // is 166 long.
        var roll = ui.Paper(Size.X + 8, 11, 5.5f, 3);
        ui.In(roll).Form(Palette.Sand, Size.X - 6, 1.5f, 0.75f);
        tissue.Roll = roll.Transform;
        tissue.Open = 0;
    }

    /// <summary>Sparks that jump from the corners when they are shown.</summary>
    static SceneObject AddSparks(Ui ui)
    {
        var sparks = ui.Build<Sparks>("Sparks", static (sparks, ui) =>
        {
            sparks.Transform.Fill();
            // Switched off as a whole, so one switch on the returned object shows all four corners
            // together.
            sparks.Object.Active = false;
            foreach (var corner in (Corner[])[Corner.TopLeft, Corner.TopRight, Corner.BottomLeft, Corner.BottomRight])
            {
                var burst = ui.Add<Particles>().At(corner);
                burst.Transform.SizeDelta = new Vector2(20);
                // The corners share one style, so a change to Glitter reaches them all.
                burst.Style = Glitter;
            }
        });
        return sparks.Object;
    }
}
