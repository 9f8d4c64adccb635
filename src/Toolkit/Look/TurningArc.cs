using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>Something is on its way: an arc that turns for as long as it is shown.</summary>
public sealed class TurningArc : Component
{
    const double Turn = 1.1;

    internal static TurningArc Add(Ui ui, float size, Color color)
    {
        var line = ui.Form(Color.Clear, size, size, size / 2);
        line.Object.Name = "Waiting";
        line.Stroke = new Stroke(color, 0.14f * size);
        line.FillDirection = FillDirection.Clockwise;
        line.FillAmount = 0.7f;
        return line.Add<TurningArc>();
    }

    protected override void OnEnabled() =>
        Transform.TurnBy(-360, Turn).With(Eases.Linear).Repeat(-1).InRealTime().TiedTo(Object, WhenDisabled.Kill);
}
