using System;
using Tervin.Engine;
using Tervin.Quassel.Tools;

namespace Tervin.Trellan.StandIns;

/// <summary>The sheet on which the advertisers' platform asks. It tells nobody anything and says so.</summary>
public static class TestConsent
{
    /// <param name="allowsAll">The answer so far; without one there is no way past the question.</param>
    /// <param name="answered">Hears the new one.</param>
    public static void Open(bool? allowsAll, Action<bool> answered) => Cover.Open((cover, sheet) =>
    {
        if (allowsAll is { } present)
            cover.Escaped = () => Answer(present);
        Draw(sheet, Answer);

        void Answer(bool answer)
        {
            cover.Close();
            answered(answer);
        }
    });

    public static void Draw(Ui sheet, Action<bool> answered)
    {
        sheet.CoverTag(Localization.GetText("TestConsentText"));
        sheet.CoverTitle(Localization.GetText("TestConsentQuestionText"), 104);
        sheet.CoverLine(132);
        sheet.CoverNote(Localization.GetText("TestConsentNoteText"), 160);
        AddAnswer("Allow", 262, true);
        AddAnswer("Refuse", 336, false);

        void AddAnswer(string key, float y, bool answer) =>
            sheet.CoverChoice(Localization.GetText($"TestConsent{key}Text"), Localization.GetText($"TestConsent{key}NoteText"), y)
                .ButtonClickEvent += () => answered(answer);
    }
}
