using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Tervin.Trellan.General;

/// <summary>The sheet that covers the screen while one scene takes the place of another. Nothing below it can be touched.</summary>
public sealed class TransitionOverlay : Component
{
    public static readonly Template<TransitionOverlay> Template = new("TransitionOverlay", static (overlay, ui) =>
    {
        var canvas = overlay.Add<Canvas>();
        canvas.Order = DrawingOrders.Transition;
        overlay.CanvasGroup = overlay.Add<Group>();
        ui.Form(Palette.Ink, 0, 0).Transform.Fill();
        overlay.Object.Active = false;
    });

    public Group CanvasGroup { get; private set; } = null!;

    /// <summary>Begins to cover the screen; a sheet that is just leaving comes back from where it is.</summary>
    public void Show()
    {
        if (Object.Active)
            return;
        CanvasGroup.Alpha = 0;
        Object.Active = true;
    }

    public void Hide() => Object.Active = false;
}
