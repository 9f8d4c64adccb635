/*
 * Runs the composed program without a window and follows which scene is active: Loader first, then
 * Game for a new player or Menu for one who has played before. Each test sets its starting point
 * through what it hands to HeadlessProgram, be it options, recorded services or a definition from
 * At that writes preferences. The tests move time on themselves with Run and Frames, so their
 * durations are part of what is checked.
 */
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General.LanguageSelection;
using Tervin.Trellan.Play;
using Velk.Desktop;
using Xunit;

namespace Velk.Tests.Game;

public sealed class StartTests
{
    [Fact]
    public void A_new_player_begins_with_the_first_level_and_from_then_on_in_the_menu()
    {
        using var program = new HeadlessProgram(Composition.Create());
        program.Host.Run(3);
        Assert.Equal("Game", Scenes.Active.Name);

        // Escape leads home, the large button back.
        program.Host.Press(Key.Escape);
        program.Host.Run(2);
        Assert.Equal("Menu", Scenes.Active.Name);
        program.Host.Tap(Scenes.Find<PlayButtonView>()!.Button);
        program.Host.Run(2);
        Assert.Equal("Game", Scenes.Active.Name);

        // The data folder stays the same, so the player is no longer new. Host is replaced by
        // another object here and must be read from the program again.
        program.Restart();
        program.Host.Run(3);
        Assert.Equal("Menu", Scenes.Active.Name);
        program.Host.Press(Key.Escape);
        // In the menu Escape minimizes the program, whereas in the game it led to the menu.
        Assert.Equal(1, program.Host.Services.Minimizations);

        var complaints = string.Join('\n', program.Lines.Where(line => line.Kind != LogKind.Ordinary));
        // The collected lines serve as the message, so a failure shows what was logged.
        Assert.True(complaints == "", complaints);
    }

    [Theory]
    [InlineData("es-MX", "MX", Language.Spanish)]
    [InlineData("ar-EG", "EG", Language.Arabic)]
    [InlineData("de-AT", "AT", Language.German)]
    [InlineData("fr-CA", "CA", Language.French)]
    [InlineData("ca-ES,es-ES", "ES", Language.Spanish)]
    [InlineData("en-US", "DE", Language.English, true)]   // not spoken there
    [InlineData("es-419", "419", Language.Spanish, true)]   // no country
    [InlineData("it-IT", "IT", Language.English, true)]   // not on offer
    [InlineData("", "", Language.English, true)]
    public void A_new_player_is_spoken_to_in_the_computers_language_and_asked_only_where_that_is_a_guess(
        string languages, string region, Language expected, bool isAsked = false)
    {
        // The order of the languages counts: "ca-ES,es-ES" becomes two entries, and Spanish is
        // reached through the second without a question.
        var computer = new RecordedServices { Languages = languages.Split(','), Region = region };
        using var program = new HeadlessProgram(Composition.Create(), services: computer);
        program.Host.Run(3);

        Assert.Equal(expected, Localization.GetLanguage());
        Assert.Equal(isAsked, Scenes.Find<LanguageSelectionView>() != null);
        // While the question is open the program waits in the Loader, even after three seconds.
        Assert.Equal(isAsked ? "Loader" : "Game", Scenes.Active.Name);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_loading_screen_stays_two_seconds_with_or_without_a_network(bool isOnline)
    {
        using var program = new HeadlessProgram(Composition.Create(), new AppOptions { IsOnline = isOnline });
        program.Host.Run(1.9);
        Assert.Equal("Loader", Scenes.Active.Name);
        // The two checks enclose the change of scene: still Loader at 1.9 seconds, Game by 2.3.
        program.Host.Run(0.4);
        Assert.Equal("Game", Scenes.Active.Name);
    }

    [Theory]
    [InlineData(9, "")]
    [InlineData(10, "Hard")]
    public void The_play_button_warns_of_a_hard_level_and_wakes_when_the_menu_has_settled(int level, string badge)
    {
        using var program = new HeadlessProgram(At(level));
        // Stops at the first frame in which the menu is active, because the waits below count from
        // that moment. The limit of 300 frames keeps a menu that does not come from hanging the
        // test.
        for (var frame = 0; frame < 300 && Scenes.Active.Name != "Menu"; frame++)
            program.Host.Frames();
        var play = Scenes.Find<PlayButtonView>()!;
        Assert.Equal($"Level {level}", play.LevelText.Text);
        // A hidden badge counts as empty, whatever text it holds.
        Assert.Equal(badge, play.Badge.Object.Active ? play.Badge.Text : "");

        program.Host.Run(0.4);
        // This tap comes 0.4 seconds after the menu and must do nothing; the same tap a second
        // later starts the game.
        program.Host.Tap(play.Button);
        program.Host.Run(1);
        Assert.Equal("Menu", Scenes.Active.Name);
        program.Host.Tap(play.Button);
        program.Host.Run(1);
        Assert.Equal("Game", Scenes.Active.Name);
    }

    /// <summary>The game of somebody who has come so far in the old version, which is asked nothing any more.</summary>
    static AppDefinition At(int level)
    {
        var definition = Composition.Create();
        // Inserted at the front so that the preferences are written before later steps of the
        // definition can read them.
        definition.BeforeFirstPicture.Insert(0, () =>
        {
            Preferences.Set("firstrun", 1);
            Preferences.Set("level", level);
            Preferences.Set("language", "English");
        });
        return definition;
    }
}
