using System.Collections.Generic;
using System.Linq;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;

namespace Tervin.Quassel.Tools;

/// <summary>What the store's pictures show: sizes, languages and the levels of each.</summary>
public sealed class ScreenShotData
{
    /// <summary>Real seconds for a scene to come to rest.</summary>
    public float ReloadTime = 0.5f;

    /// <summary>Between the tap on the button and its pictures.</summary>
    public float SecondsBeforeScreenShot = 3;
    public string MenuSceneName = "Menu";
    public string GameSceneName = "Game";

    /// <summary>In pixels.</summary>
    public List<ScreenShotCapturer.Resolution> Resolutions = [];
    public List<Language> LanguageKeys = [];

    /// <summary>For each language its levels, with commas between them.</summary>
    public List<string> LanguageValues = [];

    public static ScreenShotData Instance => Settings.Find<ScreenShotData>();

    /// <summary>The levels by language; a language that is named twice has its latter ones.</summary>
    public OrderedDictionary<Language, string> LanguageDict
    {
        get
        {
            var levels = new OrderedDictionary<Language, string>();
            foreach (var (language, text) in LanguageKeys.Zip(LanguageValues))
                levels[language] = text;
            return levels;
        }
    }
}
