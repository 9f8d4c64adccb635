using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;

namespace Tervin.Palvo.View;

/// <summary>Decides about one piece of the screen: when it opens, what it shows and when it goes.</summary>
public abstract class ViewController
{
    [Resolve] protected readonly Viewer viewer = null!;

    /// <summary>Whether the view is open in any way: also while it comes or goes.</summary>
    public bool isOpen => viewOperator is { State: not ViewState.Closed };

    public Canvas canvas => viewer.Canvas;

    /// <summary>How much the device covers at the top of the screen, in units; only for a view that keeps to the safe area.</summary>
    public float topSafeAreaHeight => safeAreaRect == null ? 0 : (1 - safeAreaRect.AnchorMax.Y) * viewer.RectTransform.Size.Y;

    public float bottomSafeAreaHeight => safeAreaRect == null ? 0 : safeAreaRect.AnchorMin.Y * viewer.RectTransform.Size.Y;

    /// <summary>Whether the view keeps to the part of the screen that nothing covers.</summary>
    protected virtual bool hasSafeArea => false;

    /// <summary>Tells whether what lies behind the view is dimmed; the dimming itself is drawn by its template.</summary>
    protected virtual bool hasFade => false;

    /// <summary>Whether the view leaves room for the advertising strip.</summary>
    protected virtual bool affectedByBanner => false;

    /// <summary>The present opening, to set its durations and follow its progress.</summary>
    protected internal ViewOperator? viewOperator { get; internal set; }

    protected Transform? safeAreaRect { get; private protected set; }

    protected ViewController? parentViewController { get; private protected set; }

    public virtual void Close() => viewOperator?.Close();

    /// <summary>Closes without animation.</summary>
    public virtual void CloseImmediately() => viewOperator?.CloseImmediately();

    protected Transform CreateSafeAreaAdjuster()
    {
        var adjuster = new SceneObject("SafeAreaAdjuster", viewer.Object).Add<SafeAreaAdjuster>();
        adjuster.Transform.Fill();
        adjuster.isBannerAreaEnabled = affectedByBanner;
        adjuster.Calculate();
        return adjuster.Transform;
    }
}

/// <summary>A controller of a view that is filled from a model.</summary>
public abstract class ViewController<TView, TModel> : ViewController where TView : class where TModel : ViewModel
{
    [Resolve] readonly IViewSource<TView> _source = null!;

    /// <summary>The view on the screen; there is one from <see cref="Build"/> until it has closed.</summary>
    protected TView view { get; private set; } = null!;

    /// <summary>Shows the view; one that is closing comes back, one that is open or waiting stays as it is.</summary>
    public virtual void Open(TModel model)
    {
        if (viewOperator is { IsWaiting: true })
        {
            if (model.forceOpen)
                viewer.OpenWaiting(viewOperator);
            return;
        }
        if (isOpen)
        {
            viewOperator!.Open();
            return;
        }

        // Whoever opens the view again the moment it has closed comes before it was given back.
        viewOperator?.Reset();
        viewOperator = new ViewOperator(viewer);
        if (model.parentViewController is { isOpen: false })
        {
            ConsoleLog.Error("Parent view controller is not open. Cannot open child view.");
            return;
        }
        view = _source.Spawn(FindPlace(model));
        // Before the view is built: one that fails in it is given back at the next opening.
        viewOperator.ResetViewAction += Reset;
        Build(model);
        viewer.Open(viewOperator, model.forceOpen, model.queuePriority);
    }

    /// <summary>
    /// Fills the view and says how it comes and goes. The view stands already but may have to wait for its turn: whatever
    /// nobody is to see yet is hidden here and shown when the opening starts.
    /// </summary>
    protected abstract void Build(TModel model);

    Transform? FindPlace(TModel model)
    {
        if (model.parentViewController is { } parent)
        {
            parentViewController = parent;
            parent.viewOperator!.OnCompletedClosing += CloseImmediately;
            return model.parentTransform;
        }
        if (!hasSafeArea)
            return viewer.RectTransform;
        safeAreaRect = CreateSafeAreaAdjuster();
        return safeAreaRect;
    }

    void Reset()
    {
        if (parentViewController?.viewOperator is { } parentOperator)
            parentOperator.OnCompletedClosing -= CloseImmediately;
        parentViewController = null;
        viewOperator = null;
        // Gone at the end of the frame, so the view can still leave it.
        safeAreaRect?.Object.Destroy();
        safeAreaRect = null;
        var leaving = view;
        view = null!;
        _source.Despawn(leaving);
    }
}

/// <summary>A controller of a view that needs no model.</summary>
public abstract class ViewController<TView> : ViewController<TView, ViewModel> where TView : class
{
    /// <summary>Shows the view at once, or when those before it have closed; lower priorities come first.</summary>
    public virtual void Open(bool forceOpen, int queuePriority) => Open(new ViewModel(forceOpen, queuePriority));

    /// <summary>Shows the view inside the view of another controller, with which it closes.</summary>
    public virtual void Open(ViewController parentViewController, Transform parentTransform) =>
        Open(new ViewModel(parentViewController, parentTransform));

    /// <summary>Fills the view and says how it comes and goes.</summary>
    protected abstract void Build();

    protected sealed override void Build(ViewModel model) => Build();
}
