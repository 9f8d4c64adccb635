using System.Linq;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Quassel.GameData;
using Tervin.Trellan.General;
using Tervin.Trellan.Progress;
using Tervin.Trellan.Settings;
using Velk.Modes.Daily;
using Velk.Tests.Game.Board;
using Xunit;

namespace Velk.Tests.Game;

public sealed class LanguageTests
{
    [Fact]
    public void In_Arabic_weeks_begin_at_the_right_and_icons_stand_before_their_words()
    {
        using var menu = new PlayedLevel(
            level: 25, scene: Tervin.Trellan.General.Scene.Menu, computer: new RecordedServices { Languages = ["ar-EG"], Region = "EG" });
        var viewer = Scenes.Find<Viewer>()!;
        viewer.SendEvent(new DailyPuzzleOpenCommand());
        menu.Program.Host.Run(1);
        const int days = DailyPuzzleCalendarView.DaysAWeek;
        var week = Scenes.Find<DailyPuzzleCalendarView>()!.DayCards.Skip(days).Take(days).Select(PlaceOf).ToList();
        Assert.Equal(week.Distinct().OrderDescending(), week);
        menu.Program.Host.Press(Key.Escape);
        menu.Program.Host.Run(1);

        viewer.SendEvent(new SettingsOpenCommand());
        menu.Program.Host.Run(1);
        var rows = Scenes.Find<SettingsView>()!.Object.AllInChildren<Button>().Where(static row => row.Object.GetInChildren<Label>() != null).ToList();
        Assert.NotEmpty(rows);
        foreach (var row in rows)
        {
            var words = row.Object.GetInChildren<Label>()!;
            Assert.InRange(row.Object.AllInChildren<Picture>().Max(PlaceOf) - PlaceOf(words) - words.Transform.Size.X / 2, 10, 40);
        }

        static float PlaceOf(Component piece) => piece.Transform.ToWorld(piece.Transform.Rect.Center).X;
    }

    [Fact]
    public void Each_language_keeps_its_own_half_played_level()
    {
        var computer = new RecordedServices();
        using var game = new PlayedLevel(level: 5, computer: computer);
        game.Find(game.Session.Level.Words[0]);
        var english = (Language.English, 5, game.Session.Level.Words[0].Word);
        Assert.Equal(english, Played());

        // From now on the game speaks the computer's language, too, and nobody has ever chosen one.
        computer.Languages = ["de-DE"];
        game.Restart();
        Assert.Equal(english, Played());

        Speak(Language.German);
        game.Find(game.Session.Level.Words[0]);
        var german = (Language.German, 1, game.Session.Level.Words[0].Word);
        Assert.Equal(german, Played());
        game.Restart();
        Assert.Equal(german, Played());

        Speak(Language.English);
        Assert.Equal(english, Played());

        (Language, int, string) Played() =>
            (game.Get<ILanguageService>().Current, game.Get<ProgressTracker>().CurrentLevel, string.Join(' ', game.Session.FoundWords));

        void Speak(Language language)
        {
            game.Get<SceneLoader>().Load(Tervin.Trellan.General.Scene.Menu, skipTransition: true);
            game.Program.Host.Run(1);
            game.Get<ILanguageService>().SetLanguage(language);
            game.Enter();
        }
    }
}
