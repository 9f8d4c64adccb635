using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Palvo.Tools;
using Tervin.Palvo.View;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>
/// A node in the tree of services. What it does not have itself, it asks of its parent: a service of the project is
/// seen by every scene, a service of a scene by that scene only.
/// </summary>
public partial class Context : Component
{
    static readonly List<Context> ActiveContexts = [];
    static readonly Dictionary<object, Context> TempDependentObjects = new(ReferenceEqualityComparer.Instance);

    readonly List<Context> _childContexts = [];
    readonly List<ContextInitializer> _contextInitializers = [];
    readonly List<IRefreshable> _refreshables = [];
    ServiceLocator? _serviceLocator;
    EventBus _eventBus = null!;
    StreamBus _streamBus = null!;
    TimerBus _timerBus = null!;
    Context? _parentContext;

    static Context() => App.Ended += static () =>
    {
        ActiveContexts.Clear();
        TempDependentObjects.Clear();
        OnContextChange = null;
    };

    /// <summary>A context has ended, or has received an object with marks for the administration panel.</summary>
    public static event Action<Context>? OnContextChange;

    /// <summary>Classes of installers, each made when the context is registered.</summary>
    public List<Type> Installers { get; } = [];

    /// <summary>Installers that stand in the scene.</summary>
    public List<MonoInstaller> MonoInstallers { get; } = [];

    /// <summary>Templates whose roots carry an installer; copied below the context.</summary>
    public List<Template> PrefabInstallers { get; } = [];

    public List<ScriptableObjectInstaller> ScriptableObjectInstallers { get; } = [];

    /// <summary>Whether the context has a canvas for views.</summary>
    public bool HasViewer { get; set; }

    /// <summary>The settings of that canvas.</summary>
    public ViewerProperties ViewerProperties { get; set; } = new();

    /// <summary>The name by which messages speak of this context.</summary>
    public string objectName { get; private set; } = "";

    /// <summary>Who follows an event, a stream or a timer of this context. A scene that has gone must have left none here.</summary>
    internal IEnumerable<(Type Type, Delegate Listener)> Followers => _eventBus.AllListeners.Concat(_streamBus.AllListeners).Concat(_timerBus.AllListeners);

    /// <summary>Takes its place in the tree and runs the installers, its own first and then those of its sub-contexts.</summary>
    internal void Register(Context? parent)
    {
        _serviceLocator = new ServiceLocator(this);
        _eventBus = new EventBus();
        _streamBus = new StreamBus();
        _timerBus = new TimerBus(() => Resolve<ITimerProvider>(typeof(TimerBus), id: null, throwIfNotFound: false));
        ActiveContexts.Add(this);
        _parentContext = parent.Exists() ? parent : null;
        objectName = Object.Name;

        RegisterItems();
        RegisterContexts();
    }

    /// <summary>Creates the services that do not wait to be asked for, here and in all sub-contexts.</summary>
    internal void Initialize()
    {
        // Whoever is created early must not miss what the later ones send, nor hear it before they are ready.
        EventBus.PauseSending();
        try
        {
            _serviceLocator!.Initialize();
            for (var i = 0; i < _childContexts.Count; i++)
                _childContexts[i].Initialize();
        }
        finally
        {
            EventBus.UnpauseSending();
        }
    }

    /// <summary>Adds a sub-context to a context that is running already.</summary>
    internal void LateRegisterContext(Context child)
    {
        _childContexts.Add(child);
        child.Register(this);
        child.Initialize();
    }

    /// <summary>Makes sure that the sub-contexts of a root context outlive the scene as it does.</summary>
    internal void CheckPersistence()
    {
        foreach (var child in _childContexts)
        {
            if (child.Object.Parent == null)
                child.Object.Persist();
            else if (child.Object.Root != Object.Root)
                throw SubcontextImpersistenceException.Create(child.Object.Name);
        }
    }

    internal void CheckRefresh(object service)
    {
        if (service is IRefreshable refreshable)
            _refreshables.Add(refreshable);
    }

    /// <summary>The context that created the object, or that is just initializing it.</summary>
    internal static Context GetContextForObject(object obj)
    {
        // The newest contexts are the busiest.
        for (var i = ActiveContexts.Count - 1; i >= 0; i--)
        {
            if (ActiveContexts[i]._serviceLocator!.ContainsServiceInstance(obj))
                return ActiveContexts[i];
        }
        return TempDependentObjects.GetValueOrDefault(obj) ?? throw ServiceNotFoundException.Create(obj.GetType());
    }

    protected override void OnUpdate()
    {
        if (_serviceLocator == null)
            return;
        var count = _refreshables.Count;
        for (var i = 0; i < count; i++)
        {
            try
            {
                _refreshables[i].Refresh();
            }
            catch (Exception exception)
            {
                SafeListenerExtensions.OnCatch(exception, _refreshables[i], nameof(IRefreshable.Refresh));
            }
        }
        _timerBus.Refresh();
    }

    protected override void OnDestroyed()
    {
        try
        {
            _serviceLocator?.ResetServices();
        }
        finally
        {
            AdminValueRegistry.RemoveByContext(this);
            AdminMethodRegistry.RemoveByContext(this);
            ActiveContexts.Remove(this);
            _parentContext?._childContexts.Remove(this);
            OnContextChange.SafeInvoke(this);
        }
    }
}
