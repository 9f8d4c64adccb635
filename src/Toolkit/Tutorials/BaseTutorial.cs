using Tervin.Palvo.ServiceLocator;

namespace Tervin.Trellan.Tutorials;

/// <summary>
/// A lesson that a feature gives once. It follows what tells its moment, asks to run, says what is shown, and tells when
/// the player has understood. Bind it as a <c>NonLazy</c> service of the scene in which it happens.
/// </summary>
public abstract class BaseTutorial : IInitializable, IDismissible
{
    [Resolve(throwIfNotFound: false)] protected readonly TutorialRegistry? registry;
    [Resolve(throwIfNotFound: false)] protected readonly ITutorialPersistence? persistence;
    [Resolve(throwIfNotFound: false)] protected readonly ITutorialService? service;

    /// <summary>Names the tutorial in the saved state and never changes.</summary>
    public abstract string Key { get; }

    /// <summary>Whether the target lies above the dimmed screen and can be touched there.</summary>
    public virtual bool HoistTargetAboveOverlay => false;

    public bool IsCompleted => persistence?.IsCompleted(Key) ?? false;

    public virtual void Initialize()
    {
        registry?.Add(this);
        SubscribeTriggers();
    }

    public virtual void Dismiss()
    {
        UnsubscribeTriggers();
        registry?.Remove(this);
    }

    /// <summary>Says what one run shows; asked anew for each.</summary>
    public abstract TutorialDataModel BuildModel();

    /// <summary>Brings what a run needs besides the model, such as a hand.</summary>
    public virtual void OnRunStarted()
    {
    }

    /// <summary>Removes it again, however the run ended.</summary>
    public virtual void OnRunCompleted()
    {
    }

    protected abstract void SubscribeTriggers();

    protected abstract void UnsubscribeTriggers();

    /// <summary>Asks to be shown. While another tutorial runs nothing comes of it: ask again at the next occasion.</summary>
    protected void RequestRun()
    {
        if (!IsCompleted)
            service?.TryRun(this);
    }

    protected void Complete() => service?.Complete(this);

    protected void Hide() => service?.Hide(this);
}
