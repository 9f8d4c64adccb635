/*
 * Turns two world points into a dashed mesh in three steps: the curve on the same object gives the
 * path, the path is kept in local coordinates, and DashedLineMesh cuts it into dashes up to the
 * current progress. Setters only store values and ask for a rebuild; Build does the work.
 * Endpoints must be set before anything is drawn, while progress may change on its own and reuses
 * the kept path.
 */
using System;
using System.Numerics;
using Tervin.Engine;

namespace Tervin.Trellan.Curves;

/// <summary>A dashed trail between two places, in the shape of the <see cref="CurvePathBehaviour"/> on the same object.</summary>
public sealed class DashedCurveLine : MeshGraphic
{
    (Vector2 A, Vector2 B)? _ends;
    /// <summary>
    /// Local points of the whole trail, whatever the progress; null makes the next Build compute
    /// them again.
    /// </summary>
    Vector2[]? _line;
    float _progress;
    bool _warnedNoEndpoints;

    public float LineWidth { get; set; } = 6;

    public float DashLength { get; set; } = 24;

    public float GapLength { get; set; } = 16;

    /// <summary>How much of the trail is seen, from its beginning.</summary>
    public float Progress
    {
        get => _progress;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (_progress == value)
                return;
            _progress = value;
            Rebuild();
        }
    }

    /// <summary>Two points of the world.</summary>
    public void SetEndpoints(Vector2 a, Vector2 b)
    {
        _ends = (a, b);
        _line = null;
        Rebuild();
    }

    /// <summary>
    /// Reads both positions once: if either object moves later, the trail stays until this is
    /// called again.
    /// </summary>
    public void SetEndpoints(Transform a, Transform b) => SetEndpoints(a.ToWorld(Vector2.Zero), b.ToWorld(Vector2.Zero));

    /// <summary>Shows the whole trail.</summary>
    public void Draw(Transform a, Transform b)
    {
        SetEndpoints(a, b);
        Progress = 1;
    }

    public void Clear() => Progress = 0;

    /// <summary>Lets the trail grow from its beginning.</summary>
    public Tween PlayReveal(float duration, float delay = 0, Ease? ease = null)
    {
        if (_ends == null && !_warnedNoEndpoints)
        {
            _warnedNoEndpoints = true;
            ConsoleLog.Warning("DashedCurveLine.PlayReveal: no endpoints set; call SetEndpoints or use an overload that takes a/b.");
        }
        // Hides the trail at once, so that nothing of it shows during the delay.
        Progress = 0;
        return Tweens.Number(0, 1, duration, share => Progress = share).With(ease ?? Eases.OutQuad).After(delay).TiedTo(Object);
    }

    public Tween PlayReveal(Transform a, Transform b, float duration, float delay = 0, Ease? ease = null)
    {
        SetEndpoints(a, b);
        return PlayReveal(duration, delay, ease);
    }

    protected override void Build(Mesh mesh)
    {
        if (_ends is not { } ends || Get<CurvePathBehaviour>() is not { } curve)
            return;
        _line ??= Array.ConvertAll(curve.GetPath(ends.A, ends.B), Transform.ToLocal);
        // With a path of 100, dashes of 24 and gaps of 16, progress 0.5 draws 0 to 24 and 40 to
        // 50.
        DashedLineMesh.Build(_line, LineWidth, DashLength, GapLength, _progress, mesh);
    }

    protected override void OnResized()
    {
        _line = null;
        base.OnResized();
    }
}
