using System.Globalization;
using System.Runtime.CompilerServices;
using Tervin.Engine;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;

namespace Tervin.Trellan.Texts;

/// <summary>
/// Puts texts on labels, in the direction of the player's language: <c>label.SetLocalized("shop.title")</c>. Each takes
/// the text as it is read; one that has been shaped must not come here again.
/// </summary>
public static class LabelLocalizationExtensions
{
    /// <summary>How labels were aligned before any language turned them round.</summary>
    static readonly ConditionalWeakTable<Label, AlignmentCache> Alignments = [];

    public static void SetLocalized(this Label label, string key) => label.SetTextRtl(Localization.GetText(key));

    /// <summary>Fills the places {0}, {1} and so on of a text.</summary>
    public static void SetLocalizedFormat(this Label label, string key, params object[] args) =>
        label.SetTextRtl(string.Format(CultureInfo.CurrentCulture, Localization.GetText(key), args));

    public static void SetTextRtl(this Label label, string text) => label.SetTextRtl(text, Localization.GetLanguage());

    public static void SetTextRtl(this Label label, string text, Language language)
    {
        label.Text = Shape(text, language);
        label.ApplyRtlState(language);
    }

    /// <summary>A text as labels of the player's language draw it, for those who measure it.</summary>
    public static string Shape(string text) => Shape(text, Localization.GetLanguage());

    public static string Shape(string text, Language language) => language switch
    {
        Language.Arabic => BidiCompensator.ReverseLtrRuns(ArabicShaper.Shape(text, keepTashkeel: true)),
        Language.Hebrew => BidiCompensator.ReverseLtrRuns(text),
        _ => text,
    };

    /// <summary>Turns a label round for a language that is read from right to left, or back.</summary>
    public static void ApplyRtlState(this Label label, Language language)
    {
        if (!Alignments.TryGetValue(label, out var alignment))
            Alignments.Add(label, alignment = new AlignmentCache(label.Style.Align));
        var isRtl = language.IsRtl();
        var align = isRtl ? Mirror(alignment.Original) : alignment.Original;
        if (label.Style is var style && (style.IsRightToLeft != isRtl || style.Align != align))
            label.Style = style with { IsRightToLeft = isRtl, Align = align };
    }

    static TextAlign Mirror(TextAlign align) => align switch
    {
        TextAlign.Left => TextAlign.Right,
        TextAlign.Right => TextAlign.Left,
        _ => align,
    };

    sealed record AlignmentCache(TextAlign Original);
}
