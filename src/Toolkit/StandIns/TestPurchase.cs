/*
 * Asks about one purchase on a cover and hands a single StoreAnswer to the caller. Open ties the
 * cover to the answer: a button and the way out both go through its local Answer, which closes the
 * cover and then calls back. Draw only lays out the sheet and leaves closing to the callback it is
 * given.
 */
using System;
using Tervin.Engine;
using Tervin.Platform.Store;
using Tervin.Quassel.Tools;

namespace Tervin.Trellan.StandIns;

/// <summary>The sheet on which the store asks. It takes no money and says so.</summary>
public static class TestPurchase
{
    /// <summary>
    /// Key completes the names of the texts: "Buy" leads to TestPurchaseBuyText and
    /// TestPurchaseBuyNoteText.
    /// </summary>
    static readonly (string Key, StoreAnswer Answer)[] Choices =
    [
        ("Buy", StoreAnswer.Buy), ("Later", StoreAnswer.PayLater), ("Decline", StoreAnswer.Decline), ("Cancel", StoreAnswer.Cancel),
    ];

    public static void Open(string name, string price, Action<StoreAnswer> answered) => Cover.Open((cover, sheet) =>
    {
        // Leaving without a choice still answers, so the caller is not kept waiting.
        cover.Escaped = () => Answer(StoreAnswer.Cancel);
        Draw(sheet, name, price, Answer);

        void Answer(StoreAnswer answer)
        {
            cover.Close();
            answered(answer);
        }
    });

    public static void Draw(Ui sheet, string name, string price, Action<StoreAnswer> answered)
    {
        sheet.CoverTag(Localization.GetText("TestPurchaseText"));
        sheet.CoverTitle(name, 104, price);
        sheet.CoverLine(132);
        sheet.CoverNote(Localization.GetText("TestPurchaseNoteText"), 160);
        for (var i = 0; i < Choices.Length; i++)
        {
            // Declared inside the loop, so each handler captures the answer of its own button.
            var (key, answer) = Choices[i];
            // The four rows lie at 222, 296, 370 and 444.
            var button = sheet.CoverChoice(
                Localization.GetText($"TestPurchase{key}Text"), Localization.GetText($"TestPurchase{key}NoteText"), 222 + 74 * i, isChief: i == 0);
            button.ButtonClickEvent += () => answered(answer);
        }
    }
}
