/*
 * Turns the current bonus level into a playable board. GetCurrentLevel takes the level number from
 * BonusLevelProgress and lets Build read the entry through BonusLevelParser, pick a stage by the
 * target for the player's level, and grow it with BonusLevelGenerator. Build also leaves the grid,
 * word, target and time in properties, which hold nothing useful before it has run. The first
 * failure is kept: it uses up the scheduled round, moves the progress on, loads the menu, and is
 * thrown again at each later call.
 */
using System;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;
using Tervin.Trellan.Progress;
using Velk.Board.Levels;
using Velk.Board.Words;

namespace Velk.Modes.Bonus;

/// <summary>The board of the current bonus level, grown as large as the player's level asks for.</summary>
public sealed class BonusLevelDataLoader : ILevelDataLoader
{
    [Resolve(false)] readonly ILanguageService? _languageService;
    [Resolve] readonly BonusLevelProgress _bonusProgress = null!;
    [Resolve(false)] readonly IPlayerLevel? _progress;
    [Resolve] readonly BonusLevelConfig _config = null!;
    [Resolve(false)] readonly DictionaryService? _dictionary;
    [Resolve(false)] readonly SceneLoader? _sceneLoader;
    [Resolve(false)] readonly BonusScheduleService? _schedule;

    /// <summary>
    /// Grown boards by level and target: a repeated GetCurrentLevel gives back the same LevelData
    /// and grid, while a player's level that leads to another stage gets a board of its own.
    /// </summary>
    readonly Dictionary<(int BonusLevel, int Target), (LevelData Level, char[,] Grid)> _boards = [];
    BonusLevelEntry? _entry;
    int _entryLevel = -1;
    /// <summary>
    /// Below 0 until counted, so that a count of 0 is remembered too.
    /// </summary>
    int _totalLevels = -1;
    LevelDataParseException? _failure;

    /// <summary>Takes the place of the packaged files.</summary>
    public Func<string, string?>? TextLoaderOverride { get; set; }

    public string EffectiveLevelTableKey => _languageService.LevelFolder();

    /// <summary>All letters of the current board, by column and row.</summary>
    public char[,]? CurrentGrid { get; private set; }

    public string? CurrentWord { get; private set; }

    public int CurrentTarget { get; private set; }

    /// <summary>How long the round may last.</summary>
    public float AllottedSeconds { get; private set; }

    /// <summary>Whether a language has a bonus level of this number.</summary>
    public static bool HasDataFor(string langKey, int bonusLevelIndex)
    {
        // Numbers below 1 have to stop here: for 0, IndexInChunk gives -1, which would pass the
        // comparison with the count below.
        if (bonusLevelIndex <= 0
            || Resources.Text(PathFor(langKey, BonusLevelParser.ChunkIndexFor(bonusLevelIndex))) is not { } text)
            return false;
        try
        {
            return BonusLevelParser.IndexInChunk(bonusLevelIndex) < BonusLevelParser.Parse(text).Count;
        }
        catch (LevelDataParseException)
        {
            return false;
        }
    }

    /// <summary>How many bonus levels the current language has.</summary>
    public int ProbeTotalLevels()
    {
        if (_totalLevels >= 0)
            return _totalLevels;
        var total = 0;
        // Files are read from 0 upwards until one is missing or yields no level, so a gap hides
        // the files after it. With 50, 50 and 7 levels the total is 107.
        for (var chunk = 0; LoadText(chunk) is { } text && BonusLevelParser.Parse(text) is { Count: > 0 } levels; chunk++)
            total += levels.Count;
        return _totalLevels = total;
    }

    public LevelData GetCurrentLevel()
    {
        // The scene is being left already; its services may still ask.
        if (_failure != null)
            throw _failure;
        var bonusLevel = _bonusProgress.Current;
        try
        {
            return Build(bonusLevel);
        }
        catch (Exception exception)
        {
            var message = $"BonusLevelDataLoader failed to build level {bonusLevel}: {exception.Message}";
            ConsoleLog.Error(message);
            // Set before GiveUp, so that a service asking during the scene change gets this
            // failure and starts no second build.
            _failure = exception as LevelDataParseException ?? new LevelDataParseException(message);
            GiveUp(bonusLevel);
            throw _failure;
        }
    }

