/*
 * Runs the toolkit's services in a headless host, so that tests can use them without a window and
 * with simulated time. The constructor writes content files, hooks the log, registers the game's
 * data and contexts, and runs frames until the Visitor in the project context has been installed.
 * After that a test fetches services with Get, moves time through Host and reads Log and Reports.
 * Dispose must follow, since the log's output and listeners are static and shared by the whole
 * process; for the same reason two runs should not overlap.
 */
using System;
using System.Collections.Generic;
using System.IO;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Trellan.Audio;
using Tervin.Trellan.Envelope;
using Tervin.Trellan.General;
using Tervin.Trellan.General.LanguageSelection;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Settings;
using Tervin.Trellan.Startup;

namespace Velk.Tests.Toolkit;

/// <summary>
/// A program of the toolkit's services that speaks English and Turkish, has lost its French texts and leads through 45 levels.
/// </summary>
sealed class ToolkitRun : IDisposable
{
    /// <summary>
    /// A fixed start keeps tests that depend on the date from changing with the day they run on.
    /// </summary>
    static readonly DateTime Noon = new(2026, 6, 15, 12, 0, 0, DateTimeKind.Utc);

    /// <summary>
    /// Paths are relative to the content folder. The level counts add up to 10 + 20 + 15 = 45, so
    /// the set with "none" adds nothing. French is listed as a language but has no text file.
    /// </summary>
    static readonly (string Path, string Text)[] Content =
    [
        ("texts/languages.json", """{"english":"English","turkish":"Türkçe","french":"Français"}"""),
        ("texts/english.json", """{"PlayText":"Play"}"""),
        ("texts/turkish.json", """{"PlayText":"Oyna"}"""),
        ("LangFiles/alllangs.json", """[{"Alphabet":"ABC","AlphabetLower":"abc"},{"Alphabet":"ÇĞ","AccentedLower":"â"}]"""),
        ("LangFiles/countries.json", """[{"C":"TR","L":"TR"}]"""),
        ("GameData/gamedataenglish.json", """{"Sections":[{"SectionID":"1","Title":"Sea","Sets":[]}]}"""),
        ("GameData/gamedataturkish.json", """{"Sections":[{"SectionID":"1","Title":"Deniz","Sets":[]}]}"""),
        ("GameData/gameproperties.json", """
            {"Sections":[
                {"SectionID":"1","Sets":[{"SetID":"1","GameCount":"10"},{"SetID":"2","GameCount":"none"},{"SetID":"3","GameCount":"20"}]},
                {"SectionID":"2","Sets":[{"SetID":"4","GameCount":"15"}]}]}
            """),
    ];

    readonly bool _ownsFolder;
    /// <summary>
    /// Field initialisers run before the constructor's body, so this holds the writer that was set
    /// before the run silenced it.
    /// </summary>
    readonly TextWriter _output = ConsoleLog.Output;
    readonly RecordedAnalytics _analytics = new();

    /// <summary>
    /// Passing a folder lets a later run find what an earlier one stored, and leaves deleting it to
    /// the caller. beforeStart is added behind RegisterGame, so it can replace what that has
    /// registered.
    /// </summary>
    public ToolkitRun(string? folder = null, DateTime? now = null, bool isDevelopment = false, Action? beforeStart = null)
    {
        _ownsFolder = folder == null;
        Folder = folder ?? Directory.CreateTempSubdirectory("velk").FullName;
        var content = Path.Combine(Folder, "content");
        foreach (var (path, text) in Content)
        {
            Directory.CreateDirectory(Path.Combine(content, Path.GetDirectoryName(path)!));
            File.WriteAllText(Path.Combine(content, path), text);
        }
        ConsoleLog.Output = TextWriter.Null;
        ConsoleLog.Written += Remember;

        // The scenes are empty; their names must match the ones given to GameRuntimeConfig in
        // RegisterGame.
        var program = new AppDefinition { Scenes = [new("Loader", static _ => { }), new("MenuScene", static _ => { }), new("GameScene", static _ => { })] };
        program.BeforeFirstPicture.Add(RegisterGame);
        if (beforeStart != null)
            program.BeforeFirstPicture.Add(beforeStart);
        Tervin.Quassel.Sdk.AddTo(program);
        program.BeforeFirstScene.Add(RootContextCreator.LoadContexts);
        Host = new HeadlessHost(program, new AppOptions { DataFolder = Folder, ContentFolder = content, IsDevelopment = isDevelopment }, now: now ?? Noon);
        // The limit of 600 frames keeps a start that never gets ready from hanging the tests.
        for (var i = 0; i < 600 && !IsReady; i++)
            Host.Frames();
    }

