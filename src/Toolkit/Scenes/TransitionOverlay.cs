using Tervin.Engine;
using Tervin.Trellan.Backgrounds;
using Tervin.Trellan.Look;

namespace Tervin.Trellan.General;

// Below the namespace, so that our types win over the engine's.
using Tervin.Palvo.ServiceLocator;

/// <summary>
/// Covers the screen while one scene takes the place of another. It shows nothing but the place behind them, so all that is
/// seen is how the controls of one give way to those of the other. Nothing below it can be touched.
/// </summary>
public sealed class TransitionOverlay : Component
{
    public static readonly Template<TransitionOverlay> Template = new(nameof(TransitionOverlay), static (overlay, ui) =>
    {
        overlay.Add<Canvas>().Order = DrawingOrders.Transition;
        overlay.CanvasGroup = overlay.Add<Group>();
        overlay._sheet = ui.Add<Reflection>();
        overlay._sheet.Color = Palette.Paper;
        overlay._sheet.Transform.Fill();
        overlay.Object.Active = false;
    });

    [Resolve] readonly PlaceStage _stage = null!;
    Reflection _sheet = null!;

    public Group CanvasGroup { get; private set; } = null!;

    /// <summary>Begins to cover the screen; a sheet that is just leaving comes back from where it is.</summary>
    public void Show()
    {
        if (Object.Active)
            return;
        _sheet.Source = _stage.Lend();
        CanvasGroup.Alpha = 0;
        Object.Active = true;
    }

    public void Hide()
    {
        Object.Active = false;
        _stage.Return();
    }
}
