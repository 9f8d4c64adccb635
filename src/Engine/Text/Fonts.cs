using System;
using System.Collections.Generic;
using System.Text;
using SkiaSharp;

namespace Tervin.Engine;

/// <summary>Finds the font for every character. A file is only opened when a character needs it.</summary>
public static class Fonts
{
    const int NarrowSpace = 0x202F;

    static readonly FontFile[] Interface =
    [
        new("Nunito_600SemiBold", IsKerned: true),
        new("Nunito_700Bold", IsKerned: true),
        new("Nunito_800ExtraBold", IsKerned: true),
        new("Nunito_900Black", IsKerned: true),
    ];

    static readonly FontFile Hebrew = new("VarelaRound_400Regular", 1.04f);
    static readonly FontFile Arabic = new("NotoKufiArabic_700Bold", 0.85f, IsTracked: false);
    static readonly FontFile Others = new("MPLUSRounded1c_800ExtraBold");

    static readonly Dictionary<FontFile, Font> Opened = [];
    static readonly Dictionary<int, Glyph> Known = [];

    /// <summary>Whether one of the fonts has the character.</summary>
    public static bool CanDraw(int character) => Find(character, 800) is { Id: > 0, IsVisible: true };

    /// <summary>How a character is drawn at a weight from 600 to 900.</summary>
    internal static Glyph Find(int character, int weight)
    {
        var step = Math.Clamp((weight - 550) / 100, 0, Interface.Length - 1);
        var key = character * Interface.Length + step;
        if (Known.TryGetValue(key, out var glyph))
            return glyph;

        glyph = Search(character, Interface[step]);
        // Without its files (a test, a broken installation) a text stays without letters, but only until they are there.
        if (glyph.Font != null)
            Known[key] = glyph;
        return glyph;
    }

    static Glyph Search(int character, FontFile face)
    {
        if (IsSilent(character))
            return new Glyph(Open(face), 0, 0);

        FontFile[] order = character switch
        {
            >= 0x590 and <= 0x5FF or >= 0xFB1D and <= 0xFB4F => [Hebrew, face, Others],
            >= 0x600 and <= 0x6FF or >= 0x750 and <= 0x77F or >= 0xFB50 and <= 0xFDFF or >= 0xFE70 and <= 0xFEFE => [Arabic, face, Others],
            // The narrow space stands in every large amount: as a plain gap it opens no further font.
            NarrowSpace => [],
            _ => [face, Others, Hebrew, Arabic],
        };
        var isVisible = !Rune.IsValid(character) || !Rune.IsWhiteSpace(new Rune(character));
        foreach (var file in order)
        {
            if (Open(file) is { } font && font.Find(character) is > 0 and var id)
                return new Glyph(font, id, font.Advance(id), isVisible) { IsTall = character > '~' && file != Hebrew };
        }
        if (!isVisible || Open(face) is not { } own)
            return new Glyph(Open(face), 0, isVisible ? 0.5f : 0.2f);
        // The sign for a missing letter says more than a hole.
        return new Glyph(own, 0, own.Advance(0), IsVisible: true);
    }

    // Line ends, direction marks, joiners and variation selectors.
    static bool IsSilent(int character) => character is < ' ' and not '\t' or >= 0x7F and < 0xA0 or 0xAD or >= 0x200B and <= 0x200F
        or >= 0x2028 and <= 0x202E or >= 0x2060 and <= 0x2069 or >= 0xFE00 and <= 0xFE0F or 0xFEFF;

    static Font? Open(FontFile file)
    {
        if (Opened.TryGetValue(file, out var font))
            return font;
        var path = $"fonts/{file.Name}.ttf";
        if (Resources.Bytes(path) is not { } bytes)
            return null;

        using var data = SKData.CreateCopy(bytes);
        Resources.Unload<byte[]>(path);
        if (SKTypeface.FromData(data) is not { } typeface)
            return null;
        return Opened[file] = new Font(typeface, file.Scale, file.IsTracked, file.IsKerned);
    }

    sealed record FontFile(string Name, float Scale = 1, bool IsTracked = true, bool IsKerned = false);
}
