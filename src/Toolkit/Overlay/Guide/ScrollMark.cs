using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Tervin.Trellan.Overlay;

/// <summary>Shows beside a text how much of it lies above and below. What fits whole has none.</summary>
sealed class ScrollMark : Component
{
    const float Width = 4;

    ScrollView _view = null!;
    Shape _mark = null!;

    /// <param name="ui">Where the text lies.</param>
    /// <param name="view">The text.</param>
    /// <param name="margin">The room between the mark and the ends of the text.</param>
    public static void Add(Ui ui, ScrollView view, float margin)
    {
        var rail = ui.Add<ScrollMark>();
        rail._view = view;
        rail.Transform.Fill();
        rail.Transform.OffsetMin = view.Transform.OffsetMin + new Vector2(0, margin);
        rail.Transform.OffsetMax = view.Transform.OffsetMax - new Vector2(0, margin);
        rail._mark = ui.In(rail).Form(Palette.Track, Width, 0, Width / 2);
        rail._mark.IsHittable = false;
    }

    protected override void OnLateUpdate()
    {
        var hidden = _view.Limit.Y;
        _mark.Object.Active = hidden > 0;
        if (hidden <= 0)
            return;
        var room = Transform.Size.Y;
        var length = room * _view.Transform.Size.Y / (_view.Transform.Size.Y + hidden);
        _mark.Transform.SizeDelta = new(Width, length);
        _mark.At(Corner.TopRight, -11, -length / 2 - (room - length) * _view.NormalizedPosition.Y);
    }
}
