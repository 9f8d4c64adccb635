using System;
using System.IO;
using System.Linq;
using System.Text.RegularExpressions;
using SkiaSharp;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Velk.Board.Views;
using Velk.Desktop;
using Xunit;

namespace Velk.Tests.Game;

public sealed class MakersToolTests
{
    const int Actions = 250;

    static readonly string[] Forbidden = ["Get 10 000 coins", "Clear the game’s data", "Take All"];

    [Fact]
    public void Without_the_mode_nothing_of_the_tool_exists()
    {
        using var program = Start(isDevelopment: false);

        Assert.DoesNotContain(
            Scenes.Kept.Roots.SelectMany(static root => root.AllInChildren<Component>(includeInactive: true)),
            static component => component is AdminPanelButton or RootAdminPanel or HeaderArea or ScreenShotButton);
    }

    [Fact]
    public void While_the_tool_is_open_the_game_goes_on_but_hears_neither_touches_nor_keys()
    {
        using var program = Start();
        var host = program.Host;
        var play = Scenes.Active.Roots.SelectMany(static root => root.AllInChildren<Button>()).First(static button => button.IsActive);
        var (presses, time) = (0, Clock.Time);
        play.ButtonClickEvent += () => presses++;

        host.Tap(UIElements.AdminPanelButton.Get<AdminPanelButton>()!);
        host.Tap(play);
        Assert.True(UIElements.AdminPanel.Active);
        Assert.Equal((0, true), (presses, Clock.Time > time));
        // Nobody would read that mail.
        Assert.DoesNotContain(UIElements.AdminPanel.AllInChildren<Label>(includeInactive: true), static label => label.Text.StartsWith("Mail"));

        host.Press(Key.Escape);
        host.Frames();
        Assert.Equal((false, 0), (UIElements.AdminPanel.Active, host.Services.Minimizations));
    }

    [Fact]
    public void Replaced_values_are_given_back_as_quickly_as_their_rows_come_up()
    {
        using var program = Start();
        var host = program.Host;
        Open(host, "Remote");
        foreach (var key in (string[])["rate_us_config", "word_bank_config"])
        {
            Choose(host, key);
            Type(host, "{}");
        }
        var cross = Panel<ModifiedRCValue>().DeleteButton.Transform;
        var place = cross.ToWorld(cross.Rect.Center);

        host.Tap(place);
        host.Run(0.1);
        host.Tap(place);
        host.Frames();
        Assert.Empty(RemoteConfigPanel.ModifiedParametersDict);
    }

    [Fact]
    public void A_remote_value_is_replaced_on_this_device_until_it_is_given_back()
    {
        using var program = Start();
        Open(program.Host, "Remote");
        Choose(program.Host, "rate_us_config");
        Type(program.Host, """{ "a b": 1 }""");
        Assert.Equal("""{"a b":1}""", RC.rate_us_config.GetStringValue());

        program.Restart();
        program.Host.Run(4);
        Assert.Equal("""{"a b":1}""", RC.rate_us_config.GetStringValue());

        Open(program.Host, "Remote");
        Choose(program.Host, "rate_us_config");
        // It could not be read back.
        Type(program.Host, "one∫two");
        Assert.Equal("""{"a b":1}""", RC.rate_us_config.GetStringValue());
        Type(program.Host, " two  words ");
        Assert.Equal(" two  words ", RC.rate_us_config.GetStringValue());

        var panel = Panel<RemoteConfigPanel>();
        panel.Filter.Text = "no such key";
        program.Host.Frames();
        Type(program.Host, "nowhere");
        Assert.Equal(["rate_us_config"], RemoteConfigPanel.ModifiedParametersDict.Keys);

        program.Host.Tap(Panel<ModifiedRCValue>().DeleteButton);
        Assert.Empty(RemoteConfigPanel.ModifiedParametersDict);
    }

    [Fact]
    public void The_defaults_of_a_phone_are_what_it_shows_itself_with()
    {
        using var program = Start(phone: "US");
        var before = Seen();
        Open(program.Host, "Remote");
        Tap(program.Host, "Use defaults");
        Assert.Equal(before, Seen());

        static string Seen() => string.Join('\n', RC.All.Select(static key => $"{key}: {key.GetStringValue()}"));
    }

    [Theory]
    [InlineData("MAX DBG", "The test network has no test screen")]
    [InlineData("ADMOB DBG", "“admob” serves no ads now, so it has not been started")]
    public void A_network_without_a_test_screen_says_so(string button, string reason)
    {
        using var program = Start();
        Open(program.Host, "Ads");
        Tap(program.Host, button);
        Assert.Contains(Panel<MonetizationAdminPanel>().Object.AllInChildren<Label>(), label => label.Text == reason);
    }

