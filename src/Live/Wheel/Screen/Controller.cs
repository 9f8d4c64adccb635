using Tervin.Palvo.ServiceLocator;
using Tervin.Platform;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Purchases;

namespace Velk.FortuneWheel;

/// <summary>Decides which face the wheel shows, and opens it by itself when it is time.</summary>
public sealed class Controller : IInitializable, IDismissible
{
    const int Priority = -1;

    [Resolve] readonly LayoutController _layout = null!;
    [Resolve] readonly Standard.IState _standard = null!;
    [Resolve] readonly Golden.IState _golden = null!;
    [Resolve] readonly IState _state = null!;

    bool _spinning;

    public Type CurrentType { get; set; }

    /// <summary>The daily wheel, or when it comes back.</summary>
    public Type DailyFace => _standard.GetActualRemainingSpinCount() > 0 ? Type.Standard : Type.Completed;

    /// <summary>On a computer a spin for a video is no reason to come unasked.</summary>
    bool ShouldOpen => _state.GetState() != StateType.Disabled && (_golden.PendingDelivery || HasReason && _standard.ShouldShow());

    bool HasReason => Phone.IsShown ? _standard.GetActualRemainingSpinCount() > 0 : _state.GetState() == StateType.AvailableWithFreeSpin;

    public void Initialize()
    {
        this.FollowEvent<PeriodResetEvent>(HandlePeriodReset);
        this.FollowEvent<SpinStartedEvent>(HandleSpinStarted);
        this.FollowEvent<SpinCompletedEvent>(HandleSpinCompleted);
        this.FollowEvent<IAPProductDeliveredEvent>(HandlePurchase, invocationOrder: 1);
        _layout.OnClosed = HandleLayoutClosed;
        _layout.CanDismissByBackInput = () => !_spinning;
        _layout.StepBack = StepBack;
        // The free spin may have gone with the last visit.
        _state.RecheckFirstOpenGate();
        // The store's pictures are to show the menu.
        if (ShouldOpen && !ScreenShotCapturer.IsAtWork)
            Open();
    }

    public void Dismiss()
    {
        this.UnfollowEvent<PeriodResetEvent>(HandlePeriodReset);
        this.UnfollowEvent<SpinStartedEvent>(HandleSpinStarted);
        this.UnfollowEvent<SpinCompletedEvent>(HandleSpinCompleted);
        this.UnfollowEvent<IAPProductDeliveredEvent>(HandlePurchase);
    }

    /// <summary>Opens the wheel with the face that it has now.</summary>
    public void Open()
    {
        if (CurrentType == Type.None)
            Open(_golden.PendingDelivery ? Type.Golden : DailyFace);
    }

    /// <summary>Shows a face, in place of another one if there is one.</summary>
    [AdminMethod(FortuneWheelAdmin.ROOT + "OpenStandard", Type.Standard)]
    [AdminMethod(FortuneWheelAdmin.ROOT + "OpenGolden", Type.Golden)]
    [AdminMethod(FortuneWheelAdmin.ROOT + "OpenCompleted", Type.Completed)]
    public void Open(Type type)
    {
        if (type == CurrentType)
            return;
        if (CurrentType != Type.None)
        {
            Show(type);
            return;
        }
        _layout.OnStartedOpening = () => Show(type);
        _layout.Open(forceOpen: false, Priority);
    }

    public void Close()
    {
        if (CurrentType != Type.None)
            _layout.Close();
    }

    void Show(Type type)
    {
        var previous = CurrentType;
        CurrentType = type;
        this.SendEvent(new OpenedEvent(type, previous));
    }

    /// <summary>From the golden wheel one comes back to the daily one.</summary>
    bool StepBack()
    {
        if (CurrentType != Type.Golden)
            return false;
        Open(DailyFace);
        return true;
    }

    void HandleLayoutClosed()
    {
        if (CurrentType != Type.None)
            Show(Type.None);
    }

    void HandlePeriodReset()
    {
        if (CurrentType == Type.Completed)
            Open(Type.Standard);
        else if (CurrentType == Type.Standard)
            _layout.Close();
    }

    /// <summary>A golden spin whose payment came late: its owner was told that it comes by itself.</summary>
    void HandlePurchase()
    {
        if (_golden.PendingDelivery)
            Open();
    }

    void HandleSpinStarted() => _spinning = true;

    void HandleSpinCompleted() => _spinning = false;
}
