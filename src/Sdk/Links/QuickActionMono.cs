using System;
using Tervin.Engine;

namespace Tervin.Quassel.Tools;

/// <summary>For platforms that send a used shortcut as a message to an object of this name.</summary>
public sealed class QuickActionMono : Component
{
    static string? _data;
    static Action<string>? _listeners;

    static QuickActionMono() => App.Ended += static () => (_data, _listeners) = (null, null);

    public static void AddListener(Action<string> listener)
    {
        if (_data != null)
            listener(_data);
        _listeners += listener;
    }

    public void OnQuickActionTriggered(string action)
    {
        _data = action;
        _listeners?.Invoke(action);
    }

    protected override void OnCreated()
    {
        Object.Name = nameof(QuickActionMono);
        Object.Persist();
    }
}
