using System;
using System.Collections;
using System.Collections.Generic;
using System.Threading.Tasks;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Tools.Misc;

/// <summary>Brings work from other threads to the main thread, where it runs in order at the start of a frame.</summary>
public static class MainThreadDispatcher
{
    static readonly Queue<Action?> ExecutionQueue = new();

    static MainThreadDispatcher() => App.Ended += static () =>
    {
        lock (ExecutionQueue)
            ExecutionQueue.Clear();
    };

    internal static void Init() => BaseMonoManager.AddUpdateListener(OnUpdate);

    /// <summary>May be called from any thread.</summary>
    public static void Enqueue(Action? action)
    {
        lock (ExecutionQueue)
            ExecutionQueue.Enqueue(action);
    }

    public static void Enqueue(IEnumerator routine) => Enqueue(() => CoroutineManager.Invoke(routine));

    /// <summary>The task ends when the action has run, with the action's failure if it had one.</summary>
    public static Task EnqueueAsync(Action action)
    {
        var completion = new TaskCompletionSource();
        Enqueue(() =>
        {
            try
            {
                action();
                completion.SetResult();
            }
            catch (Exception exception)
            {
                completion.SetException(exception);
            }
        });
        return completion.Task;
    }

    /// <summary>The returned task ends with the given one, as a success also when that was cancelled.</summary>
    public static Task EnqueueAsync(Task task)
    {
        var completion = new TaskCompletionSource();
        Enqueue(() => task.ContinueWith(ended =>
        {
            if (ended.Exception is { } failure)
                completion.SetException(failure.InnerExceptions);
            else
                completion.SetResult();
        }, TaskScheduler.Default));
        return completion.Task;
    }

    static void OnUpdate()
    {
        while (true)
        {
            Action? action;
            // Not held while the action runs: one that waits for another thread must not keep that thread from adding.
            lock (ExecutionQueue)
            {
                if (!ExecutionQueue.TryDequeue(out action))
                    return;
            }
            action.SafeInvoke();
        }
    }
}
