using System;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Quassel.Tools;

namespace Tervin.Trellan.StandIns;

/// <summary>An ad that sells nothing. It lasts a few seconds, and then the player may go.</summary>
public static class TestAd
{
    /// <param name="seconds">How long it must be watched.</param>
    /// <param name="hasReward">Whether something was promised for watching: only such an ad can be stopped early.</param>
    /// <param name="closed">Hears whether the ad was watched to its end.</param>
    public static void Open(float seconds, bool hasReward, Action<bool> closed) => Cover.Open((cover, sheet) =>
    {
        Draw(sheet, seconds, hasReward, Close, ended: () => cover.Escaped = () => Close(true));

        void Close(bool watched)
        {
            cover.Close();
            closed(watched);
        }
    });

    /// <param name="ended">Hears that the player may go.</param>
    public static void Draw(Ui sheet, float seconds, bool hasReward, Action<bool> closed, Action? ended = null)
    {
        sheet.CoverTag(Localization.GetText("TestAdText"));
        sheet.CoverPicture(Localization.GetText("TestAdPictureText"));
        var words = sheet.Words(hasReward ? "TestAdReward" : "TestAdBreak");
        Button? stop = null;
        if (hasReward)
        {
            stop = sheet.CoverButton(Localization.GetText("TestAdStopText"), 581);
            stop.ButtonClickEvent += () => closed(false);
        }
        Countdown.Add(sheet, seconds, () =>
        {
            sheet.CoverClose().ButtonClickEvent += () => closed(true);
            ended?.Invoke();
            if (stop == null)
                return;
            stop.Object.Destroy();
            words.Destroy();
            sheet.Words("TestAdWatched");
        });
    }

    static SceneObject Words(this Ui sheet, string key)
    {
        var words = sheet.Inside("Words");
        words.Parent.Transform.Fill();
        words.CoverTitle(Localization.GetText(key + "Text"), 464);
        words.CoverNote(Localization.GetText(key + "NoteText"), 494);
        return words.Parent;
    }
}
