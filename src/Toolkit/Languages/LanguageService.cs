/*
 * Connects the language held by Localization with the catalog of languages on offer. At startup it
 * may move the player back to a language already played, then reports the result to analytics.
 * Later changes go through SetLanguage, which checks, switches, reports and finally announces
 * them. The service keeps no language of its own: Current is always read from Localization.
 */
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Progress;

namespace Tervin.Trellan.General.LanguageSelection;

/// <summary>Changes the language of the whole game.</summary>
public sealed class LanguageService : ILanguageService, IInitializable
{
    const string EVT_LANGUAGE_CHANGED = "language_changed";
    const string PARAM_FROM = "from";
    const string PARAM_TO = "to";
    const string USER_PROPERTY_LANGUAGE = "language";

    [Resolve] readonly LanguageCatalogProvider _catalog = null!;

    public Language Current => Localization.GetLanguage();

    public string CurrentLevelDataKey
    {
        get
        {
            if (_catalog.TryGetByLanguage(Current, out var entry))
                return entry.BaseFolderKey;
            ConsoleLog.Error($"[LanguageService] No catalog entry for current language '{Current}'. Falling back to '{LanguageFolders.Default}'.");
            return LanguageFolders.Default;
        }
    }

    public IReadOnlyList<LanguageCatalogEntry> AvailableLanguages => _catalog.Entries;

    public void Initialize()
    {
        // Comes before the report, so that analytics gets the language the player ends up with.
        KeepPlayedLanguage();
        Analytics.SetUserProperty(USER_PROPERTY_LANGUAGE, Current.ToString());
    }

    public void SetLanguage(Language language)
    {
        // Read before the switch, because Current would give the new language afterwards.
        var old = Current;
        if (language == old)
            return;
        // Both must know the language: the catalog for its levels, Localization for its texts.
        // Otherwise nothing changes.
        if (!_catalog.TryGetByLanguage(language, out _) || !Localization.GetAvailableLanguages().Contains(language))
        {
            ConsoleLog.Error($"[LanguageService] SetLanguage rejected: '{language}' is not in the catalog.");
            return;
        }
        Localization.SetLanguage(language);
        Analytics.SetUserProperty(USER_PROPERTY_LANGUAGE, language.ToString());
        Analytics.LogEvent(EVT_LANGUAGE_CHANGED, [new EventParam(PARAM_FROM, old.ToString()), new EventParam(PARAM_TO, language.ToString())]);
        // Sent last, so that receivers reading Current or CurrentLevelDataKey already find the new
        // language.
        this.SendEvent(new LanguageChangedEvent(language));
    }

    // The computer's language may have come on offer since: who has got somewhere in another one stays there.
    void KeepPlayedLanguage()
    {
        if (Localization.IsChosen || ProgressTracker.LevelIn(CurrentLevelDataKey) > 1)
            return;
        // With the current language at level 1, German at 7 and French at 12, French wins; on a
        // tie, the earlier catalog entry does. If all are at level 1, nothing changes. This switch
        // sends no LanguageChangedEvent.
        var furthest = _catalog.Entries.MaxBy(entry => ProgressTracker.LevelIn(entry.BaseFolderKey));
        if (furthest != null && furthest.Language != Current && ProgressTracker.LevelIn(furthest.BaseFolderKey) > 1)
            Localization.SetLanguage(furthest.Language);
    }
}
