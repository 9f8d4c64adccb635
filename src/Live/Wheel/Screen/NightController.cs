using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Velk.Fade;

namespace Velk.FortuneWheel;

/// <summary>The night behind a face, with the button that leads away from it. While the wheel turns, the button sleeps.</summary>
public abstract class NightController : FadeViewController, IInitializable, IDismissible
{
    protected abstract Type Face { get; }

    public void Initialize()
    {
        this.FollowEvent<SpinStartedEvent>(OnSpinStarted);
        this.FollowEvent<SpinCompletedEvent>(OnSpinCompleted);
    }

    public void Dismiss()
    {
        this.UnfollowEvent<SpinStartedEvent>(OnSpinStarted);
        this.UnfollowEvent<SpinCompletedEvent>(OnSpinCompleted);
    }

    public abstract void Open(ViewController parentViewController, Transform parentTransform);

    void OnSpinStarted(SpinStartedEvent spin)
    {
        if (spin.WheelType == Face)
            SetButtonInteractable(false);
    }

    void OnSpinCompleted(SpinCompletedEvent spin)
    {
        if (spin.WheelType == Face)
            SetButtonInteractable(true);
    }
}
