using Tervin.Engine;

namespace Tervin.Palvo.View;

/// <summary>How a view is to be opened. A feature adds what its view shows.</summary>
public class ViewModel
{
    /// <summary>A view that opens at once or waits for its turn; lower priorities open first.</summary>
    public ViewModel(bool forceOpen, int queuePriority)
    {
        this.forceOpen = forceOpen;
        this.queuePriority = queuePriority;
    }

    /// <summary>A view that lives inside another one.</summary>
    public ViewModel(ViewController parentViewController, Transform parentTransform) : this(forceOpen: true, queuePriority: 0)
    {
        this.parentViewController = parentViewController;
        this.parentTransform = parentTransform;
    }

    public bool forceOpen { get; }

    public int queuePriority { get; }

    public ViewController? parentViewController { get; }

    public Transform? parentTransform { get; }
}
