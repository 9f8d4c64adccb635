using System;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.GameData.Internal;

/// <summary>Tells listeners each result of a service; whoever comes late hears the last one at once.</summary>
sealed class KeptResult
{
    Action<bool, string>? _listeners;
    (bool Success, string Data)? _last;

    public void Add(Action<bool, string> listener)
    {
        _listeners += listener;
        if (_last is var (success, data))
            listener.SafeInvoke(success, data);
    }

    public void Remove(Action<bool, string> listener) => _listeners -= listener;

    public void Tell(bool success, string data)
    {
        _last = (success, data);
        _listeners.SafeInvoke(success, data);
    }
}
