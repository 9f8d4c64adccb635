using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Tools;

/// <summary>Every text that the player reads, by its key, in the language that was chosen or else in that of the computer.</summary>
public static class Localization
{
    const string LANGUAGE_KEY = "QZL.Localization.Language";

    static readonly Dictionary<string, Action<string>> _CallbackDict = [];
    static TextTable? _instance;

    static Localization() => App.Ended += static () =>
    {
        _instance = null;
        _CallbackDict.Clear();
    };

    static LocalizationData Tables => DeveloperData.Instance.LocalizationData;

    static TextTable? Instance
    {
        get
        {
            if (_instance == null)
                Speak(GetLanguage());
            return _instance;
        }
    }

    /// <summary>Whether the player has chosen a language; otherwise it is that of the computer.</summary>
    public static bool IsChosen => Preferences.Has(LANGUAGE_KEY);

    public static Language GetLanguage()
    {
        if (Preferences.Has(LANGUAGE_KEY))
        {
            if (Enum.TryParse<Language>(Preferences.GetText(LANGUAGE_KEY), out var chosen) && Tables.ContainsKey(chosen))
                return chosen;
            Preferences.Delete(LANGUAGE_KEY);
        }
        return DeviceLanguage.Current is { } own && Tables.ContainsKey(own) ? own : Language.English;
    }

    /// <summary>Speaks another language from now on, and says all texts anew to those who show them.</summary>
    public static void SetLanguage(Language language)
    {
        if (!Tables.TryGetValue(language, out var table))
        {
            Log.Warning(Tag.LOCALIZATION, $"{language} data can not be found");
            return;
        }
        if (language == GetLanguage())
        {
            Log.Warning(Tag.LOCALIZATION, $"{language} is already selected");
            return;
        }
        Preferences.Set(LANGUAGE_KEY, language.ToString());
        if (_instance == table)
            return;
        Speak(language);
        RefreshListeners();
    }

    /// <summary>The text of a key; "%@" when it has none.</summary>
    public static string GetText(string key) => Instance?.Find(key) ?? TextTable.Missing;

    public static string GetText(string key, Language language) => Tables.GetValueOrDefault(language)?.Find(key) ?? TextTable.Missing;

    public static Language[] GetAvailableLanguages() => [.. Tables.Keys];

    /// <summary>Calls with the text of a key each time the language has changed.</summary>
    public static void AddListener(string key, Action<string> callback) => _CallbackDict[key] = _CallbackDict.GetValueOrDefault(key) + callback;

    public static void RemoveListener(string key, Action<string> callback)
    {
        if (!_CallbackDict.TryGetValue(key, out var callbacks))
            return;
        if (callbacks - callback is { } left)
            _CallbackDict[key] = left;
        else
            _CallbackDict.Remove(key);
    }

    static void Speak(Language language)
    {
        _instance = Tables.GetValueOrDefault(language);
        Screen.ReadsFromRight = language.IsRtl();
    }

    static void RefreshListeners()
    {
        // A copy, since those who are called may close a view and so leave the list.
        foreach (var (key, callbacks) in _CallbackDict.ToArray())
        {
            foreach (var callback in Delegate.EnumerateInvocationList(callbacks))
            {
                if (callback.CleanInvoke(GetText(key)) == null)
                    RemoveListener(key, callback);
            }
        }
    }
}
