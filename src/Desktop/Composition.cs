using System.IO;
using System.Reflection;
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Quassel;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Look;
using Tervin.Trellan.Saving;
using Tervin.Trellan.Startup;
using Velk.Desktop.Scenes;
using Velk.EveryComputer;
using Velk.OldSaves;

namespace Velk.Desktop;

/// <summary>Puts the program together: its scenes and what starts with it.</summary>
static class Composition
{
    /// <param name="phone">The place where the game shows itself as on a phone; empty on a computer.</param>
    /// <param name="cloudFolder">The folder that the player's computers share from now on; none leaves it as it is.</param>
    public static AppDefinition Create(string phone = "", string? cloudFolder = null)
    {
        var program = new AppDefinition
        {
            Name = "Velk",
            Identifier = "com.tervin.velk",
            Version = "1.0.0",
            Build = ReadBuild(),
            WhenRunningAlready = ShowRunningAlready,
            Scenes =
            [
                SplashScene.Definition, LoaderScene.Definition, MenuScene.Definition,
                GameScene.Definition, DailyGameScene.Definition, BonusGameScene.Definition,
            ],
        };
        program.BeforeFirstPicture.Add(() => Phone.Place = phone);
        if (cloudFolder != null)
            program.BeforeFirstPicture.Add(() => CloudFolder.Path = cloudFolder == "" ? "" : Path.GetFullPath(cloudFolder));
        program.BeforeFirstPicture.Add(SdkSettings.Register);
        // Before the SDK starts: a language without texts is forgotten when somebody asks for it.
        program.BeforeFirstPicture.Add(GameEnvelope.Register);
        Sdk.AddTo(program);
        program.BeforeFirstScene.Add(SavingNotice.Init);
        program.BeforeFirstScene.Add(ContentNotice.Init);
        program.BeforeFirstScene.Add(ChosenMark.Init);
        program.BeforeFirstScene.Add(LegacySaves.BringUpToDate);
        program.BeforeFirstScene.Add(ActivityCounter.CountEarlierWords);
        program.BeforeFirstScene.Add(Contexts.Load);
        return program;
    }

    /// <summary>Only says that there is no such folder to share: whoever starts from a shortcut sees no other word.</summary>
    public static AppDefinition Refuse(string missingFolder)
    {
        var program = Create();
        program.Refusal = () =>
        {
            ConsoleLog.Error($"There is no folder {missingFolder}.");
            Computer.Ask(Text("title"), $"{Text("absent")}\n\n{missingFolder}", Localization.GetText("saving.running.button"));
        };
        return program;

        static string Text(string part) => Localization.GetText("computers." + part);
    }

    /// <summary>The commit that the program was built from, as far as anybody reads it out.</summary>
    static string ReadBuild()
    {
        var version = typeof(Composition).Assembly.GetCustomAttribute<AssemblyInformationalVersionAttribute>()?.InformationalVersion ?? "";
        return version.Split('+') is [_, { Length: > 7 } commit] ? commit[..7] : "0";
    }

    static void ShowRunningAlready()
    {
        // Nothing has been started, but the texts are needed.
        GameEnvelope.Register();
        SavingNotice.ShowRunningAlready();
    }
}
