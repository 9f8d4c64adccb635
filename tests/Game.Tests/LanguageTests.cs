using Tervin.Engine;
using Tervin.Quassel.GameData;
using Tervin.Trellan.General;
using Tervin.Trellan.Progress;
using Velk.Tests.Game.Board;
using Xunit;

namespace Velk.Tests.Game;

public sealed class LanguageTests
{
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
