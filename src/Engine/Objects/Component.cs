using System.Collections;

namespace Tervin.Engine;

/// <summary>A behaviour on a scene object. Override the hooks that are needed; the others cost nothing.</summary>
public abstract class Component
{
    bool _enabled = true;

    internal ComponentHooks Hooks { get; private set; } = null!;

    internal bool IsCreated { get; private set; }

    internal bool IsRunning { get; private set; }

    internal bool IsStarted { get; private set; }

    internal bool IsRemoved { get; set; }

    public SceneObject Object { get; private set; } = null!;

    public Transform Transform => Object.Transform;

    /// <summary>A disabled component gets no updates; its object and its neighbours go on.</summary>
    public bool Enabled
    {
        get => _enabled;
        set
        {
            if (_enabled == value)
                return;
            _enabled = value;
            RefreshRunning();
        }
    }

    /// <summary>Whether the component is enabled on an object that is active in the scene.</summary>
    public bool IsActive => _enabled && Object.ActiveInHierarchy;

    public T? Get<T>() where T : class => Object.Get<T>();

    public T Add<T>() where T : Component, new() => Object.Add<T>();

    /// <summary>Runs the steps one a frame, the first at once, until they end or this component's object is gone or inactive.</summary>
    public Routine StartRoutine(IEnumerator steps) => Routines.Start(this, steps);

    /// <summary>Removes this component alone, at the end of the frame.</summary>
    public void Destroy() => World.DestroyLater(this);

    /// <summary>The whole tree of the object stands; runs on inactive objects too, parents first.</summary>
    protected virtual void OnCreated()
    {
    }

    protected virtual void OnEnabled()
    {
    }

    /// <summary>Runs once, before the first update.</summary>
    protected virtual void OnStarted()
    {
    }

    protected virtual void OnUpdate()
    {
    }

    /// <summary>Runs after all updates, routines and tweens of the frame.</summary>
    protected virtual void OnLateUpdate()
    {
    }

    /// <summary>The object's rectangle has another size than in the frame before.</summary>
    protected virtual void OnResized()
    {
    }

    protected virtual void OnDisabled()
    {
    }

    protected virtual void OnDestroyed()
    {
    }

    /// <summary>The program was set aside (minimised, or asked to close) or came back.</summary>
    protected virtual void OnPause(bool paused)
    {
    }

    protected virtual void OnFocus(bool focused)
    {
    }

    protected virtual void OnQuit()
    {
    }

    internal void Attach(SceneObject owner)
    {
        Object = owner;
        Hooks = ComponentHooks.Of(GetType());
    }

    internal void Create()
    {
        if (IsCreated)
            return;
        IsCreated = true;
        World.Register(this);
        Guard.Run(this, static c => c.OnCreated());
    }

    internal void RefreshRunning()
    {
        var runs = IsCreated && IsActive;
        if (runs == IsRunning)
            return;
        IsRunning = runs;
        if (runs)
        {
            if (!IsStarted)
                World.StartLater(this);
            Guard.Run(this, static c => c.OnEnabled());
        }
        else
        {
            Routines.StopAll(this);
            Guard.Run(this, static c => c.OnDisabled());
        }
    }

    internal void Start()
    {
        if (IsStarted || !IsRunning)
            return;
        IsStarted = true;
        Guard.Run(this, static c => c.OnStarted());
    }

    internal void Update() => OnUpdate();

    internal void LateUpdate() => OnLateUpdate();

    internal void Resize() => OnResized();

    internal void Pause(bool paused) => OnPause(paused);

    internal void Focus(bool focused) => OnFocus(focused);

    internal void Quit() => OnQuit();

    internal void End()
    {
        if (!IsCreated)
            return;
        IsCreated = false;
        RefreshRunning();
        World.Unregister(this);
        Guard.Run(this, static c => c.OnDestroyed());
    }
}
