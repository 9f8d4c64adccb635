using Tervin.Engine;
using Tervin.Trellan.Look;
using Velk.Menu;

namespace Velk.Start;

/// <summary>The loading screen: the game's name where the menu will show it, and a bar for those who have to wait.</summary>
public sealed class LoaderUILayout : Component
{
    const float FadeIn = 0.3f;

    public static readonly Template<LoaderUILayout> Template = new(nameof(LoaderUILayout), static (layout, ui) =>
    {
        layout.Transform.Fill();
        layout._logo = ui.Logo();
        var strip = ui.Strip(216, 32).At(Corner.Bottom, 0, 141);
        layout._wait = strip.Add<Group>();
        layout.BarHolder = ui.In(strip.Face).Inside("Bar").Parent.Transform;
        strip.Object.Active = false;
    });

    Logo _logo = null!;
    Group _wait = null!;

    public Transform BarHolder { get; private set; } = null!;

    /// <summary>It takes longer than usual: shows how far things are.</summary>
    public void ShowWait()
    {
        _wait.Object.Active = true;
        _wait.FadeTo(1, FadeIn).From(0);
    }

    public void HideWait() => _wait.FadeTo(0, FadeIn);

    protected override void OnStarted() => _logo.DropIn();

    protected override void OnResized() => _logo.At(0, HeaderPlace.HeightIn(Transform.Size));
}
