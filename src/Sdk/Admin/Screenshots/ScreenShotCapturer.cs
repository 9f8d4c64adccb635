using System;
using System.Collections;
using System.Globalization;
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Monetization;
using Tervin.Quassel.Native;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Tools;

/// <summary>Takes the store's pictures: of what is seen now, or of a list of levels in several languages, each in every size.</summary>
public static partial class ScreenShotCapturer
{
    const string FILE_PREFIX = "screenshot";
    const string SS_REMOVE_BG_KEY = "QZL.RemoveBg.Active";

    /// <summary>How much faster than in play everything finds its place.</summary>
    const float SettlingSpeed = 100;

    /// <summary>Above the scenes lies what no picture shows: ads, questions, the makers' tool.</summary>
    const int FirstLayerAbove = 1;

    static readonly Resolution[] DefaultResolutions =
        [Resolution.Create(1080, 1920), Resolution.Create(1242, 2688), Resolution.Create(1242, 2208), Resolution.Create(2048, 2732)];

    static ScreenShotCapturer() => App.Ended += Reset;

    /// <summary>Whether pictures are being taken. What a player could lose by time that passes has to wait.</summary>
    public static bool IsAtWork { get; private set; }

    /// <summary>Whether pictures keep nothing behind the game.</summary>
    internal static bool IsTransparent
    {
        get => Preferences.GetInt(SS_REMOVE_BG_KEY) == 1;
        set => Preferences.Set(SS_REMOVE_BG_KEY, value ? 1 : 0);
    }

    /// <summary>Takes what is seen now, in all sizes.</summary>
    /// <param name="language">A word for the files' names.</param>
    public static void CaptureScreenshots(string language) => Start(() => CaptureResolutions(language, null));

    /// <summary>Takes the menu and the levels that the settings name, in each language.</summary>
    public static void CaptureAllScreenshots() => Start(CaptureAll);

    /// <summary>Leaves the administration mode, for pictures in which nothing of it may be seen.</summary>
    public static void CleanExtra() => SuperUser.Leave();

    public static void AddExtra()
    {
        SuperUser.Activate();
        UIElements.ShowAdminTool(SuperUser.GetScreenshotActive());
    }

    // One at a time: a second run would take the first one's standstill for the game's own pace.
    static void Start(Func<IEnumerator> run)
    {
        if (!IsAtWork)
            CoroutineManager.Invoke(Work(run));
    }

    static IEnumerator Work(Func<IEnumerator> run)
    {
        var (timeScale, scene) = (Clock.Scale, Scenes.Active.Name);
        var (hasAdminButton, hasBanner) = (UIElements.AdminPanelButton.Active, !BannerPlaceholder.ManualDestroy);
        // Touches would meet things that are not where they are seen.
        var shield = new SceneObject(nameof(ScreenShotCapturer));
        shield.Persist();
        shield.Add<Hold>().StopsPlay = false;
        UIElements.HideAdminTool();
        // Only without a banner is there no room kept free for one.
        Ads.Banner.Destroy();
        IsAtWork = true;

        // Routines of their own: if one fails, what follows still runs, and the player gets the game back.
        yield return CoroutineManager.Invoke(Begin(run));
        yield return CoroutineManager.Invoke(GoBackTo(scene));
        NativeGallery.SetScreenResolution(Studio.Window.X, Studio.Window.Y);
        if (hasBanner)
            Ads.Banner.Create();
        UIElements.ShowAdminTool(SuperUser.GetScreenshotActive());
        UIElements.AdminPanelButton.Active = hasAdminButton;
        shield.Destroy();
        Clock.Scale = timeScale;
        IsAtWork = false;
    }

    static IEnumerator Begin(Func<IEnumerator> run)
    {
        _atWorkChanged.SafeInvoke(true);
        yield return run();
    }

    static IEnumerator GoBackTo(string scene)
    {
        _atWorkChanged.SafeInvoke(false);
        yield return LayOut(Studio.Window.X, Studio.Window.Y, scene);
    }

    static IEnumerator CaptureResolutions(string language, int? level)
    {
        Clock.Scale = 0;
        var sizes = ScreenShotData.Instance.Resolutions;
        foreach (var size in sizes.Count > 0 ? sizes : [.. DefaultResolutions])
        {
            var states = SaveScreens();
            yield return LayOut(size.width, size.height, Scenes.Active.Name);
            ReloadScreens(states);
            yield return Frames(2);
            Take(size, language, level);
            yield return null;
        }
    }

    /// <summary>Gives the game another size. What cannot take it in by itself begins its scene anew.</summary>
    static IEnumerator LayOut(int width, int height, string scene)
    {
        yield return Frames(2);
        NativeGallery.SetScreenResolution(width, height);
        yield return Frames(2);
        if (Screens.Count == 0 && scene == Scenes.Active.Name)
            yield break;
        Scenes.Load(scene);
        yield return Settle(ScreenShotData.Instance.ReloadTime);
        Clock.Scale = 0;
    }

    /// <summary>Lets movements pass in no time. Scenes may set a pace of their own, so it is set again and again.</summary>
    static IEnumerator Settle(float seconds)
    {
        for (var end = Clock.RealTime + seconds; Clock.RealTime < end;)
        {
            Clock.Scale = SettlingSpeed;
            yield return null;
        }
    }

    static IEnumerator Frames(int count)
    {
        for (var i = 0; i < count; i++)
            yield return Wait.FrameEnd;
    }

    static void Take(Resolution size, string language, int? level)
    {
        var isTransparent = IsTransparent;
        if (isTransparent)
            _removeBackground.SafeInvoke();
        var picture = Studio.Take(FirstLayerAbove, isTransparent);
        var (ofLevel, ofBackground) = (level is { } number ? $"_level{number}" : "", isTransparent ? "_transparent" : "");
        var name = string.Create(
            CultureInfo.InvariantCulture,
            $"{FILE_PREFIX}_{size.width}x{size.height}_{Clock.Now:yyyyMMdd_HHmmss}_{language}{ofLevel}{ofBackground}.png");
        ConsoleLog.Write("Saving screenshot: " + name);
        NativeGallery.SaveImageToGallery(picture, picture.Length, name);
    }

    static IEnumerator CaptureAll()
    {
        var data = ScreenShotData.Instance;
        foreach (var (language, text) in data.LanguageDict)
        {
            if (text == "")
                continue;
            var levels = text.Split(',').Select(static number => int.Parse(number, CultureInfo.InvariantCulture)).ToList();
            if (_setLanguage != null)
                yield return CoroutineManager.Invoke(_setLanguage(language.ToString()));
            yield return CaptureLevel(levels[0], data.MenuSceneName, language, settlingTime: data.ReloadTime + 1);
            foreach (var level in levels)
                yield return CaptureLevel(level, data.GameSceneName, language, data.ReloadTime);
        }
    }

    static IEnumerator CaptureLevel(int level, string sceneName, Language language, float settlingTime)
    {
        _setLevelBefore.SafeInvoke(level);
        yield return Frames(2);
        Scenes.Load(sceneName);
        yield return Settle(settlingTime);
        _setLevelAfter.SafeInvoke(level);
        yield return Frames(2);
        yield return CaptureResolutions(language.ToString(), level);
    }

    /// <summary>The size of a picture in pixels.</summary>
    public struct Resolution
    {
        public int width;
        public int height;

        public static Resolution Create(int width, int height) => new() { width = width, height = height };
    }
}
