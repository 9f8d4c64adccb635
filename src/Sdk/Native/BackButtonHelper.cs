using System;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Native;

/// <summary>Tells one listener of the back key.</summary>
public static class BackButtonHelper
{
    static Action? _OnBackButtonPressed;
    static bool _IsListening;

    static BackButtonHelper() => App.Ended += static () => (_OnBackButtonPressed, _IsListening) = (null, false);

    public static void SetBackButtonListener(Action listener)
    {
        // Devices of that store have no such key.
        if (ResourceData.Instance.BuildStore == Store.AppStore)
            return;
        _OnBackButtonPressed = listener;
        if (!_IsListening)
            BaseMonoManager.AddUpdateListener(OnUpdate);
        _IsListening = true;
    }

    public static void Clear()
    {
        _OnBackButtonPressed = null;
        if (_IsListening)
            BaseMonoManager.RemoveUpdateListener(OnUpdate);
        _IsListening = false;
    }

    static void OnUpdate()
    {
        if (Input.IsPressed(Key.Escape))
            _OnBackButtonPressed.SafeInvoke();
    }
}
