using System;
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;

namespace Tervin.Trellan.Texts;

/// <summary>Draws what players write in the direction of its own letters, whatever language the game speaks.</summary>
public static class OwnScript
{
    public static void SetInOwnScript(this Label label, string text) =>
        label.Text = string.Concat(label.DrawInOwnScript(text).Select(static drawn => drawn.Letter));

    /// <summary>Turns a label towards a text and tells what it is to draw.</summary>
    internal static DrawnLetter[] DrawInOwnScript(this Label label, string text)
    {
        var script = ScriptOf(text);
        label.ApplyRtlState(Localization.GetLanguage());
        label.Style = label.Style with { IsRightToLeft = script.IsRtl() };
        return script.IsRtl() ? FromTheRight(script == Language.Arabic ? ArabicShaper.Shape(text, keepTashkeel: true) : text)
            : [.. text.Select(static (letter, place) => new DrawnLetter(letter, place, RunsLeft: false))];
    }

    static DrawnLetter[] FromTheRight(string shaped)
    {
        var letters = new DrawnLetter[shaped.Length];
        var place = 0;
        for (var i = 0; i < letters.Length; i++)
        {
            letters[i] = new DrawnLetter(shaped[i], place, RunsLeft: true);
            place += ArabicShaper.IsLamAlef(shaped[i]) ? 2 : 1;
        }
        foreach (var (start, length) in BidiCompensator.LtrRunsOf(shaped))
        {
            var run = letters.AsSpan(start, length);
            run.Reverse();
            foreach (ref var letter in run)
                letter = letter with { RunsLeft = false };
        }
        return letters;
    }

    /// <summary>A language that is written in the same direction.</summary>
    static Language ScriptOf(string text) =>
        text.Any(static letter => letter is >= '\u0600' and <= '\u08FF') ? Language.Arabic
        : text.Any(static letter => letter is >= '\u0590' and < '\u0600') ? Language.Hebrew
        : Language.English;
}
