using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Tools;

// What the game does for its pictures.
public static partial class ScreenShotCapturer
{
    static readonly Dictionary<string, (Func<string> Save, Action<string> Reload, int Priority)> Screens = [];

    static Action<bool>? _atWorkChanged;
    static Action? _removeBackground;
    static Action<int>? _setLevelBefore;
    static Action<int>? _setLevelAfter;
    static Func<string, IEnumerator>? _setLanguage;

    static List<KeyValuePair<string, (Func<string> Save, Action<string> Reload, int Priority)>> ByPriority =>
        [.. Screens.OrderByDescending(static screen => screen.Value.Priority)];

    /// <summary>Lets a screen keep its state while its scene begins anew in each size. The higher priority comes first.</summary>
    public static void AddListener(string key, Func<string> saveAction, Action<string> reloadAction, int priority) =>
        Screens[key] = (saveAction, reloadAction, priority);

    public static void RemoveListener(string key) => Screens.Remove(key);

    /// <summary>Hears when pictures begin and end: afterwards the player must find everything as it was.</summary>
    public static void AddAtWorkListener(Action<bool> atWorkChanged) => _atWorkChanged += atWorkChanged;

    public static void RemoveAtWorkListener(Action<bool> atWorkChanged) => _atWorkChanged -= atWorkChanged;

    /// <summary>Hides what a transparent picture must not show.</summary>
    public static void AddRemoveBgListener(Action removeBackground) => _removeBackground += removeBackground;

    public static void RemoveRemoveBgListener(Action removeBackground) => _removeBackground -= removeBackground;

    /// <summary>Lets the game show a level, before its scene is loaded and after.</summary>
    public static void AddSetLevelListener(Action<int>? setLevelBefore, Action<int>? setLevelAfter)
    {
        _setLevelBefore += setLevelBefore;
        _setLevelAfter += setLevelAfter;
    }

    public static void RemoveSetLevelListener(Action<int>? setLevelBefore, Action<int>? setLevelAfter)
    {
        _setLevelBefore -= setLevelBefore;
        _setLevelAfter -= setLevelAfter;
    }

    /// <summary>Changes the language of the game, given by its name; there is one such routine.</summary>
    public static void AddSetLanguageListener(Func<string, IEnumerator> setLanguage) => _setLanguage = setLanguage;

    public static void RemoveSetLanguageListener(Func<string, IEnumerator> setLanguage)
    {
        if (_setLanguage == setLanguage)
            _setLanguage = null;
    }

    static Dictionary<string, string> SaveScreens() => ByPriority.ToDictionary(static screen => screen.Key, static screen => screen.Value.Save());

    static void ReloadScreens(Dictionary<string, string> states)
    {
        foreach (var (key, screen) in ByPriority)
            screen.Reload.SafeInvoke(states.GetValueOrDefault(key, ""));
    }

    static void Reset()
    {
        Screens.Clear();
        _atWorkChanged = null;
        _removeBackground = null;
        _setLevelBefore = _setLevelAfter = null;
        _setLanguage = null;
        IsAtWork = false;
    }
}
