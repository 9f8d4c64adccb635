using System;
using System.Collections;
using Tervin.Engine;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Core;

/// <summary>Runs the SDK's routines and delayed calls; no change of scene cuts them short.</summary>
public sealed class CoroutineManager : Component
{
    static CoroutineManager? _instance;

    static CoroutineManager() => App.Ended += static () => _instance = null;

    static CoroutineManager Instance
    {
        get
        {
            if (_instance != null)
                return _instance;
            var host = new SceneObject(nameof(CoroutineManager));
            _instance = host.Add<CoroutineManager>();
            host.Persist();
            return _instance;
        }
    }

    public static Routine Invoke(IEnumerator routine) => Instance.StartRoutine(routine);

    public static Routine Invoke(Func<IEnumerator> routine) => Invoke(routine());

    public static void Stop(Routine? routine) => routine?.Stop();

    public static Routine InvokeAfterSecondsRealtime(Action? action, float seconds) =>
        Invoke(After(Wait.RealSeconds(seconds), action));

    public static Routine InvokeAfterSecondsRealtime<T>(Action<T>? action, T value, float seconds) =>
        InvokeAfterSecondsRealtime(action == null ? null : () => action(value), seconds);

    /// <summary>Calls at once for 0 frames, in the next frame for 1.</summary>
    public static Routine InvokeAfterFrames(Action? action, int frameCount) => Invoke(AfterFrames(action, frameCount));

    public static Routine InvokeAfterConnection(Action? action) =>
        Invoke(After(Wait.Until(static () => ConnectionListener.Reachable), action));

    /// <summary>Fetches a text; the callback gets an empty one when that fails or takes longer than the seconds given.</summary>
    public static Routine SendWebRequest(string url, Action<string>? callback, int timeout) => Invoke(Fetch(url, callback, timeout));

    static IEnumerator After(Wait wait, Action? action)
    {
        yield return wait;
        action?.Invoke();
    }

    static IEnumerator AfterFrames(Action? action, int frameCount)
    {
        for (var i = 0; i < frameCount; i++)
            yield return null;
        action?.Invoke();
    }

    static IEnumerator Fetch(string url, Action<string>? callback, int timeout)
    {
        var request = new WebRequest(url) { TimeLimit = timeout };
        yield return request.Send();
        callback.SafeInvoke(request.Succeeded ? request.Text : "");
    }
}
