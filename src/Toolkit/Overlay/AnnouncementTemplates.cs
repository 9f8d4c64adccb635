/*
 * Builds two cards that lie on the announcement layer and lead to a store. Each is filled from
 * above through a CardColumn: picture and title, a note, then the button. End comes after these,
 * since it takes the card's height from what has been placed. The update card gets neither a close
 * button nor an Escaped action here, while the other card has both.
 */
using Tervin.Engine;
using Tervin.Quassel.Monetization;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Tervin.Trellan.Look;

namespace Tervin.Trellan.Overlay;

/// <summary>What the makers have to tell: a new version, another game.</summary>
public static class AnnouncementTemplates
{
    const string Train = "pictures/update/train";
    const float LetterScale = 21.5f / 27;

    /// <summary>The end of this version's road: only the store leads on.</summary>
    public static readonly Template<OverlayCard> Update = new("ForceUpdateImmediate", static (update, ui) =>
    {
        update.Cover(DrawingLayers.Announcement);
        var column = CardColumn.BeginWithPicture(ui, Train, Localization.GetText("NewVersionText"), titleWidth: 220);
        AddLetters(column.Picture);
        column.Say(Localization.GetText("NewVersionNoteText"), gap: 28);
        column.Go(Localization.GetText("UpdateText"), Updater.OpenStore);
        column.End();
    });

    public static readonly Template<OverlayCard> OtherGame = new("OstrelPromotionPopup", static (other, ui) =>
    {
        other.Cover(DrawingLayers.Announcement);
        // Escaping and the close button below take the same way out, through the manager.
        other.Escaped = OstrelPromotionManager.ClosePopup;
        var column = CardColumn.BeginWithPicture(ui, "pictures/other-game/crossroads", Localization.GetText("OtherGameText"), titleWidth: 210);
        column.Say(Localization.GetText("OtherGameNoteText"), gap: 28);
        column.Go(Localization.GetText("PlayNowText"), OstrelPromotionManager.RedirectToStore);
        column.End();
        OverlayClicks.Bind(column.Card.CloseButton(), OstrelPromotionManager.ClosePopup);
    });

    /// <summary>The game's name lies on the wagon, behind its edge.</summary>
    static void AddLetters(Ui picture)
    {
        (char Letter, float Y, float Tilt)[] letters = [('V', 47, -5), ('E', 45.5f, 2), ('L', 47.5f, -3), ('K', 46, 6)];
        // The tiles stand 22.6 apart from 156 on, so the fourth lies at 156 + 67.8 = 223.8. Y is
        // measured downwards, hence the minus.
        for (var i = 0; i < letters.Length; i++)
        {
            var tile = picture.LetterTile(letters[i].Letter.ToString(), letters[i].Tilt).At(Corner.TopLeft, 156 + 22.6f * i, -letters[i].Y);
            tile.Transform.Scale = new(LetterScale, LetterScale, 1);
        }
        // Added after the tiles, so it covers their lower parts. It is one layer of the picture
        // already shown beneath and fills the same frame, so the two coincide.
        var train = picture.Add<Picture>("Train");
        train.Source = Resources.Load<VectorPicture>(Train)?.Layer("train");
        train.Transform.Fill();
    }
}
