using System;
using System.Linq;
using System.Numerics;
using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>Shows which control the keyboard speaks to: a line in two inks along the inside of its edge, seen on any colour.</summary>
public sealed class ChosenMark : Component
{
    SceneObject? _control;
    SceneObject? _mark;

    /// <summary>Watches over all scenes.</summary>
    public static void Init()
    {
        var watch = new SceneObject(nameof(ChosenMark));
        watch.Persist();
        watch.Add<ChosenMark>();
    }

    protected override void OnLateUpdate()
    {
        var control = Selection.IsByKey ? Selection.Current : null;
        if (control == _control)
            return;
        _control = control;
        if (_mark.Exists())
            _mark.Destroy();
        _mark = control.Exists() ? Mark(control) : null;
    }

    static SceneObject Mark(SceneObject control)
    {
        // It goes along with the face of a button.
        var block = control.Get<Block>() ?? (control.Children is [var first, ..] ? first.Get<Block>() : null);
        var face = block?.Face.Object ?? control;
        var mark = new Ui(face).Inside("Chosen").Parent;
        mark.Add<LayoutItem>().IsIgnored = true;
        var radius = face.Get<Shape>()?.Radius ?? 0;
        // Words without a face fill their place: the line runs around them.
        mark.Transform.Fill(radius > 0 ? 0 : -6);
        radius = radius > 0 ? radius : 10;
        AddLine(mark, radius, new Stroke(Palette.Ink, 3, 1.5f));
        AddLine(mark, radius, new Stroke(Palette.Paper, 1.5f, 3.75f));
        // What hangs over the edge stays above the line.
        if (face.Children.FirstOrDefault(piece => HangsOver(face.Transform, piece.Transform)) is { } note)
            mark.SiblingIndex = note.SiblingIndex;
        return mark;
    }

    static bool HangsOver(Transform face, Transform piece)
    {
        // What is stuck on a corner stands in a mere point.
        if (piece.Size == Vector2.Zero)
            return piece.Object.Children.Any(child => HangsOver(face, child.Transform));
        var (top, foot) = (HeightOf(piece.Rect.Top), HeightOf(piece.Rect.Bottom));
        return MathF.Max(top, -foot) > face.Size.Y / 2 + 1;

        float HeightOf(float edge) => face.ToLocal(piece.ToWorld(piece.Rect.Center with { Y = edge })).Y - face.Rect.Center.Y;
    }

    static void AddLine(SceneObject mark, float radius, Stroke line)
    {
        var shape = new Ui(mark).Form(Color.Clear, 0, 0, radius);
        shape.Transform.Fill();
        shape.Stroke = line;
        shape.IsHittable = false;
    }
}
