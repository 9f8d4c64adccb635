using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Curves;

namespace Velk.Gallery;

/// <summary>Finds texts that are cut, too small to read, beyond the stage or on top of each other. It happens first in other languages.</summary>
static class CrampedTexts
{
    /// <summary>In units of the stage. What is next to nothing is about to grow, or is there for the keyboard only.</summary>
    const float Readable = 9;

    /// <summary>What begins or ends right at an edge is not cut by it.</summary>
    const float Slack = 0.5f;

    /// <summary>Describes what is wrong with the texts that can be seen now.</summary>
    public static IEnumerable<string> Find()
    {
        var seen = new List<(SceneObject? Parent, string Text, Rect Ink)>();
        // Letters on a curve have no box to fill.
        foreach (var label in Scenes.Active.Roots.SelectMany(static root => root.AllInChildren<Label>()).Where(static label => label.IsActive && label.Get<CurvedText>() == null))
        {
            if (Ink(label) is not { } ink)
                continue;
            var (text, room, lines) = (label.Text, label.Transform.Size, label.Layout.Lines);
            var needed = new Vector2(lines.Max(static line => line.Width), lines.Sum(static line => line.Size));
            if (room.X > 0 && needed.X > room.X + 1 || room.Y > 0 && needed.Y > room.Y + 1)
                yield return $"\"{text}\" needs {needed.X:0} x {needed.Y:0} and has {room.X:0} x {room.Y:0}.";

            var stage = label.Object.GetInParents<Canvas>()!.Transform;
            var size = label.Layout.Size * Scale(label.Transform) / Scale(stage);
            if (size is > 1 and < Readable)
                yield return $"\"{text}\" is only {size:0.0} high.";
            if (new[] { stage.Rect.Left, stage.Rect.Right }.Select(edge => stage.ToWorld(new(edge, 0)).X).Any(edge => ink.Left + Slack < edge && edge < ink.Right - Slack))
                yield return $"\"{text}\" is cut by the edge of the stage.";

            foreach (var other in seen.Where(other => other.Parent == label.Object.Parent && other.Ink.Overlaps(ink)))
                yield return $"\"{text}\" lies on \"{other.Text}\".";
            seen.Add((label.Object.Parent, text, ink));
        }
    }

    static float Scale(Transform transform) => Vector2.TransformNormal(Vector2.UnitX, transform.ToWorldMatrix).Length();

    /// <summary>Where the letters are in the world; nothing if none can be seen.</summary>
    static Rect? Ink(Label label)
    {
        const float trim = 0.25f;

        Rect? ink = null;
        for (var i = 0; i < label.Layout.Count && label.Color.A > 0; i++)
        {
            var letter = label.Layout[i];
            if (!letter.IsVisible)
                continue;
            var corner = label.Transform.ToWorld(new(letter.Left, letter.Bottom + trim * letter.Size));
            var opposite = label.Transform.ToWorld(new(letter.Right, letter.Top - trim * letter.Size));
            var box = new Rect(Vector2.Min(corner, opposite), Vector2.Abs(opposite - corner));
            ink = ink?.Union(box) ?? box;
        }
        return ink;
    }
}
