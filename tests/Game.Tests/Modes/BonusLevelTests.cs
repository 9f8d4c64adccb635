/*
 * Checks how bonus level text becomes stages, how the wanted number of copies selects a stage, and
 * how the place in the series moves on. The tests join parser, loader, progress, schedule and
 * board builder over one small level, with the text served by an override and the saved values
 * held in a dictionary. The fixture and its loaders share one progress object, so a test sets the
 * current level there before it asks a loader for it.
 */
using System.Collections.Generic;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.GameData;
using Tervin.Trellan.General;
using Tervin.Trellan.Levels;
using Velk.Board.Grid;
using Velk.Board.Levels;
using Velk.Modes.Bonus;
using Velk.Tests.Game.Board;
using Xunit;

namespace Velk.Tests.Game.Modes;

public sealed class BonusLevelTests
{
    /// <summary>
    /// Grids are written columns first: 7x9 becomes nine rows of seven columns. Numbers come as
    /// strings, and ' +7 ' with its blanks and sign still reads as 7.
    /// </summary>
    const string Cat = """{"l":"1","w":"CAT","Stages":[{"t":"3","s":"1","g":"4x4"},{"t":"5","s":" +7 ","g":"7x9"}]}""";

    readonly Memory _memory = new();
    readonly BonusLevelProgress _progress;

    public BonusLevelTests() => _progress = new BonusLevelProgress().WithServices(_memory, new OneLanguage(Language.Latvian, "latvian"));

    [Theory]
    [InlineData("""{"l":"x"}""", "bonus level index 'l'='x' is not an int; entry skipped.")]
    [InlineData("null", "null bonus level entry skipped.")]
    [InlineData("""{"l":"2"}""", "bonus level 2 has no stages; entry skipped.")]
    [InlineData("""{"l":"2","Stages":[null]}""", "bonus level 2 has a null stage; entry skipped.")]
    [InlineData("""{"l":"2","Stages":[{"t":"12.0"}]}""", "bonus level 2 stage target 't'='12.0' is not an int; entry skipped.")]
    [InlineData("""{"l":"2","Stages":[{"t":"1","s":""}]}""", "bonus level 2 stage seed 's'='' is not an int; entry skipped.")]
    [InlineData("""{"l":"2","Stages":[{"t":"1","s":"1","g":"7X9"}]}""",
        "bonus level 2 stage grid 'g'='7X9' is not in 'CxR' form; entry skipped.")]
    public void A_faulty_level_is_reported_and_those_after_it_move_up(string faulty, string message)
    {
        using var log = new LogLines();

        // The faulty entry stands first, so Cat takes its place in the list instead of staying
        // second.
        var level = Assert.Single(BonusLevelParser.Parse(File(faulty, Cat)));

        Assert.Equal(["BonusLevelParser: " + message], log);
        Assert.Equal("CAT", level.Word);
        Assert.Equal([new(3, 1, 4, 4), new(5, 7, 9, 7)], level.Stages);
    }

    [Theory]
    [InlineData(5, 5, false)]
    [InlineData(4, 3, true)]   // the next smaller board
    [InlineData(2, 3, true)]   // the smallest there is
    public void The_board_has_as_many_copies_as_the_players_level_asks_for(int wanted, int target, bool warns)
    {
        using var log = new LogLines();
        // Cat offers 3 and 5 copies. 5 matches exactly, 4 goes down to 3, and 2 has nothing below
        // it, so it goes up to 3.
        var loader = Loader(wanted);

        var level = loader.GetCurrentLevel();
        // The filler letters come through the same loader, so the built board must equal the
        // loader's grid letter for letter.
        var copies = new BoardBuilder().WithServices(new BonusFillerProvider().WithServices(loader)).Build(level);

        Assert.Equal((target, target, 60f), (loader.CurrentTarget, level.Words.Count, loader.AllottedSeconds));
        Assert.Equal(Boards.Rows(loader.CurrentGrid!), Boards.Rows(copies.Letters));
        Assert.Same(level, loader.GetCurrentLevel());
        Assert.Equal(warns, log.Contains($"BonusLevelConfig target {wanted} has no exact variant; falling back to {target}."));
    }