    // The regular level takes its place back, and the next round has another word: nobody is led here in a circle.
    void GiveUp(int bonusLevel)
    {
        _schedule?.MarkConsumed();
        _bonusProgress.SetCurrent(HasDataFor(EffectiveLevelTableKey, bonusLevel + 1) ? bonusLevel + 1 : 1);
        _sceneLoader?.Load(Tervin.Trellan.General.Scene.Menu, skipTransition: false);
    }

    /// <summary>
    /// Sets the time and the target at each call, since the player's level may lead to another
    /// config entry by then; the board itself is grown only when _boards lacks it.
    /// </summary>
    LevelData Build(int bonusLevel)
    {
        var entry = EnsureEntry(bonusLevel);
        var settings = _config.ResolveEntry(_progress?.CurrentLevel ?? 1);
        AllottedSeconds = settings.Seconds;
        var stage = ChooseStage(entry, settings.Target);
        CurrentTarget = stage.Target;
        if (!_boards.TryGetValue((bonusLevel, stage.Target), out var board))
        {
            LoadDictionary();
            var grown = BonusLevelGenerator.GenerateBoard(entry.Word, stage.Seed, stage.Target, stage.Rows, stage.Cols, _dictionary);
            var level = new LevelData(0, 0, bonusLevel, grown.Width, grown.Height, "Bonus", 0, [.. grown.Words]);
            _boards[(bonusLevel, stage.Target)] = board = (level, grown.Grid);
        }
        CurrentGrid = board.Grid;
        CurrentWord = entry.Word;
        return board.Level;
    }

    /// <summary>
    /// Remembers the last entry alone, so asking again for the same level parses no file.
    /// </summary>
    BonusLevelEntry EnsureEntry(int bonusLevel)
    {
        if (_entry != null && _entryLevel == bonusLevel)
            return _entry;
        _entry = LoadEntry(bonusLevel);
        _entryLevel = bonusLevel;
        return _entry;
    }

    BonusLevelEntry LoadEntry(int level)
    {
        var chunk = BonusLevelParser.ChunkIndexFor(level);
        var index = BonusLevelParser.IndexInChunk(level);
        var path = PathFor(EffectiveLevelTableKey, chunk);
        var text = LoadText(chunk) ?? throw new LevelDataParseException($"Bonus level file not found at Resources/{path}.txt (level {level}).");
        var entries = BonusLevelParser.Parse(text);
        // Level 0 gives index -1, and a file may hold fewer entries than a full chunk; both cases
        // reach the exception below.
        if (index >= 0 && index < entries.Count)
            return entries[index];
        throw new LevelDataParseException(
            $"Bonus level {level} (index {index}) is missing in Resources/{path}.txt (chunk holds {entries.Count} entries).");
    }

    /// <summary>The board with as many copies as asked for, else the next smaller one, else the smallest.</summary>
    static BonusStageData ChooseStage(BonusLevelEntry entry, int target)
    {
        // With stages for 8, 16 and 24 copies, a target of 16 is met exactly, 20 falls back to 16,
        // and 4 gets the smallest, 8. Stages[0] relies on BonusLevelParser, which drops a level
        // without stages.
        BonusStageData? exact = null;
        BonusStageData? below = null;
        var smallest = entry.Stages[0];
        foreach (var stage in entry.Stages)
        {
            if (stage.Target == target)
                exact = stage;
            if (stage.Target < target && (below == null || stage.Target > below.Target))
                below = stage;
            if (stage.Target < smallest.Target)
                smallest = stage;
        }
        if (exact != null)
            return exact;
        var chosen = below ?? smallest;
        ConsoleLog.Warning($"BonusLevelConfig target {target} has no exact variant; falling back to {chosen.Target}.");
        return chosen;
    }

    /// <summary>
    /// Does nothing without a dictionary service, when it is loaded already, or when the language
    /// names no dictionary; the generator then gets the service as it stands.
    /// </summary>
    void LoadDictionary()
    {
        if (_dictionary is { IsLoaded: false } && _languageService.Dictionary() is { } key)
            _dictionary.Load(key);
    }

    string? LoadText(int chunk)
    {
        var path = PathFor(EffectiveLevelTableKey, chunk);
        return TextLoaderOverride != null ? TextLoaderOverride(path) : Resources.Text(path);
    }

    static string PathFor(string langKey, int chunk) => $"BonusLevelData/{langKey}/bonuslevels_{chunk}";
}
