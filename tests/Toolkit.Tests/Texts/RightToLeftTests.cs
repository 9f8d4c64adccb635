/*
 * Checks what is done to text before a label can show it from right to left. ArabicShaper replaces
 * letters by the forms that join, and LabelLocalizationExtensions.Shape reverses numbers and Latin
 * words inside the text. Both are tested as plain string functions. The last test needs a headless
 * program, because SetTextRtl changes the style of a label in a scene.
 */
using Tervin.Engine;
using Tervin.Quassel.GameData;
using Tervin.Trellan.Texts;
using Xunit;

namespace Velk.Tests.Toolkit.Texts;

public sealed class RightToLeftTests
{
    /// <summary>
    /// One letter, three forms: a row of three U+0628 becomes FE91 at the start, FE92 in the middle
    /// and FE90 at the end, and FE8F is the form that joins nothing. A mark between two letters
    /// does not part them, a line break does, and a mark with no letter before it moves behind the
    /// word.
    /// </summary>
    [Theory]
    [InlineData("\u0628\u0644\u0627", "\uFE91\uFEFC")]                     // lam and alef become one letter
    [InlineData("\u0644\u0622", "\uFEF5")]
    [InlineData("\u0628\u0629", "\uFE91\uFE94")]
    [InlineData("\u0629", "\uFE93")]
    [InlineData("\u0628\u0628\u0628", "\uFE91\uFE92\uFE90")]
    [InlineData("\u062F\u0627\u0631", "\uFEA9\uFE8D\uFEAD")]               // none of these joins the next
    [InlineData("\u0628\u0621\u0628", "\uFE8F\uFE80\uFE8F")]               // hamza joins nobody
    [InlineData("\u0628\u064E\u0628", "\uFE91\u064E\uFE90")]               // a mark stays behind its letter
    [InlineData("\u064E\u0628\u0628", "\uFE91\uFE90\u064E")]
    [InlineData("\u067E\u0686\n\u06AF", "\uFB58\uFB7B\n\uFB92")]
    public void Arabic_letters_take_the_form_that_their_neighbours_ask_for(string text, string shaped) =>
        Assert.Equal(shaped, ArabicShaper.Shape(text, keepTashkeel: true));

    /// <summary>
    /// A run is reversed as a whole, signs included: "10 + 20" becomes "02 + 01". A bar, a tag or a
    /// line break ends a run, so "57 | 8 XP" becomes "75 | PX 8". Tags keep their place and text,
    /// but a lone "&lt;" is an ordinary character. Brackets outside Latin words are swapped for
    /// their counterparts.
    /// </summary>
    [Theory]
    [InlineData("א 42 ב", "א 24 ב")]
    [InlineData("א X1.5 ב", "א 5.1X ב")]
    [InlineData("א 10 + 20", "א 02 + 01")]
    [InlineData("...12 א", "...21 א")]
    [InlineData("א 57 | 8 XP", "א 75 | PX 8")]
    [InlineData("א <b>12</b> 34", "א <b>21</b> 43")]
    [InlineData("א <size=80%>$12</size>", "א <size=80%>21$</size>")]
    [InlineData("a < 12", "21 < a")]
    [InlineData("12 <b 34", "43 b< 21")]
    [InlineData("12\n34", "21\n43")]
    [InlineData("«א» (ב) [12]", "»א« )ב( ]21[")]
    [InlineData("א X (1) Y", "א Y )1( X")]                                // within Latin words they stay as they are
    public void Numbers_and_latin_words_are_turned_round_beforehand(string text, string expected) =>
        Assert.Equal(expected, LabelLocalizationExtensions.Shape(text, Language.Hebrew));

    [Fact]
    public void A_label_turns_with_its_language_and_back()
    {
        using var program = new HeadlessProgram();
        var label = new SceneObject("Label").Add<Label>();
        label.Style = label.Style with { Align = TextAlign.Left };

        // The label carries its state from row to row, so the order matters. Arabic twice shows
        // that a second turn does not take Right for the alignment to go back to; Persian and
        // English must each bring Left back.
        foreach (var (language, align, isTurned) in new[]
        {
            (Language.Arabic, TextAlign.Right, true),
            (Language.Arabic, TextAlign.Right, true),
            (Language.Persian, TextAlign.Left, false),
            (Language.Hebrew, TextAlign.Right, true),
            (Language.English, TextAlign.Left, false),
        })
        {
            label.SetTextRtl("12", language);
            Assert.Equal((align, isTurned), (label.Style.Align, label.Style.IsRightToLeft));
        }
    }
}
