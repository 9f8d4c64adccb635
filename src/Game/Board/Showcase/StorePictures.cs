/*
 * Lets the screenshot capturer lead the game through levels and languages, then undoes it.
 * Initialize attaches the listeners; KeepState notes the language and the stored level when work
 * starts, and ShowLevel notes the stored level again before each visit. When work ends, KeepState
 * shows the place, restores the language, ends the visit and writes the noted levels back.
 */
using System.Collections;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Backgrounds;
using Tervin.Trellan.General;
using Tervin.Trellan.Progress;
using Velk.Board.Session;

namespace Velk.Board.Showcase;

/// <summary>Shows the store's pictures whatever level and language they need, and gives the player back what was there before.</summary>
public sealed class StorePictures : IInitializable, IDismissible
{
    [Resolve] readonly PlaceStage _place = null!;
    [Resolve] readonly ILanguageService _languages = null!;
    [Resolve] readonly ProgressTracker _progress = null!;
    [Resolve] readonly PersistentDataManager _store = null!;

    /// <summary>The levels that the player has begun, by the domains in which they are kept.</summary>
    readonly Dictionary<string, string?> _begunLevels = [];

    Language _language;

    /// <summary>
    /// Built anew at each read, so it follows the current language: after ShowLanguage it can name
    /// another entry of the store.
    /// </summary>
    string Domain => $"{new LevelSessionScope().ScopeKey}_{_languages.CurrentLevelDataKey}";

    public void Initialize()
    {
        ScreenShotCapturer.AddAtWorkListener(KeepState);
        ScreenShotCapturer.AddRemoveBgListener(HidePlace);
        ScreenShotCapturer.AddSetLevelListener(ShowLevel, null);
        ScreenShotCapturer.AddSetLanguageListener(ShowLanguage);
    }

    public void Dismiss()
    {
        ScreenShotCapturer.RemoveAtWorkListener(KeepState);
        ScreenShotCapturer.RemoveRemoveBgListener(HidePlace);
        ScreenShotCapturer.RemoveSetLevelListener(ShowLevel, null);
        ScreenShotCapturer.RemoveSetLanguageListener(ShowLanguage);
    }

    [AdminMethod("Store Pictures/Take All")]
    public void TakeAll() => ScreenShotCapturer.CaptureAllScreenshots();

    void KeepState(bool isAtWork)
    {
        if (isAtWork)
        {
            _language = _languages.Current;
            KeepBegunLevel();
            return;
        }
        ShowPlace(true);
        _languages.SetLanguage(_language);
        _progress.EndVisit();
        // Comes after EndVisit, so that the player's own values are written last. A domain that
        // had no value gets null.
        foreach (var (domain, level) in _begunLevels)
            _store.Set(LevelSessionTracker.Key, domain, level);
        // Left in place, these values would make TryAdd ignore newer ones in the next run.
        _begunLevels.Clear();
    }

    void HidePlace() => ShowPlace(false);

    void ShowPlace(bool isShown)
    {
        _place.Object.Active = isShown;
        // The season lies on the place.
        if (Scenes.Find<BackgroundView>() is { } season)
            season.Object.Active = isShown;
    }

    /// <summary>
    /// The first value of a domain wins: with levels 3 and 7 visited in the same domain, the second
    /// call changes nothing.
    /// </summary>
    void KeepBegunLevel() => _begunLevels.TryAdd(Domain, _store.Get<string>(LevelSessionTracker.Key, Domain, null));

    void ShowLevel(int level)
    {
        KeepBegunLevel();
        _progress.Visit(level);
    }

    /// <summary>
    /// Parse throws on a name that is not in Language, and it minds the case.
    /// </summary>
    IEnumerator ShowLanguage(string name)
    {
        _languages.SetLanguage(System.Enum.Parse<Language>(name));
        yield break;
    }
}
