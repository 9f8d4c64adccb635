using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Tervin.Engine;

namespace Tervin.Quassel.Tools;

/// <summary>Follows the finger on the bare game until it has drawn the code, and then a cross.</summary>
static class AdminGesture
{
    /// <summary>Places at which the finger goes down and comes up, in turns. The window's lower left corner is 0, its upper right one 1.</summary>
    static readonly Dictionary<char, Predicate<Vector2>[]> Strokes = new()
    {
        ['-'] = [IsLeft, IsRight],
        ['='] = [At(IsUpper, IsLeft), At(IsUpper, IsRight), At(IsLower, IsLeft), At(IsLower, IsRight)],
        ['x'] = [At(IsUpper, IsLeft), At(IsLower, IsRight), At(IsUpper, IsRight), At(IsLower, IsLeft)],
        ['!'] = [IsUpper, IsLower, IsLower, IsLower],
    };

    static readonly Predicate<Vector2>[] Plus = [IsUpper, IsLower, IsLeft, IsRight];

    static Predicate<Vector2>[] Cross => Strokes['x'];

    public static IEnumerator Follow(string code, Action codeDrawn, Action crossDrawn)
    {
        Predicate<Vector2>[] steps = [.. code.SelectMany(StepsOf), .. Cross];
        for (var done = 0; done < steps.Length;)
        {
            yield return null;
            // A quick tap goes down and up within one frame.
            for (var i = 0; i < Input.Events.Count && done < steps.Length; i++)
            {
                var input = Input.Events[i];
                if (input.Button != PointerButton.Left || input.Kind != (done % 2 == 0 ? InputKind.PointerDown : InputKind.PointerUp))
                    continue;
                // The window may have another size by now.
                done = steps[done](input.Position / (Vector2)Screen.Pixels) ? done + 1 : 0;
                if (done == steps.Length - Cross.Length)
                    codeDrawn();
            }
        }
        crossDrawn();
    }

    static Predicate<Vector2>[] StepsOf(char character)
    {
        if (!char.IsAsciiDigit(character))
            return Strokes.GetValueOrDefault(character, Plus);
        // The window is a keypad with 1 in its upper left corner.
        bool IsOnKey(Vector2 point) => '7' + (int)(3 * point.X) - 3 * (int)(3 * point.Y) == character;
        return [IsOnKey, IsOnKey];
    }

    static Predicate<Vector2> At(Predicate<Vector2> row, Predicate<Vector2> column) => point => row(point) && column(point);

    static bool IsLeft(Vector2 point) => point.X < 0.5f;

    static bool IsRight(Vector2 point) => point.X > 0.5f;

    static bool IsUpper(Vector2 point) => point.Y > 0.5f;

    static bool IsLower(Vector2 point) => point.Y < 0.5f;
}
