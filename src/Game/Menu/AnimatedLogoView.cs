/*
 * Builds the logo, the place's name below it and a clear button that covers them, and keeps them
 * in properties for the controller. The template fills these properties, so a view has to be made
 * through it before they can be used.
 */
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;

namespace Velk.Menu;

/// <summary>The game's name over the name of the place.</summary>
public sealed class AnimatedLogoView : Component
{
    public static readonly Template<AnimatedLogoView> Template = new(nameof(AnimatedLogoView), static (view, ui) =>
    {
        view.Transform.Fill();
        view.RootGroup = view.Add<Group>();
        view.Logo = ui.Logo();
        view.PlaceName = ui.PlaceName("").At(0, -66);
        var reach = ui.Form(Color.Clear, 290, 150);
        reach.At(0, -20);
        view.Button = reach.Add<Button>();
        view.Button.IsPastime = true;
    });

    public Group RootGroup { get; private set; } = null!;

    public Logo Logo { get; private set; } = null!;

    public PlaceName PlaceName { get; private set; } = null!;

    public Button Button { get; private set; } = null!;
}
