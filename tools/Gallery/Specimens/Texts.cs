/*
 * Lays out samples of text rendering from top to bottom: a row for each script, a wrapped text
 * with tags, two lines with moved letters, and two lines with a backdrop or shadow. Build creates
 * the labels and attaches the nested components, which fetch the Label on their own object.
 * LinkReader replaces the text, while Flight and Arch leave the text alone and set a pose for each
 * character in its layout.
 */
using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Velk.Gallery.Specimens;

/// <summary>Every script the game speaks, long texts, links, and letters that leave their places.</summary>
sealed class Texts : Specimen
{
    // Texts from right to left arrive ordered and shaped.
    static readonly (string Name, string Text)[] Scripts =
    [
        ("Latin", "Größe, señal, žluťoučký, İstanbul"),
        ("Greek", "Καλημέρα κόσμε"),
        ("Cyrillic", "Добрый день, мир"),
        ("Hebrew", "\u05DD\u05DC\u05D5\u05E2 \u05DD\u05D5\u05DC\u05E9"),
        ("Arabic", "\uFEE2\uFEDF\uFE8E\uFECC\uFEDF\uFE8E\uFE91 \uFE8E\uFE92\uFEA3\uFEAE\uFEE3"),
        ("Japanese", "こんにちは、世界"),
        ("Amounts", "1\u202F250\u202F000 € £ ¥ ₽ ₺"),
    ];

    public override Vector2 Size => new(400, 700);

    public override void Build(Ui ui)
    {
        ui.Form(Palette.Paper, 0, 0).Transform.Fill();
        ui.Parent.Transform.Turns = true;
        ui.Parent.Transform.Turns = true;
        for (var i = 0; i < Scripts.Length; i++)
        {
            // Rows go down in steps of 28: the first is at 320 and the seventh at 152, above the
            // well that is placed at 55.
            var y = 320 - i * 28;
            ui.Text(Scripts[i].Name, Lettering.Note with { Color = Palette.SoftInk, Align = TextAlign.Left }).At(-180, y);
            ui.Text(Scripts[i].Text, Lettering.Label with { Size = 17, Align = TextAlign.Left }).At(-115, y);
        }

        ui.Well(370, 130).At(0, 55);
        var words = ui.Text(
            "A long text <b>wraps</b> where its box ends, <i>leans</i>, grows <size=130%>larger</size>, takes " +
            "<color=#E25A33>another ink</color> and leads to <link=help><color=#2C8F8C>another page</color></link> when it is pressed.",
            Lettering.Body, 340, 120).At(0, 55);
        words.Add<LinkReader>();

        ui.Text("Letters fly in", Lettering.LevelNumber with { Size = 30 }).At(0, -70).Add<Flight>();
        ui.Text("bend along an arch", Lettering.LevelNumber with { Size = 26, Color = Hue.Lagoon.Face }).At(0, -135).Add<Arch>();
        var orange = Color.Hex("ff9919");
        ui.Capsule(orange, 52).Span(new(-130, -245), new(130, -245));
        ui.Text("and stand on capsules", Lettering.OnCapsule(22)).At(0, -245);
        ui.Text("or above a soft shadow", Lettering.Label with { Size = 20, Shadow = new Shadow(Palette.Shade, new(0, -3), 2) }).At(0, -305);
    }

    sealed class LinkReader : Component, IPointerClick
    {
        public void OnPointerClick(PointerEvent pointer)
        {
            var label = Get<Label>()!;
            // A press beside a link changes nothing. The new text holds no link tag, so after one
            // hit further presses find no link.
            if (label.LinkAt(pointer.World) is { } link)
                label.Text = $"You pressed the link \"{link.Id}\".";
        }
    }

    sealed class Flight : Component
    {
        const float Loop = 3;

        protected override void OnUpdate()
        {
            var layout = Get<Label>()!.Layout;
            // Wraps the clock to 0 up to 3 seconds, so the flight starts again by itself.
            var time = (float)Clock.Time % Loop;
            for (var i = 0; i < layout.Count; i++)
            {
                // Letter i waits i * Moves.LogoStep seconds and then flies for 0.4 seconds. The
                // clamp holds it at the start before that and in place afterwards.
                var share = Math.Clamp((time - i * Moves.LogoStep) / 0.4f, 0, 1);
                // The height falls from 60 to 0. OutBack overshoots 1 before it settles, so a
                // letter dips briefly below its line.
                var height = 60 * (1 - Eases.OutBack(share));
                // The turn is in degrees and shrinks with the height, from 30 to 0; the last value
                // reaches 1 after a third of the flight.
                layout.SetPose(i, new CharacterPose(new Vector2(0, height), height / 2, Math.Min(1, share * 3)));
            }
        }
    }

    sealed class Arch : Component
    {
        const float Radius = 150;

        /// <summary>
        /// The arch stands still, so the poses are set once and not on each update.
        /// </summary>
        protected override void OnStarted()
        {
            var layout = Get<Label>()!.Layout;
            for (var i = 0; i < layout.Count; i++)
            {
                var x = layout[i].Center.X;
                // Arc length is radius times angle, so this keeps the letters' spacing along the
                // curve. For x = 75 the angle is 0.5, and the place is about (71.9, -18.4).
                var angle = x / Radius;
                var place = new Vector2(MathF.Sin(angle), MathF.Cos(angle) - 1) * Radius;
                // A pose is an offset from the letter's own position, hence the subtraction of x:
                // 71.9 - 75 moves it by -3.1. The turn of about -28.6 degrees follows the slope.
                layout.SetPose(i, new CharacterPose(place - new Vector2(x, 0), -angle * 180 / MathF.PI, 1));
            }
        }
    }
}
