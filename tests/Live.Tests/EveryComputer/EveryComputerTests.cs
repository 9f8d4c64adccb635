/*
 * Plays a journey that several computers share through a folder. Each computer has its own folder
 * under _home: PlayElsewhere leaves a save in that of "other", Deliver copies it to "left", and
 * Return lets the player come back to the window and waits for the notice that FollowButton finds.
 * The tests then check whose coins, counts and purchases remain. Preferences, scenes and purse are
 * reached through statics, so the program on one computer is closed before the next one opens.
 * After each step LetSave gives work in the background its time.
 */
using System;
using System.IO;
using System.Numerics;
using System.Threading;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Platform;
using Tervin.Platform.Store;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Monetization;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Tervin.Trellan.Items;
using Tervin.Trellan.Progress;
using Tervin.Trellan.Statistics;
using Velk.Desktop;
using Velk.EveryComputer;
using Xunit;

namespace Velk.Tests.Live;

public sealed class EveryComputerTests : IDisposable
{
    /// <summary>
    /// What the other computer has done, kept under ActivityCounter.Key. The tests put this
    /// computer just below or level with it, since the count decides whose journey goes on.
    /// </summary>
    const int DoneElsewhere = 1000;

    /// <summary>
    /// xUnit makes a new instance for every test, so each one has its own folder, clock and
    /// version.
    /// </summary>
    readonly string _home = Directory.CreateTempSubdirectory("velk").FullName;

    /// <summary>No two computers save at the same moment: by that they know each other's saves.</summary>
    DateTime _now = new(2026, 6, 15, 12, 0, 0, DateTimeKind.Utc);

    /// <summary>The form of the data that the next computer's game knows.</summary>
    int _version = 1;

    public void Dispose() => Directory.Delete(_home, recursive: true);

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_game_that_was_left_open_follows_the_journey_when_the_player_comes_back(bool isFolderThereFromTheStart)
    {
        PlayElsewhere();
        // With false the folder does not exist when the game starts; only Deliver creates it. The
        // running game has to notice that.
        using var left = Open("left", isFolderThereFromTheStart);
        Return(left);
        // Nothing has been delivered yet, so coming back alone must not bring up the notice.
        Assert.Null(FollowButton.Find());

        Deliver();
        Return(left);
        left.Host.Tap(FollowButton.Find()!);
        left.Host.Close();
        Assert.True(App.StartsAnew);
    }

    [Fact]
    public void What_can_no_longer_be_saved_is_told_before_another_level_but_not_over_a_level_s_reward()
    {
        PlayElsewhere();
        using var left = Open("left");
        Deliver();
        var viewer = Scenes.Find<Viewer>()!;
        viewer.Resolve<ProgressAdvanceService>().AdvanceCurrentLevel();
        // Only the attempt to save finds the newer file, as the window never lost its focus here.
        // The notice is held back until the next level is loaded.
        LetSave(left);
        Assert.True(UserDataSynchronizer.IsOvertaken);
        Assert.Null(FollowButton.Find());

        viewer.Resolve<SceneLoader>().Load(Tervin.Trellan.General.Scene.Game, skipTransition: true);
        LetSave(left);
        Assert.NotNull(FollowButton.Find());
    }

    [Fact]
    public void What_is_earned_leaves_within_seconds_and_a_new_day_alone_sends_nothing()
    {
        using var open = Open("open");
        // A spot outside the picture: it presses nothing but counts as a sign that somebody is
        // there.
        open.Host.Tap(new Vector2(-1000, -1000));
        // Lets the save for this touch go out first, so that the next change of the file can only
        // come from the coins.
        Pass(open, 11);
        var before = Saved("open");
        open.Host.Tap(new Vector2(-1000, -1000));
        Purse.Add<CoinInventoryItem>(500);
        Pass(open, 4);
        var after = Saved("open");
        Assert.NotEqual(before, after);

        // Nobody is there when midnight brings something, nor when the screen is locked.
        open.Host.Skip(TimeSpan.FromDays(1));
        // Coins without a touch: neither the time that passes nor the loss of focus may send them.
        Purse.Add<CoinInventoryItem>(5);
        Pass(open, 11);
        open.Host.Focus(false);
        Pass(open, 1);
        Assert.Equal(after, Saved("open"));

        open.Host.Focus(true);
        open.Host.Tap(new Vector2(-1000, -1000));
        Pass(open, 11);
        Assert.NotEqual(after, Saved("open"));
    }

    [Fact]
    public void What_is_earned_leaves_within_seconds_also_when_the_folder_was_found_only_after_the_start()
    {
        using var late = Open("late", hasFolder: false);
        // Asking for the folder creates it, here while the game is already running.
        FolderOf("late");
        Return(late);
        Pass(late, 11);
        var before = Saved("late");
        late.Host.Tap(new Vector2(-1000, -1000));
        Purse.Add<CoinInventoryItem>(500);
        Pass(late, 4);
        Assert.NotEqual(before, Saved("late"));
    }