    public HeadlessHost Host { get; }

    /// <summary>Where its data is.</summary>
    public string Folder { get; }

    public List<string> Log { get; } = [];

    /// <summary>What was reported since the last time this was asked.</summary>
    public string[] Reports
    {
        get
        {
            // Copied first, because the next line empties the same list.
            var lines = _analytics.Lines.ToArray();
            _analytics.Lines.Clear();
            return lines;
        }
    }

    bool IsReady { get; set; }

    /// <summary>
    /// Resolving from this object relies on the Visitor having registered it as a service.
    /// </summary>
    public T Get<T>() => this.Resolve<T>();

    /// <summary>Waits for what is written aside: the seconds that were played took no real time.</summary>
    public void Settle()
    {
        // The first save takes what is pending now, the second what the two simulated seconds have
        // changed.
        Preferences.Save();
        Host.Run(2);
        Preferences.Save();
    }

    public void Dispose()
    {
        try
        {
            // The services hear of the end while the host still exists. The cleanup stands in
            // finally, so a failing listener cannot leave the static log hooked for the next test,
            // and the folder goes last, after the host that works in it.
            HeadlessProgram.TellEnding();
        }
        finally
        {
            Host.Dispose();
            ConsoleLog.Written -= Remember;
            ConsoleLog.Output = _output;
            if (_ownsFolder)
                Directory.Delete(Folder, recursive: true);
        }
    }

    /// <summary>
    /// A named method, so that Dispose can take the same handler off again.
    /// </summary>
    void Remember(LogKind kind, string text) => Log.Add(text);

    void RegisterGame()
    {
        Analytics.Instance = _analytics;
        var languages = LanguageCatalogProvider.Load();
        var tables = languages.TextTables();
        // Must happen before the tables are registered, so that the services meet a listed
        // language without texts.
        tables.Remove(Language.French);
        Resources.Register(nameof(DeveloperData), new DeveloperData { LocalizationData = tables });
        Resources.Register(nameof(ActiveGameConfig), new ActiveGameConfig(new GameRuntimeConfig
        {
            Scenes = [new(Tervin.Trellan.General.Scene.Menu, "MenuScene"), new(Tervin.Trellan.General.Scene.Game, "GameScene")],
            LanguageCatalog = languages,
            LevelLoop = new(loopOffset: 10),
            IapConfigProvider = new(),
        }));
        Register("BootstrapContext", typeof(GameEnvelopeInstaller), typeof(BootstrapTrellanInstaller), typeof(SettingsInstaller),
            typeof(AudioInstaller), typeof(HapticsInstaller), typeof(LanguageSelectionBootstrapInstaller));
        Register("ProjectContext", typeof(ProjectTrellanInstaller));
    }

    /// <summary>
    /// Only stores a template under the name; the installers are added when a context is made from
    /// it. The Visitor joins the project context alone, so IsReady cannot be set by the bootstrap
    /// context.
    /// </summary>
    void Register(string name, params Type[] installers) => Resources.Register(name, new Template<Context>(name, (context, _) =>
    {
        context.Installers.AddRange(installers);
        if (name == "ProjectContext")
            context.ScriptableObjectInstallers.Add(new Visitor(this));
    }));

    /// <summary>Makes the test a service, so that it can ask for others.</summary>
    sealed class Visitor(ToolkitRun run) : ScriptableObjectInstaller
    {
        public override void Install(Context context)
        {
            context.Register<ToolkitRun>().FromInstance(run).NonLazy();
            // Ends the wait in the constructor.
            run.IsReady = true;
        }
    }
}
