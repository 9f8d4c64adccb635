using System;
using Tervin.Engine;
using Tervin.Quassel.Core.Internal;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Core;

/// <summary>The SDK's one place in the scene: it hears the engine and passes on each frame, pause, focus and the end.</summary>
public abstract class BaseMonoManager : Component
{
    static Action? _onUpdate;
    static Action<bool>? _onPause;
    static Action? _onQuit;
    static Action<bool>? _onFocus;
    static BaseMonoManager? _instance;

    static BaseMonoManager() => App.Ended += static () =>
    {
        _onUpdate = _onQuit = null;
        _onPause = _onFocus = null;
        _instance = null;
    };

    internal static void AddUpdateListener(Action action)
    {
        CreateInstance();
        _onUpdate += action;
    }

    internal static void AddPauseListener(Action<bool> action)
    {
        CreateInstance();
        _onPause += action;
    }

    internal static void AddFocusListener(Action<bool> action)
    {
        CreateInstance();
        _onFocus += action;
    }

    internal static void AddQuitListener(Action action)
    {
        CreateInstance();
        _onQuit += action;
    }

    internal static void RemoveUpdateListener(Action action) => _onUpdate -= action;

    internal static void RemovePauseListener(Action<bool> action) => _onPause -= action;

    internal static void RemoveFocusListener(Action<bool> action) => _onFocus -= action;

    internal static void RemoveQuitListener(Action action) => _onQuit -= action;

    internal static void InvokeOnUpdate() => _onUpdate.SafeInvoke();

    internal static void InvokeOnPause(bool paused) => _onPause.SafeInvoke(paused);

    internal static void InvokeOnFocus(bool focused) => _onFocus.SafeInvoke(focused);

    internal static void InvokeOnQuit() => _onQuit.SafeInvoke();

    protected override void OnUpdate() => InvokeOnUpdate();

    protected override void OnFocus(bool focused) => InvokeOnFocus(focused);

    protected override void OnQuit() => InvokeOnQuit();

    static void CreateInstance()
    {
        if (_instance != null)
            return;
        var hub = new SceneObject(typeof(BaseMonoManager).FullName!);
        _instance = (BaseMonoManager)hub.Add(ReflectionHelper.GetServiceType(typeof(BaseMonoManager)));
        hub.Persist();
    }
}
