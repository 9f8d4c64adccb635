/*
 * Furnishes the two components around the banner: two notes for the SafeArea, a background and a
 * close button for the BannerArea. The made objects are handed to the component's fields, and
 * nothing here switches them on or off.
 */
using Tervin.Engine;
using Tervin.Quassel.Monetization;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Look;

namespace Tervin.Trellan.Overlay;

/// <summary>The room for the banner, and the ground behind it.</summary>
public static class BottomStripTemplates
{
    static readonly TextStyle Words = new() { Size = 15.5f, Weight = 700, Color = Palette.Ink, Wraps = true };

    /// <summary>Where an ad would be, it may say what keeps it away.</summary>
    public static readonly Template<SafeArea> Room = new("SafeArea", static (room, ui) =>
    {
        room.SoftBanner = Note(ui, "OfflineText");
        room.HardBanner = Note(ui, "OfflineOftenText");
    });

    public static readonly Template<BannerArea> Ground = new("BannerArea", static (area, ui) =>
    {
        // The size of 0 is just a start, as Fill stretches it over the area. It takes no hits, so
        // it does not catch presses itself.
        area.Background = ui.Form(Color.Clear, 0, 0);
        area.Background.Transform.Fill();
        area.Background.IsHittable = false;
        var close = ui.RoundButton(Icons.Close, size: 32).At(Corner.TopRight, -22, 0);
        close.ButtonClickEvent += area.Close;
        area.CloseButton = close.Object;
    });

    /// <summary>
    /// Returns the paper and not the label, so switching the object off hides the words with their
    /// ground.
    /// </summary>
    static SceneObject Note(Ui ui, string key)
    {
        var paper = ui.Form(Palette.Paper, 0, 0);
        paper.Transform.Fill();
        var words = new Ui(paper.Object).Text(Localization.GetText(key), Words);
        words.Transform.Fill(12);
        return paper.Object;
    }
}
