using Tervin.Engine;
using Tervin.Quassel;
using Tervin.Trellan.Saving;
using Velk.Desktop.Scenes;

namespace Velk.Desktop;

/// <summary>Puts the program together: its scenes and what starts with it.</summary>
static class Composition
{
    public static AppDefinition Create()
    {
        var program = new AppDefinition
        {
            Name = "Velk",
            Identifier = "com.tervin.velk",
            Version = "1.0.0",
            WhenRunningAlready = ShowRunningAlready,
            Scenes =
            [
                SplashScene.Definition, LoaderScene.Definition, MenuScene.Definition,
                GameScene.Definition, DailyGameScene.Definition, BonusGameScene.Definition,
            ],
        };
        program.BeforeFirstPicture.Add(SdkSettings.Register);
        // Before the SDK starts: a language without texts is forgotten when somebody asks for it.
        program.BeforeFirstPicture.Add(GameEnvelope.Register);
        Sdk.AddTo(program);
        program.BeforeFirstScene.Add(SavingNotice.Init);
        program.BeforeFirstScene.Add(Contexts.Load);
        return program;
    }

    static void ShowRunningAlready()
    {
        // Nothing has been started, but the texts are needed.
        GameEnvelope.Register();
        SavingNotice.ShowRunningAlready();
    }
}