    [Theory]
    [InlineData(Answer.GoOn)]
    [InlineData(Answer.Close)]
    [InlineData(Answer.CutPower)]
    public void Whoever_is_told_that_the_journey_went_on_has_the_purse_of_the_other_computer_however_the_window_is_left(Answer answer)
    {
        var coins = PlayElsewhere();
        using var left = Open("left");
        // Answers the store's question with a purchase at once. It happens before the other save
        // arrives, so it belongs only to this computer.
        LocalStore.Customer = static (_, answered) => answered(StoreAnswer.Buy);
        Purchaser.BuyProduct("velk.coins1", null);
        Deliver();
        // One less than elsewhere, so the delivered journey is ahead by the smallest step.
        Preferences.Set(ActivityCounter.Key, DoneElsewhere - 1);
        Return(left);
        Assert.NotNull(FollowButton.Find());
        // What still comes into the purse counts for nothing any more.
        for (var i = 0; i < 5; i++)
            Purse.Add<CoinInventoryItem>(1);
        if (answer == Answer.GoOn)
            left.Host.Tap(FollowButton.Find()!);
        // After the cut the game goes on without Restart; the other two answers close it and start
        // it again.
        if (answer == Answer.CutPower)
        {
            LetSave(left);
            left.CutPower();
        }
        else
        {
            left.Host.Close();
            left.Restart();
        }
        LetSave(left);
        // What was paid for here is handed over again, once.
        left.Restart();
        LetSave(left);
        // The coins from elsewhere and the 500 that were bought here. The five single coins are
        // gone, and the second start has not brought the purchase again. Both inventories are
        // added up, as the purchase may still lie in either.
        Assert.Equal(coins + 500, Purse.Get<CoinInventoryItem>() + Scenes.Find<Viewer>()!.Resolve<ImmediateInventory>().Get<CoinInventoryItem>());
        // Who paid against ads there sees none here.
        Assert.True(UserData.HasPermanentNoAds());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_has_done_more_is_not_called_away_by_a_file_that_comes_late(bool isFolderAsleep)
    {
        PlayElsewhere();
        using var left = Open("left");
        using var isAwake = new ManualResetEventSlim(!isFolderAsleep);
        // Holds up the reading of the folder until isAwake is set, like a folder whose files take
        // long to arrive. When it is not asleep, the event is set from the start and nothing
        // waits.
        CloudFolder.Load("", (_, _) => isAwake.Wait());
        if (isFolderAsleep)
            Return(left);
        // Raised after the player has come back but before the file can be read. The decision has
        // to rest on what is done by the time the file arrives, not on what was done when it was
        // asked for.
        Preferences.Set(ActivityCounter.Key, DoneElsewhere);
        Purse.Add<CoinInventoryItem>(7);
        var coins = Purse.Get<CoinInventoryItem>();
        Deliver();
        left.Host.Frames();
        isAwake.Set();
        Return(left);
        Assert.Null(FollowButton.Find());
        left.Host.Close();
        left.Restart();
        LetSave(left);
        Assert.Equal(coins, Purse.Get<CoinInventoryItem>());
    }

    [Fact]
    public void What_is_done_while_another_computer_has_a_newer_version_of_the_game_counts_once_this_one_is_renewed()
    {
        // The other computer writes its file in form 2, while this one still knows only form 1.
        _version = 2;
        PlayElsewhere();
        FolderOf("left");
        Deliver();
        _version = 1;
        int coins;
        // The data folder is named so that the renewed game finds the same data again. The block
        // closes the old game first.
        using (var left = Open("left", folder: FolderOf("data")))
        {
            Preferences.Set(ActivityCounter.Key, DoneElsewhere - 3);
            Return(left);
            Assert.Null(FollowButton.Find());
            // 997 and four taps make 1001, just past the 1000 of the other computer. After the
            // renewal this purse must win.
            for (var i = 0; i < 4; i++)
                left.Host.Tap(new Vector2(-1000, -1000));
            Purse.Add<CoinInventoryItem>(5000);
            coins = Purse.Get<CoinInventoryItem>();
            left.Host.Close();
        }
        _version = 2;
        using var renewed = Open("left", folder: FolderOf("data"));
        Assert.Equal(coins, Purse.Get<CoinInventoryItem>());
    }

    [Fact]
    public void A_copy_of_the_data_folder_on_the_same_computer_is_followed_like_another_one()
    {
        using var left = Open("left");
        for (var i = 0; i < 5; i++)
            left.Host.Tap(new Vector2(-1000, -1000));
        Pass(left, 11);
        // As if the copy had done that.
        Preferences.Set(ActivityCounter.Key, 1);
        Return(left);
        Assert.NotNull(FollowButton.Find());
    }

    [Fact]
    public void Whoever_played_before_touches_were_counted_loses_nothing_to_a_new_computer()
    {
        using (var other = Open("other"))
            other.Host.Close();
        using var old = new HeadlessProgram(Composition.Create());
        PersistentData.Set("word", 5, StatsService.LifetimeDomain);
        // A game from before the count has words in its statistics but no such key. The folder is
        // named only afterwards, so the restart is the first to see both.
        Preferences.Delete(ActivityCounter.Key);
        CloudFolder.Path = FolderOf("other");
        old.Restart();
        LetSave(old);
        Assert.Equal(5, PersistentData.Get("word", 0, StatsService.LifetimeDomain));
    }

    [Fact]
    public void An_old_save_that_is_taken_over_in_a_shared_journey_leaves_its_purse_alone()
    {
        int coins;
        using (var other = Open("other"))
        {
            Preferences.Set(ActivityCounter.Key, 1000);
            coins = Purse.Get<CoinInventoryItem>();
            other.Host.Close();
        }
        var definition = Composition.Create(cloudFolder: FolderOf("other"));
        // Placed first, so that the old keys are there before any other step at the start looks
        // for them.
        definition.BeforeFirstPicture.Insert(0, static () =>
        {
            Preferences.Set("level", 20);
            Preferences.Set("coin", 7);
        });
        using var old = new HeadlessProgram(definition);
        LetSave(old);
        // Neither replaced by the old 7 nor increased by it.
        Assert.Equal(coins, Purse.Get<CoinInventoryItem>());
    }

    /// <summary>
    /// Looked up anew at each use, so it is the purse of the program that runs at that moment.
    /// </summary>
    static FinalInventory Purse => Scenes.Find<Viewer>()!.Resolve<FinalInventory>();

    /// <summary>Much is done on another computer. Returns the coins there.</summary>
    int PlayElsewhere()
    {
        // Disposed at the end of the method, so the next program starts only when this one is
        // gone.
        using var other = Open("other");
        Purse.Add<CoinInventoryItem>(500);
        UserData.SetNoAds();
        Preferences.Set(ActivityCounter.Key, DoneElsewhere);
        var coins = Purse.Get<CoinInventoryItem>();
        other.Host.Close();
        return coins;
    }

    /// <summary>Brings its file.</summary>
    void Deliver()
    {
        // Copy does not overwrite, so this can be called only once in a test. It also creates the
        // folder of "left" if it is missing.
        foreach (var file in Directory.GetFiles(FolderOf("other")))
            File.Copy(file, Path.Combine(FolderOf("left"), Path.GetFileName(file)));
    }

    /// <summary>What the others would get now.</summary>
    string Saved(string computer) => Convert.ToHexString(File.ReadAllBytes(Assert.Single(Directory.GetFiles(FolderOf(computer)))));

    static void Pass(HeadlessProgram program, double seconds)
    {
        // Game time first, then real time for the save that it may have started.
        program.Host.Run(seconds);
        LetSave(program);
    }

    static void Return(HeadlessProgram program)
    {
        program.Host.Focus(false);
        program.Host.Frames(2);
        program.Host.Focus(true);
        // The folder is read in real time, hence the short sleeps. It stops early when the notice
        // is there; otherwise all 200 turns pass, so a test that expects no notice has given it
        // the time to come.
        for (var i = 0; i < 200 && FollowButton.Find() == null; i++)
        {
            program.Host.Frames();
            Thread.Sleep(1);
        }
        program.Host.Run(1);
    }

    string FolderOf(string computer) => Directory.CreateDirectory(Path.Combine(_home, computer)).FullName;

    HeadlessProgram Open(string computer, bool hasFolder = true, string? folder = null)
    {
        // FolderOf would create the folder, so a missing one is only given as a path.
        var definition = Composition.Create(cloudFolder: hasFolder ? FolderOf(computer) : Path.Combine(_home, computer));
        // Reads the field when the game starts, not when it is defined here.
        definition.BeforeFirstPicture.Add(() => CloudPrefsConfig.Instance.LocalDataVersion = _version);
        // Each computer starts an hour after the one before: the first at 13:00, the second at
        // 14:00. Without a data folder the program is given null.
        var program = new HeadlessProgram(definition, new AppOptions { DataFolder = folder }, now: _now = _now.AddHours(1));
        LetSave(program);
        return program;
    }

    /// <summary>
    /// Runs at least 100 turns, as a save may not have begun yet, and then goes on while one is
    /// being written or neither menu nor level is there. After 10,000 turns it returns without
    /// failing and leaves the verdict to the caller's checks.
    /// </summary>
    static void LetSave(HeadlessProgram program)
    {
        // A busy machine takes its time to start the game.
        for (var i = 0; i < 10_000 && (i < 100 || UserDataSynchronizer.IsSaving || Scenes.Active.Name is not ("Menu" or "Game")); i++)
        {
            program.Host.Frames(2);
            Thread.Sleep(1);
        }
    }

    /// <summary>To the notice that the journey has gone on.</summary>
    public enum Answer
    {
        GoOn,
        Close,
        CutPower,
    }
}
