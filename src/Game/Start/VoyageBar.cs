using System;
using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Velk.Start;

/// <summary>The wait as a journey: a compass travels at the tip of the bar and never quite stands still.</summary>
public sealed class VoyageBar : Component
{
    const float SwingAngle = 7;
    const double SwingTime = 2;
    const float Width = 194;

    public static readonly Template<ProgressBarView> Template = new(nameof(VoyageBar), static (bar, ui) =>
    {
        bar.Draw(Width, Hue.Saffron);
        var voyage = bar.Add<VoyageBar>();
        voyage._bar = bar;
        voyage._compass = ui.Icon(Icons.Compass, 44).Transform;
    });

    ProgressBarView _bar = null!;
    Transform _compass = null!;

    protected override void OnUpdate()
    {
        const float margin = 8;
        _compass.AnchoredPosition = new(margin + (Width - 2 * margin) * _bar.Value - Width / 2, 0);
        _compass.Angles = new(0, 0, SwingAngle * MathF.Sin((float)(Clock.Time / SwingTime) * MathF.Tau));
    }
}