    [Fact]
    public void A_level_that_is_not_there_is_named()
    {
        // Files and the entries in them count from zero. Level 51 leads to bonuslevels_1, which
        // the override does not serve; level 2 is index 1 of bonuslevels_0, whose single entry is
        // index 0.
        _progress.SetCurrent(51);
        Assert.Equal("Bonus level file not found at Resources/BonusLevelData/latvian/bonuslevels_1.txt (level 51).", Error());

        _progress.SetCurrent(2);
        Assert.Equal(
            "Bonus level 2 (index 1) is missing in Resources/BonusLevelData/latvian/bonuslevels_0.txt (chunk holds 1 entries).", Error());

        string Error() => Assert.Throws<LevelDataParseException>(() => Loader(3).GetCurrentLevel()).Message;
    }

    [Fact]
    public void A_round_that_cannot_be_played_makes_room_for_the_regular_level()
    {
        var latvian = new OneLanguage(Language.Latvian, "latvian");
        var store = new BonusSessionStore().WithServices(_memory, latvian);
        var schedule = new BonusScheduleService().WithServices(new AtLevel(1), new DifficultyService("1-X"), store, _progress, latvian);
        // The bonus has to be on offer first, or the refusal after the failed load would prove
        // nothing.
        Assert.True(schedule.EvaluateRules(1, store.IsConsumedAt(1)));
        _progress.SetCurrent(2);
        var loader = Loader(3, schedule);

        // Level 2 is past the one entry of the chunk. Since this loader has been given the
        // schedule, its failure uses up the bonus at level 1 and also moves the progress on, back
        // to 1.
        Assert.Throws<LevelDataParseException>(loader.GetCurrentLevel);

        Assert.False(schedule.EvaluateRules(1, store.IsConsumedAt(1)));
        // The next round has another word, but this scene is over.
        Assert.Equal(1, _progress.Current);
        // Level 1 could be loaded by now, yet this loader keeps to its failure.
        Assert.Throws<LevelDataParseException>(loader.GetCurrentLevel);
    }

    /// <summary>
    /// 120 of 120 wraps to 1. A total of 0 sets no end, so there 120 goes on to 121.
    /// </summary>
    [Theory]
    [InlineData(120, 120, 1)]
    [InlineData(120, 0, 121)]
    [InlineData(7, 120, 8)]
    public void After_the_last_level_the_first_comes_again(int current, int total, int next)
    {
        _progress.SetCurrent(current);

        _progress.Advance(total);

        Assert.Equal(next, _progress.Current);
        // The language is part of the domain, which gives each language a place of its own in the
        // series.
        Assert.Equal(["BonusProgress_latvian/current_level"], _memory.Values.Keys);
    }

    /// <summary>
    /// Settings hold from their starting level until the next ones start: 19 still has 8 copies, 20
    /// has 16, and 900 stays with the last that began.
    /// </summary>
    [Theory]
    [InlineData(0, 8)]
    [InlineData(19, 8)]
    [InlineData(20, 16)]
    [InlineData(900, 24)]
    public void The_settings_are_those_that_began_last(int level, int target) =>
        Assert.Equal(target, new BonusLevelConfig().ResolveEntry(level).Target);

    /// <summary>
    /// One path yields text and the rest give null, which the loader takes for a file that is not
    /// there. Services go in twice so that a test can add more, such as the schedule, through
    /// others.
    /// </summary>
    BonusLevelDataLoader Loader(int target, params object[] others) =>
        new BonusLevelDataLoader { TextLoaderOverride = path => path == "BonusLevelData/latvian/bonuslevels_0" ? File(Cat) : null }.WithServices(
            new OneLanguage(Language.Latvian, "latvian"), _progress, new AtLevel(1), new BonusLevelConfig { Entries = [new() { Target = target }] }).WithServices(others);

    static string File(params string[] levels) => $$"""{"BonusLevels":[{{string.Join(',', levels)}}]}""";

    sealed class Memory : PersistentDataManager
    {
        public Dictionary<string, object?> Values { get; } = [];

        /// <summary>
        /// Domain and key are joined with a slash, so a test can read off where a value went. An
        /// absent key gives the caller's default.
        /// </summary>
        public override T? Get<T>(string key, string? domain, T? defaultValue) where T : default =>
            Values.TryGetValue($"{domain}/{key}", out var value) ? (T?)value : defaultValue;

        public override void Set<T>(string key, string? domain, T? value) where T : default => Values[$"{domain}/{key}"] = value;
    }
}
