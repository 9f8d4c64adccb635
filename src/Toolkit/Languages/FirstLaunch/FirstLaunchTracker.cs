/*
 * Keeps two independent flags in persistent data, both false until marked. Having seen the screen
 * doesn't imply a choice, and StarterCoinGranter relies on the choice alone to recognise earlier
 * players.
 */
using Tervin.Palvo.ServiceLocator;

namespace Tervin.Trellan.General.LanguageSelection;

/// <summary>Remembers whether the player has been asked for a language, and has chosen one.</summary>
public sealed class FirstLaunchTracker
{
    /// <summary>
    /// These names address stored values; changing one makes returning players look new.
    /// </summary>
    const string DOMAIN = "LanguageSelection";
    const string HAS_SELECTED_LANGUAGE_KEY = "HasSelectedLanguage";
    const string HAS_SEEN_SCREEN_KEY = "HasSeenLanguageScreen";

    [Resolve] readonly PersistentDataManager _data = null!;

    public bool HasSelectedLanguage => _data.Get(HAS_SELECTED_LANGUAGE_KEY, DOMAIN, false);

    public bool HasSeenLanguageScreen => _data.Get(HAS_SEEN_SCREEN_KEY, DOMAIN, false);

    public void MarkLanguageSelected() => _data.Set(HAS_SELECTED_LANGUAGE_KEY, DOMAIN, true);

    public void MarkLanguageScreenSeen() => _data.Set(HAS_SEEN_SCREEN_KEY, DOMAIN, true);
}