    [Fact]
    public void Erasing_the_games_data_keeps_what_the_sdk_knows()
    {
        using var program = Start();
        Open(program.Host, "Ads");
        Preferences.Set("QZL.TervinID", "me");
        Preferences.Set("anything", 1);
        PersistentData.Set("anything", 1, "Game");
        SuperUser.SetScreenshotActive(true);

        Tap(program.Host, "Ads");
        Tap(program.Host, "Clear the game’s data");
        // What the running game still knows is not written again.
        Preferences.Set("anything", 2);
        PersistentData.Set("anything", 2, "Game");
        while (!program.Host.IsOver)
            program.Host.Frames();
        program.Restart();

        Assert.Equal(("me", false, false), (Preferences.GetText("QZL.TervinID"), Preferences.Has("anything"), PersistentData.Has("anything", "Game")));
        Assert.True(SuperUser.GetScreenshotActive());
    }

    [Fact]
    public void Testers_see_a_level_again_without_its_hints_and_without_rockets()
    {
        using var program = Start();
        Enter();
        AdminMethodRegistry.CallMethod("Hint/Reveal Once");
        AdminMethodRegistry.CallMethod("Hint/Clear Session States");
        AdminMethodRegistry.CallMethod("Fireworks/Clear Fired State");
        AdminMethodRegistry.CallMethod("Fireworks/Max Fired");

        Enter();

        Assert.Equal((5, 3), (Value("Fireworks/Credits"), Value("Fireworks/Fired This Level")));
        Assert.All(Scenes.Find<Viewer>()!.Resolve<RevealedCellRegistry>().All, static cell => Assert.True(cell.X < 0));

        void Enter()
        {
            Scenes.Find<Viewer>()!.Resolve<SceneLoader>().Load(Tervin.Trellan.General.Scene.Game, skipTransition: true);
            program.Host.Run(6);
        }
    }

    [Fact]
    public void The_stores_pictures_have_their_size_and_leave_no_trace()
    {
        using var program = Start(static () => Resources.Register(nameof(ScreenShotData), new ScreenShotData
        {
            Resolutions = [ScreenShotCapturer.Resolution.Create(270, 480), ScreenShotCapturer.Resolution.Create(400, 300)],
            LanguageKeys = [Language.English],
            LanguageValues = ["3"],
        }));
        Scenes.Load("Game");
        program.Host.Run(2);
        AdminMethodRegistry.CallMethod("Game/Find Word");
        program.Host.Run(2);
        var (before, pixels) = (Stored(), Screen.Pixels);

        ScreenShotCapturer.CaptureAllScreenshots();
        ScreenShotCapturer.CaptureAllScreenshots();
        while (ScreenShotCapturer.IsAtWork)
            program.Host.Frames();

        var files = Directory.GetFiles(program.Folder, "screenshot_*", SearchOption.AllDirectories);
        Assert.Equal(4, files.Length);
        Assert.All(files, static file => Assert.Contains($"_{SizeOf(file)}_", file));
        Assert.Equal((1, pixels, "Game"), (Clock.Scale, Screen.Pixels, Scenes.Active.Name));
        Assert.Equal(before, Stored());
    }

    [Fact]
    public void Transparent_pictures_keep_neither_the_place_nor_what_opens_by_itself()
    {
        using var program = Start(static () =>
        {
            Preferences.Set("QZL.RemoveBg.Active", 1);
            Resources.Register(nameof(ScreenShotData), new ScreenShotData
            {
                Resolutions = [ScreenShotCapturer.Resolution.Create(270, 480)],
                LanguageKeys = [Language.English],
                LanguageValues = ["57"],
            });
        });

        ScreenShotCapturer.CaptureAllScreenshots();
        while (ScreenShotCapturer.IsAtWork)
            program.Host.Frames();

        var files = Directory.GetFiles(program.Folder, "*_transparent.png", SearchOption.AllDirectories);
        Assert.Equal(2, files.Length);
        Assert.All(files, static file => Assert.Equal(0, AlphaAtEdge(SKBitmap.Decode(file))));
        Assert.Equal(255, AlphaAtEdge(SKBitmap.Decode(Studio.Take(belowLayer: 1, isTransparent: true))));

        static byte AlphaAtEdge(SKBitmap picture) => picture.GetPixel(1, picture.Height - 2).Alpha;
    }

