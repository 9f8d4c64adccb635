/*
 * Shows an arched title and two animations that restart themselves. In ShowTrail a dashed line is
 * revealed while a boat flies along the same curve. In ShowBar a staged bar fills to one amount
 * after another. Both loops work by a local function that starts a tween and calls itself again
 * one second after it completes.
 */
using System.Collections.Generic;
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Bars;
using Tervin.Trellan.Curves;
using Tervin.Trellan.Look;

namespace Velk.Gallery.Specimens;

/// <summary>A title on an arch, a trail that draws itself, a flight on a curve, and a bar with gifts that fills.</summary>
sealed class Curves : Specimen
{
    static readonly Vector2[] Bow = [new(0.3f, 0.25f), new(0.7f, -0.2f)];
    static readonly int[] Stages = [10, 30, 60, 120];
    static readonly bool[] Claimed = [true, false, false, false];

    public override double Seconds => 1.4;

    public override void Build(Ui ui)
    {
        ui.Form(Palette.Card, 0, 0).Transform.Fill();
        var title = ui.Text("Greetings from far away", Lettering.PlateTitle with { Color = Palette.Ink, Size = 26 }, 0, 0).At(0, 230);
        title.Transform.SizeDelta = new Vector2(300, 34);
        title.Object.Add<CurvedText>();

        ShowTrail(ui);
        ShowBar(ui);
    }

    static void ShowTrail(Ui ui)
    {
        var from = ui.Icon(Icons.Compass, 40).At(-120, 40);
        var to = ui.Icon(Icons.Star, 40).At(120, 110);
        var trail = ui.Build<DashedCurveLine>("Trail", (line, _) =>
        {
            line.Transform.Fill();
            line.Color = Hue.Lagoon.Face;
            (line.LineWidth, line.DashLength, line.GapLength) = (5, 14, 9);
            // The boat flies by this same behaviour, so changing Bow bends the line and the flight
            // together.
            line.Add<CurvePathBehaviour>().ControlPoints = Bow;
        });
        var boat = ui.Icon(Icons.Boat, 44);
        Sail();

        void Sail()
        {
            trail.PlayReveal(from.Transform, to.Transform, 2, ease: Eases.InOutSine);
            // Same ends, two seconds and easing as the reveal, which keeps the boat at the tip of
            // the growing line. Change these in both calls or the two drift apart.
            var flight = trail.Get<CurvePathBehaviour>()!.MoveAlong(boat.Transform,
                from.Transform.ToWorld(Vector2.Zero), to.Transform.ToWorld(Vector2.Zero), 2, ease: Eases.InOutSine);
            // The pause is tied to the boat, whose flight the next round needs.
            flight!.OnComplete(() => Tweens.Call(1, Sail).TiedTo(boat.Object));
        }
    }

    static void ShowBar(Ui ui)
    {
        var bar = ui.StagedBar(290, Icons.Sun).At(0, -150);
        bar.Setup(Stages);
        // Fill takes a step from the front and puts it back at the end, so the queue never runs
        // empty. The last step, 130, goes beyond the last stage, 120.
        var steps = new Queue<int>([4, 27, 48, 70, 130]);
        Fill(0);

        void Fill(int from)
        {
            var to = steps.Dequeue();
            steps.Enqueue(to);
            // After 130 comes 4 again; as that is less, the bar starts from 0 instead of running
            // backwards.
            bar.AnimateFill(to < from ? 0 : from, to, Stages, Claimed, 0.8f).OnComplete(() => Tweens.Call(1, () => Fill(to)).TiedTo(bar.Object));
        }
    }
}
