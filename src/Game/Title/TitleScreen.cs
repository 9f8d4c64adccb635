using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Velk.Title;

/// <summary>What is seen while the game gets ready: a place and the game's name.</summary>
public sealed class TitleScreen : Component
{
    public static readonly Template<TitleScreen> Template = new("TitleScreen", static (screen, ui) =>
    {
        screen.Add<Canvas>();
        ui.Place(Sceneries.Lake);
        screen._logo = ui.Column().Logo().At(0, 213);
    });

    Logo _logo = null!;

    protected override void OnStarted() => _logo.DropIn();
}
