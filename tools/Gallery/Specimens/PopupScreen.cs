using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Velk.Gallery.Specimens;

/// <summary>A popup over a level. It closes on its buttons and comes again after a moment.</summary>
sealed class PopupScreen : Specimen
{
    public override void Build(Ui ui)
    {
        GameScreen.Add(ui);
        var popup = ui.PopupCard(Sceneries.Lake, "Lake complete!", height: 416);
        popup.Content.Text("A little something for the road", Lettering.Body).At(0, 43);
        var rewards = popup.Content.StampRow(PopupCard.InnerWidth,
            (Icons.CoinsPile, "250", Vista.Dune), (Icons.Hint, "2", Vista.Lake), (Icons.Magnet, "1", Vista.Canyon)).At(0, -39);
        popup.Content.PrimaryButton("Collect").At(0, -151).ButtonClickEvent += Leave;
        popup.CloseButton.ButtonClickEvent += Leave;
        Come();

        void Come()
        {
            popup.Open();
            rewards.Land();
        }

        void Leave() => popup.Close().Wait(0.6).Call(Come);
    }
}
