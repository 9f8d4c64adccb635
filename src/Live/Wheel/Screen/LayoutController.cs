using System;
using Tervin.Engine;
using Tervin.Trellan.General;
using Tervin.Trellan.Layouts;

namespace Velk.FortuneWheel;

/// <summary>The wheel's screen, which slides in from above. The parts of a face open in its holders.</summary>
public sealed class LayoutController : BasePopupController<Layout>
{
    public Action? OnStartedOpening { get; set; }

    public Action? OnClosed { get; set; }

    public Func<bool>? CanDismissByBackInput { get; set; }

    /// <summary>Takes the back key if there is a step back within the wheel.</summary>
    public Func<bool>? StepBack { get; set; }

    public Transform OuterFrameHolder => view.OuterFrameHolder;

    public Transform RotatorHolder => view.RotatorHolder;

    public Transform InnerFrameHolder => view.InnerFrameHolder;

    public Transform CenterHolder => view.CenterHolder;

    public Transform ButtonHolder => view.ButtonHolder;

    public Transform FadeHolder => view.FadeHolder;

    public Transform InfoButtonHolder => view.InfoButtonHolder;

    public Transform PopupHolder => view.PopupHolder;

    protected override string ScreenName => "fortune_wheel";

    protected override string[] LayoutIgnoredItems => [LayoutKeys.Currency];

    protected override bool PlayOpenCloseAudio => false;

    protected override bool DismissibleByBackInput => CanDismissByBackInput?.Invoke() ?? true;

    public void ShowButton(bool isShown)
    {
        if (isOpen)
            view.ShowButton(isShown);
    }

    protected override void Build()
    {
        var shown = view;
        // It may have been left with a gift still open.
        shown.ShowButton(true);
        viewOperator!.OpeningDuration = WheelMoves.PopupOpen.Duration;
        viewOperator.ClosingDuration = WheelMoves.PopupOpen.Duration * WheelMoves.ClosingShare;
        viewOperator.WhileOpening += shown.Slide;
        viewOperator.WhileClosing += shown.Slide;
        viewOperator.OnStartedOpening += () => OnStartedOpening.SafeInvoke();
        viewOperator.OnStartedClosing += () => OnClosed.SafeInvoke();
    }

    protected override void GoBack()
    {
        if (StepBack?.Invoke() != true)
            Close();
    }
}
