/*
 * Plays through the screen for choosing a language, at the first launch and from the settings.
 * Open sends the command that shows the view, Tap picks a language by its written name, and the
 * tests then look at the active scene to see where the player has ended up.
 */
using System;
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.GameData;
using Tervin.Trellan.General;
using Tervin.Trellan.General.LanguageSelection;
using Tervin.Trellan.Look;
using Xunit;

namespace Velk.Tests.Toolkit.Languages;

public sealed class LanguageSelectionTests : IDisposable
{
    readonly ToolkitRun _run = new();
    /// <summary>
    /// Comes after the run on purpose: fields are set in the order in which they are written, and
    /// the scene's services need a running program.
    /// </summary>
    readonly SceneServices _scene = new(typeof(LanguageSelectionViewInstaller));

    public void Dispose() => _run.Dispose();

    [Fact]
    public void Before_the_first_level_a_tap_speaks_the_language_and_only_the_play_button_leads_on()
    {
        var view = Open(LanguageSelectionMode.FirstLaunch);
        Tap("Türkçe");
        Assert.Equal(Language.Turkish, _scene.Get<ILanguageService>().Current);
        Assert.Equal("Oyna", view.PlayButton.Get<Caption>()!.Text);

        // The stack reports the close as handled, but the view stays and the language does not yet
        // count as chosen. Only the play button settles both.
        Assert.True(_scene.Get<PopupStack>().CloseTopIfDismissible());
        _run.Host.Run(1);
        Assert.True(view.Exists());
        Assert.False(_run.Get<FirstLaunchTracker>().HasSelectedLanguage);

        _run.Host.Tap(view.PlayButton);
        _run.Host.Run(1);
        Assert.Equal("GameScene", Scenes.Active.Name);
        Assert.True(_run.Get<FirstLaunchTracker>().HasSelectedLanguage);
    }

    /// <summary>
    /// English is already spoken, so choosing it leaves the active scene as it was; another
    /// language loads the menu again so that its texts are written anew.
    /// </summary>
    [Theory]
    [InlineData("Türkçe", "MenuScene")]
    [InlineData("English", "Loader")]   // nothing has changed
    public void From_the_settings_the_menu_is_written_anew_however_the_screen_closes(string choice, string expectedScene)
    {
        Open(LanguageSelectionMode.FromSettings);
        Tap(choice);
        _scene.Get<PopupStack>().CloseTopIfDismissible();
        // What was written before is not seen once more.
        Assert.Equal(choice != "English", Scenes.Find<TransitionOverlay>() != null);
        _run.Host.Run(1);
        Assert.Equal(expectedScene, Scenes.Active.Name);
    }

    LanguageSelectionView Open(LanguageSelectionMode mode)
    {
        // The command opens the view, and it can be tapped only after its second of opening.
        _scene.SendEvent(new LanguageSelectionOpenCommand(mode));
        _run.Host.Run(1);
        return Scenes.Find<LanguageSelectionView>()!;
    }

    void Tap(string language)
    {
        var labels = Scenes.Active.Roots.SelectMany(static root => root.AllInChildren<Label>());
        // The name must match exactly. First takes the topmost match in the order of the roots and
        // throws if the language is not offered.
        _run.Host.Tap(labels.First(label => label.Text == language));
    }
}
