using Tervin.Engine;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Look;
using Tervin.Trellan.Overlay;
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
        if (!HelpCenter.IsAvailable)
            return;
        var support = ui.RoundButton(MailSender.HasReader ? Icons.Mail : Icons.Signpost, 32).At(Corner.TopRight, -28, -30);
        OverlayClicks.Bind(support, static () => HelpCenter.GetSupport([new MailInfo("PG", "Loader")]));
        layout._support = support.Add<Group>();
        support.Object.Active = false;
    });

    Logo _logo = null!;
    Group _wait = null!;
    Group? _support;

    public Transform BarHolder { get; private set; } = null!;

    /// <summary>It takes longer than usual: shows how far things are.</summary>
    public void ShowWait()
    {
        Show(_wait);
        // Whoever waits longer may want to ask why.
        if (_support != null)
            Show(_support);
    }

    public void HideWait()
    {
        _wait.FadeTo(0, FadeIn);
        _support?.FadeTo(0, FadeIn).OnComplete(() => _support.Object.Active = false);
    }

    public void FadeAway(float duration) => Object.Add<Group>().FadeTo(0, duration).InRealTime();

    protected override void OnStarted() => _logo.DropIn();

    static void Show(Group piece)
    {
        piece.Object.Active = true;
        piece.FadeTo(1, FadeIn).From(0);
    }

    protected override void OnResized() => _logo.At(0, HeaderPlace.HeightIn(Transform.Size));
}
