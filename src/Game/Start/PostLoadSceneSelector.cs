using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;
using Tervin.Trellan.General.LanguageSelection;

namespace Velk.Start;

using Scene = Tervin.Trellan.General.Scene;

/// <summary>Chooses where a loaded game begins: in the menu, with the question for a language, or at once in the first level.</summary>
public sealed class PostLoadSceneSelector
{
    /// <summary>The game's name and what decorates the place make way for the first level.</summary>
    const float Farewell = 0.2f;

    [Resolve] readonly FirstLaunchTracker _firstLaunch = null!;
    [Resolve] readonly LanguageSelectionAutoSkipPolicy _policy = null!;
    [Resolve] readonly LanguageEnvironment _environment = null!;
    [Resolve] readonly ILanguageService _languageService = null!;
    [Resolve] readonly SceneLoader _sceneLoader = null!;
    [Resolve] readonly LoaderUILayoutController _layout = null!;

    public void SelectPostLoadScene()
    {
        if (_firstLaunch.HasSelectedLanguage)
        {
            _sceneLoader.Load(Scene.Menu, skipTransition: true);
            return;
        }

        var input = _environment.CaptureSkipInput(hasSelectedLanguageBefore: false);
        // With a single language there is nothing to ask.
        if (input.SupportedLanguages.Count > 1 && (_firstLaunch.HasSeenLanguageScreen || !_policy.ShouldSkip(input)))
        {
            _layout.HideWait();
            this.SendEvent(new LanguageSelectionOpenCommand(LanguageSelectionMode.FirstLaunch));
            return;
        }
        _languageService.SetLanguage(input.PhoneLanguage);
        _firstLaunch.MarkLanguageSelected();
        _layout.FadeAway(Farewell);
        Tweens.Call(Farewell, () => _sceneLoader.Load(Scene.Game, skipTransition: true)).InRealTime();
    }
}
