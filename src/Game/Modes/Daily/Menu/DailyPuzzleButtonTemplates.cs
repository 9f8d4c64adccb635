/*
 * Builds the menu's button in two forms that fill the same view. Each template sets the view's
 * Button and its two actions, so the controller can show the badge and the time without knowing
 * which form it holds. The small form passes both on to its card, while the big one builds a badge
 * and a note of its own.
 */
using Tervin.Engine;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Velk.Modes.Daily;

/// <summary>The two sizes of the menu's button.</summary>
static class DailyPuzzleButtonTemplates
{
    public static readonly Template<DailyPuzzleButtonView> Small = new("DailyPuzzleButton", static (view, ui) =>
    {
        var card = ui.FootCard(Icons.Quote);
        card.Name.SetLocalized("DailyText");
        card.WideName.SetLocalized("DailyPuzzleText");
        view.Button = card.Button;
        view.ShowNotificationBadge = visible => card.ShowBadge(visible ? Localization.GetText("NewText") : "");
        view.ShowTime = card.ShowNote;
    });

    public static readonly Template<DailyPuzzleButtonView> Big = new("DailyPuzzleBigButton", static (view, ui) =>
    {
        view.Button = ui.SecondaryButton("", Icons.Quote, width: 216, height: 52);
        view.Button.Get<Caption>()!.Label.SetLocalized("DailyText");
        var badge = ui.Corner(view.Button, Corner.TopRight, -17, -1).NewsBadge(Localization.GetText("NewText"));
        view.ShowNotificationBadge = visible => badge.Object.Active = visible;
        var time = ui.Below(view.Button).Note();
        // Ink and ground are set on each call, since the same note turns from a gift back to a
        // time.
        view.ShowTime = (text, isClaim) =>
        {
            time.Text = text;
            time.SetInk(isClaim ? Color.White : Palette.Ink, Palette.InkEdge);
            time.Get<Shape>()!.Color = isClaim ? Hue.Fern.Edge : Palette.Well;
        };
    });
}
