using System;
using System.Numerics;
using Tervin.Engine;

namespace Tervin.Trellan.Curves;

/// <summary>Bends the label on its object onto an arch: as wide as the label's rectangle, and as much higher in the middle as that is high.</summary>
public sealed class CurvedText : Component
{
    Label _label = null!;
    bool _isStale = true;

    protected override void OnCreated()
    {
        _label = Get<Label>()!;
        _label.Changed += () => _isStale = true;
    }

    protected override void OnLateUpdate()
    {
        if (!_isStale)
            return;
        _isStale = false;
        var box = Transform.Rect;
        var text = _label.Layout;
        for (var i = 0; i < text.Count; i++)
        {
            var share = ((text[i].Left + text[i].Right) / 2 - box.Left) / box.Width;
            // A parabola, from half the height below the line of the text to half above it, and its slope.
            var height = box.Height * (4 * share * (1 - share) - 0.5f);
            var angle = MathF.Atan2(box.Height * (4 - 8 * share), box.Width) * 180 / MathF.PI;
            text.SetPose(i, new CharacterPose(new Vector2(0, height), angle, 1));
        }
    }
}
