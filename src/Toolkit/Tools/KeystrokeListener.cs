using System;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;

namespace Tervin.Trellan.General;

/// <summary>Shortcuts for developers: calls back when all keys of a chord are down. Players have none.</summary>
public sealed class KeystrokeListener : IInitializable
{
    readonly List<KeystrokeData> _actions = [];
    [Resolve] readonly MonoActionManager _monoActionManager = null!;

    public void Initialize() => _monoActionManager.AddUpdateListener(CheckKeystrokes);

    /// <summary>The handle is whoever listens; all its chords are removed together.</summary>
    public void AddKeystrokeListener(object handle, Action? onKeyPressed, params Key[] keyCode)
    {
        if (onKeyPressed != null && App.IsDevelopment)
            _actions.Add(new KeystrokeData(handle, keyCode, onKeyPressed));
    }

    public void RemoveKeystrokeListeners(object handle) => _actions.RemoveAll(action => action.Handle == handle);

    public void RemoveAllListeners() => _actions.Clear();

    void CheckKeystrokes()
    {
        // By index: a callback may add or remove chords.
        for (var i = 0; i < _actions.Count; i++)
        {
            if (IsStruck(_actions[i].KeyCodes))
                _actions[i].Callback();
        }
    }

    static bool IsStruck(Key[] keys)
    {
        var isNew = false;
        foreach (var key in keys)
        {
            var isPressed = Input.IsPressed(key);
            if (!isPressed && !Input.IsHeld(key))
                return false;
            isNew |= isPressed;
        }
        return isNew;
    }

    sealed record KeystrokeData(object Handle, Key[] KeyCodes, Action Callback);
}