    [Fact]
    public void Pictures_that_fail_give_the_game_back()
    {
        using var program = Start();
        ScreenShotCapturer.AddSetLevelListener(static _ => throw new InvalidOperationException("There is no such level."), null);

        ScreenShotCapturer.CaptureAllScreenshots();
        for (var i = 0; i < 200 && ScreenShotCapturer.IsAtWork; i++)
            program.Host.Frames();
        program.Host.Frames(2);

        Assert.Equal((false, 1, false, "Menu"), (ScreenShotCapturer.IsAtWork, Clock.Scale, Input.IsTaken, Scenes.Active.Name));
    }

    [Fact]
    public void While_pictures_are_taken_the_clock_of_a_bonus_round_waits()
    {
        using var program = Start(static () => Resources.Register(nameof(ScreenShotData), new ScreenShotData { Resolutions = [ScreenShotCapturer.Resolution.Create(270, 480)] }));
        Scenes.Load("BonusGame");
        program.Host.Run(10);
        var before = Remaining();
        Assert.InRange(before, 90, 119);

        ScreenShotCapturer.CaptureScreenshots("test");
        while (ScreenShotCapturer.IsAtWork)
            program.Host.Frames();

        Assert.InRange(Remaining(), before - 1, before);

        static int Remaining() => int.Parse($"{Value("Bonus/Remaining Seconds")}".Split('/')[0]);
    }

    [Theory]
    [InlineData(1, Actions)]
    [InlineData(2, Actions)]
    public void However_somebody_plays_with_the_tool_the_game_goes_on(int seed, int actions)
    {
        using var program = Start();
        var random = new Random(seed);
        for (var i = 0; i < actions; i++)
        {
            if (i % 100 == 99)
            {
                var overrides = RemoteConfigPanel.ModifiedParametersDict.ToList();
                program.Restart();
                program.Host.Run(4);
                Assert.Equal(overrides, RemoteConfigPanel.ModifiedParametersDict);
            }
            Act(program.Host, random);
            program.Host.Frames(random.Next(20));
        }
        var faults = program.Lines.Where(static line => line.Kind == LogKind.Exception).Select(static line => line.Text).ToList();
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    static void Act(HeadlessHost host, Random random)
    {
        UIElements.AdminPanel.Active = true;
        host.Frames();
        var controls = UIElements.CanvasTransform.Object.AllInChildren<Selectable>().Where(static control => MayUse(control)).ToList();
        var control = controls[random.Next(controls.Count)];
        host.Tap(control);
        if (control is TextField)
            Input.Post(new InputEvent(InputKind.Text) { Text = ((string[])["7", "true", "{\"a\":1}", "-"])[random.Next(4)] });
    }

    static bool MayUse(Selectable control) =>
        control.IsActive && control.IsInteractable() && !Forbidden.Contains(control.Object.GetInChildren<Label>()?.Text);

    static HeadlessProgram Start(Action? prepare = null, bool isDevelopment = true, string phone = "")
    {
        var definition = Composition.Create(phone);
        definition.BeforeFirstPicture.Insert(0, static () =>
        {
            Preferences.Set("firstrun", 1);
            Preferences.Set("level", 57);
            Preferences.Set("language", "English");
        });
        if (prepare != null)
            definition.BeforeFirstPicture.Add(prepare);
        var program = new HeadlessProgram(definition, new AppOptions { IsDevelopment = isDevelopment });
        program.Host.Run(4);
        return program;
    }

    static void Open(HeadlessHost host, string tab)
    {
        UIElements.AdminPanel.Active = true;
        host.Frames();
        Tap(host, tab);
        host.Frames();
    }

    static void Tap(HeadlessHost host, string text) =>
        host.Tap(UIElements.AdminPanel.AllInChildren<AdminButton>().First(button => button.Text == text));

    static object? Value(string path) => AdminValueRegistry.GetInstance(AdminValueRegistry.GetMemberByPath(path)!);

    static T Panel<T>() where T : class => UIElements.AdminPanel.GetInChildren<T>()!;

    static void Choose(HeadlessHost host, string key)
    {
        Panel<RemoteConfigPanel>().Filter.Text = key;
        host.Frames();
    }

    static void Type(HeadlessHost host, string text)
    {
        var field = Panel<RemoteConfigPanel>().Value;
        host.Tap(field);
        field.Text = text;
        Selection.Clear();
        host.Frames();
    }

    static string SizeOf(string file)
    {
        using var picture = SKBitmap.Decode(file);
        return $"{picture.Width}x{picture.Height}";
    }

    /// <summary>Where the player is, and what was done in the level; only how often it was entered may differ.</summary>
    static string Stored() =>
        PersistentData.Get("Level", "", "UserProgress_english")
        + Regex.Replace(PersistentData.Get("current", "", "LevelSession_english")!, "\"SessionCount\":\\d+", "");
}
