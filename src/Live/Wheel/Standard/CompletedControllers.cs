/*
 * Connects the two parts of a wheel that is all spun: the countdown to the next wheel and the
 * button that leaves. The countdown view asks for the remaining time on its updates through the
 * function it gets in Build, so nothing has to push the time to it.
 */
using System;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;
using Tervin.Trellan.Haptics;

namespace Velk.FortuneWheel.Standard;

/// <summary>Tells when the wheel comes back.</summary>
public sealed class CompletedCountdownViewController : ViewControllerBase<CompletedCountdownView, ViewModel>
{
    [Resolve] readonly IState _standardState = null!;
    [Resolve] readonly FortuneWheel.IState _state = null!;
    [Resolve] readonly RotatorViewController _rotator = null!;

    protected override void Build(ViewModel model)
    {
        base.Build(model);
        view.SetGetTimeLeftFunc(GetTimeLeft);
        // The blades cover what was there; the next wheel has other slices.
        viewOperator!.OnCompletedOpening += _rotator.ClearSlices;
    }

    /// <summary>
    /// Outside the Completed state the answer is zero and the next time is not asked for. A time
    /// already past gives a negative span, which the view shows as 00:00:00; 90 seconds show as
    /// 00:01:30.
    /// </summary>
    TimeSpan GetTimeLeft() => _state.GetState() == StateType.Completed ? _standardState.GetNextAvailableTime() - DateExtension.Now : TimeSpan.Zero;
}

public sealed class CompletedCloseButtonViewController : ViewControllerBase<CompletedCloseButtonView, ViewModel>
{
    [Resolve] readonly Controller _mainController = null!;
    [Resolve] readonly ButtonClicks _clicks = null!;

    protected override void Build(ViewModel model)
    {
        base.Build(model);
        // Clears earlier handlers first, so that one click does not close the wheel twice.
        view.Button.ResetAllListeners();
        _clicks.Bind(view.Button, _mainController.Close);
    }
}
