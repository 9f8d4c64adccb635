/*
 * Keeps the player's level, stage and moves in memory and stores level and stage under a domain
 * that depends on the current language. Load reads that state at the start and after each language
 * change, and FindPlace derives section and set from the level. StartLevel, GoStage and EndLevel
 * write through to storage, while Visit changes memory alone until EndVisit loads the stored state
 * again.
 */
using System;
using System.Collections.Generic;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Trellan.General;

namespace Tervin.Trellan.Progress;

/// <summary>The player's place on the journey, one in each language.</summary>
public sealed class ProgressTracker : IPlayerLevel, IInitializable, IDismissible
{
    const string LevelKey = "Level";
    const string StageKey = "Stage";
    const string MoveHistoryKey = "MoveHistory";
    const string DomainBase = "UserProgress_";

    [Resolve] readonly IDebugLogger _logger = null!;
    [Resolve] readonly ILanguageService _languageService = null!;
    [Resolve] readonly GamePropertiesService _gameProperties = null!;
    [Resolve] readonly LevelLoopService _loop = null!;

    List<MoveData> _moveHistory = [];

    /// <summary>The player was taken so many levels further, or back, without having played them. Whoever does that saves it together.</summary>
    public event Action<int>? Skipped;

    public int CurrentLevel { get; private set; } = 1;

    /// <summary>The stage within the level; -1 between two levels.</summary>
    public int CurrentStage { get; private set; }

    public int CurrentSectionId { get; private set; }

    public int CurrentSetId { get; private set; }

    /// <summary>How many levels of the set lie behind the player.</summary>
    public int LevelWithinSet { get; private set; }

    /// <summary>The moves of this level, while it is being played.</summary>
    public IReadOnlyList<MoveData> MoveHistory => _moveHistory;

    [AdminValue("Progress/Level")]
    internal int Level
    {
        get => CurrentLevel;
        // Unlike SkipToLevel, this can also take the player back; values below 1 become 1.
        set => JumpTo(Math.Max(value, 1));
    }

    /// <summary>
    /// Worked out on every use, so after a language change Load reads the new language's progress.
    /// </summary>
    string Domain => DomainBase + _languageService.CurrentLevelDataKey;

    public void Initialize()
    {
        Load();
        this.FollowEvent<LanguageChangedEvent>(Load);
    }

    public void Dismiss() => this.UnfollowEvent<LanguageChangedEvent>(Load);

    /// <summary>How far the player has come in a language, by the name of its folder.</summary>
    internal static int LevelIn(string language) => PersistentData.Get(LevelKey, 1, DomainBase + language);

    public void StartLevel(int level, int stage)
    {
        // A negative stage means any stage. At level 5, stage 2, a call with (5, -1) or (5, 2)
        // does nothing, (5, 0) starts over, and (6, -1) starts level 6 at stage 0.
        if (level == CurrentLevel && (stage < 0 || stage == CurrentStage))
        {
            _logger.LogWarning($"Already at Level {level}, Stage {CurrentStage}. No need to start again.");
            return;
        }
        // A new list instead of a cleared one, because events already sent still refer to the old
        // one.
        _moveHistory = [];
        CurrentLevel = level;
        CurrentStage = Math.Max(stage, 0);
        PersistentData.Set(LevelKey, CurrentLevel, Domain);
        PersistentData.Set(StageKey, CurrentStage, Domain);
    }

    /// <summary>Moves the player on to a later level; never back.</summary>
    public void SkipToLevel(int level)
    {
        if (level > CurrentLevel)
            JumpTo(level);
    }

    /// <summary>Shows another level without taking the player there.</summary>
    public void Visit(int level)
    {
        CurrentLevel = level;
        CurrentStage = 0;
        FindPlace();
    }

    public void EndVisit() => Load();

    public void EndLevel(int level)
    {
        if (level != CurrentLevel)
        {
            _logger.LogWarning($"Trying to end Level {level} but currently at Level {CurrentLevel}. Ignoring.");
            return;
        }
        CurrentLevel = level + 1;
        PersistentData.Set(LevelKey, CurrentLevel, Domain);
        // Has to follow the new level and happen before returning: ProgressAdvanceService compares
        // section and set before and after this call to notice a new set.
        FindPlace();
        _moveHistory = [];
        PersistentData.Delete(MoveHistoryKey, Domain);
        // With -1 here, StartLevel for the new level at stage 0 passes its check. The stored stage
        // is deleted instead, so a later Load gives 0.
        CurrentStage = -1;
        PersistentData.Delete(StageKey, Domain);
    }

    public void GoStage(int newStage)
    {
        if (newStage == CurrentStage)
        {
            _logger.LogWarning($"Already at Stage {newStage} of Level {CurrentLevel}. No need to change stage.");
            return;
        }
        CurrentStage = newStage;
        PersistentData.Set(StageKey, newStage, Domain);
    }

    public void DoMove(MoveData moveData)
    {
        _moveHistory.Add(moveData);
        // The event carries the live list, so a listener that keeps it will see later moves too;
        // one that needs this moment has to copy it.
        this.SendEvent(new MoveDoneEvent(moveData, MoveHistory));
    }

    public void UndoLastMove()
    {
        if (_moveHistory.Count == 0)
        {
            _logger.LogWarning($"No moves to undo at Level {CurrentLevel}, Stage {CurrentStage}.");
            return;
        }
        var last = _moveHistory[^1];
        _moveHistory.RemoveAt(_moveHistory.Count - 1);
        this.SendEvent(new MoveUndoneEvent(last, MoveHistory));
    }

    void JumpTo(int level)
    {
        // Taken before StartLevel overwrites CurrentLevel. From level 5 to 8 listeners get 3, from
        // 8 to 5 they get -3.
        var distance = level - CurrentLevel;
        StartLevel(level, -1);
        FindPlace();
        UserData.SetProgress(level);
        Skipped.SafeInvoke(distance);
    }

    void Load()
    {
        CurrentLevel = Math.Max(1, PersistentData.Get(LevelKey, 1, Domain));
        CurrentStage = PersistentData.Get(StageKey, 0, Domain);
        _moveHistory = PersistentData.Get<List<MoveData>>(MoveHistoryKey, [], Domain) ?? [];
        FindPlace();
    }

    void FindPlace()
    {
        // Without sections the former place stays. Levels count from 1 but positions from 0, hence
        // the -1. With 100 levels and a loop offset of 20, level 101 is played as 21 and looked up
        // as 20.
        if (_gameProperties.Sections != null)
            (CurrentSectionId, CurrentSetId, LevelWithinSet) = _gameProperties.ResolveLevelPosition(_loop.GetEffectiveLevel(CurrentLevel) - 1);
    }
}
