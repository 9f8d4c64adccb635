using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Velk.Board.Levels;

namespace Velk.Board.Session;

/// <summary>
/// The level being played and everything that was done in it, saved at once, so that it can be left and continued at any
/// moment.
/// </summary>
public sealed partial class LevelSessionTracker : ILevelSessionSummary, IInitializable, IDismissible
{
    public const string Key = "current";

    [Resolve] readonly ILevelDataLoader _loader = null!;
    [Resolve] readonly ILevelSessionScope _scope = null!;
    [Resolve] readonly PersistentDataManager _store = null!;
    [Resolve] readonly ILanguageService _languages = null!;

    LevelSessionData _data = new();
    string _domain = "";

    /// <summary>
    /// The level of this scene. It stays the same when the last word moves the player on to the next one, so whoever acts
    /// in a running level asks here and not the loader.
    /// </summary>
    public LevelData Level { get; private set; } = null!;

    /// <summary>The found words in the order of their finding.</summary>
    public IReadOnlyList<string> FoundWords => _data.FoundWords;

    /// <summary>The place of each found word among the level's words.</summary>
    public IReadOnlyList<int> FoundPlacementIndices => _data.FoundPlacementIndices;

    public IReadOnlyList<string> BonusWords => _data.BonusWords;

    public int SessionCount => _data.SessionCount;

    /// <summary>Whether the level had other words when it was left, so that its progress was lost.</summary>
    public bool DidHashReset { get; private set; }

    /// <summary>How often the lost one had been entered.</summary>
    public int OldSessionCount { get; private set; }

    public int FoundWordsCount => _data.FoundWords.Count;

    /// <summary>Fireworks do not count as help.</summary>
    public bool WonWithoutHints => _data is { HintStates.Count: 0, MagnetUsedCount: 0 };

    public int TotalWordCount => Level.Words.Count;

    public int LongestWordLength
    {
        get
        {
            var longest = 0;
            foreach (var word in Level.Words)
                longest = Math.Max(longest, word.Length);
            return longest;
        }
    }

    public void Initialize()
    {
        Level = _loader.GetCurrentLevel();
        _domain = $"{_scope.ScopeKey}_{_languages.CurrentLevelDataKey}";
        Enter(WordListHash.Compute(Level.Words.Select(word => word.Word)));
        // Whoever reacts to a found word finds it in the record.
        this.FollowEvent<WordFoundEvent>(Add, invocationOrder: -10);
        this.FollowEvent<BonusWordFoundEvent>(Add);
    }

    public void Dismiss()
    {
        this.UnfollowEvent<WordFoundEvent>(Add);
        this.UnfollowEvent<BonusWordFoundEvent>(Add);
    }

    public bool IsPlacementFound(WordPlacement? placement) =>
        placement != null && _data.FoundPlacementIndices.Contains(IndexOf(placement));

    /// <summary>The place of a word among those of the level; -1 when it is none of them.</summary>
    public int IndexOf(WordPlacement placement)
    {
        for (var i = 0; i < Level.Words.Count; i++)
        {
            if (ReferenceEquals(Level.Words[i], placement))
                return i;
        }
        return -1;
    }

    public void Clear()
    {
        _data = new LevelSessionData { LevelHash = _data.LevelHash };
        Save();
    }

    /// <summary>The same for a level that has a record of its own and will hardly be entered again: not even an empty one stays.</summary>
    public void Discard()
    {
        Clear();
        _store.Delete(Key, _domain);
    }

    void Enter(string hash)
    {
        var saved = LevelSessionReader.Read(_store.Get(Key, _domain, "{}"), Level);
        if (saved?.LevelHash == hash)
        {
            _data = saved;
        }
        else
        {
            DidHashReset = saved is { LevelHash.Length: > 0, SessionCount: > 0 };
            OldSessionCount = DidHashReset ? saved!.SessionCount : 0;
            _data = new LevelSessionData { LevelHash = hash };
        }
        _data.SessionCount++;
        Save();
    }

    void Add(WordFoundEvent found)
    {
        if (found.Placement is not { } placement)
            return;
        _data.FoundWords.Add(placement.Word);
        _data.FoundPlacementIndices.Add(IndexOf(placement));
        Save();
    }

    void Add(BonusWordFoundEvent found)
    {
        _data.BonusWords.Add(found.Word);
        Save();
    }

    void Save() => _store.Set(Key, _domain, QuasselJson.Serialize(_data));
}
