using System;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Core;

namespace Tervin.Trellan.General;

/// <summary>Counts how often the player has entered each kind of scene.</summary>
public sealed class SceneCountTracker : IInitializable, IDismissible
{
    const string PD_DOMAIN = "GameUtils";
    const string PD_SCENE_VIEW_COUNT_PREFIX = "scene_view_count_";

    static string _LastSceneName = "";

    static SceneCountTracker() => App.Ended += static () => _LastSceneName = "";

    static string ActiveScene => GetLogicalSceneName(Scenes.Active.Name);

    public void Initialize()
    {
        // Before the first scene there is none to count.
        if (ActiveScene != "")
            IncrementCount(ActiveScene);
        Scenes.Loaded += CountScene;
    }

    public void Dismiss() => Scenes.Loaded -= CountScene;

    /// <summary>Counts a scene that was entered; the same kind twice in a row counts once.</summary>
    public void IncrementCount(string sceneName)
    {
        if (sceneName == _LastSceneName)
            return;
        _LastSceneName = sceneName;
        PersistentData.Set(Key(sceneName), Stored(sceneName) + 1, PD_DOMAIN);
    }

    /// <summary>How often the player has seen a kind of scene, the present one included.</summary>
    public static int GetCount(string sceneName) =>
        Stored(sceneName) + (sceneName == ActiveScene && sceneName != _LastSceneName ? 1 : 0);

    public static string GetLogicalSceneName(string sceneName)
    {
        if (Has("Load"))
            return "Loader";
        if (Has("Menu"))
            return "Menu";
        if (Has("Daily"))
            return "DailyGame";
        if (Has("Bonus"))
            return "BonusGame";
        return Has("Game") ? "Game" : sceneName.Replace("Scene", "");

        bool Has(string part) => sceneName.Contains(part, StringComparison.Ordinal);
    }

    void CountScene(Tervin.Engine.Scene scene) => IncrementCount(GetLogicalSceneName(scene.Name));

    static int Stored(string sceneName) => PersistentData.Get(Key(sceneName), 0, PD_DOMAIN);

    static string Key(string sceneName) => PD_SCENE_VIEW_COUNT_PREFIX + sceneName.ToLowerInvariant();
}
