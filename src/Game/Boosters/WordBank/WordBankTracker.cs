using System;
using System.Collections.Generic;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Tervin.Trellan.Progress;
using Tervin.Trellan.Rewards;
using Velk.Board.Session;

namespace Velk.Boosters.WordBank;

/// <summary>Counts bonus words until they are worth a gift. Each language has a bank of its own.</summary>
public sealed class WordBankTracker : IInitializable, IDismissible
{
    public const string SOURCE = "word_bank";

    const string KEY = "state";
    const string DOMAIN_BASE = "WordBank";

    [Resolve] readonly ILanguageService _languages = null!;
    [Resolve] readonly PersistentDataManager _store = null!;
    [Resolve] readonly WordBankViewConfig _sceneConfig = null!;
    [Resolve] readonly WordBankConfig _config = null!;
    [Resolve] readonly ProgressTracker _progress = null!;
    [Resolve] readonly RewardsController _rewards = null!;

    string _domain = "";
    WordBankData _data = new();

    public int Progress => _data.Progress;

    public int ObjectiveTarget => _config.ObjectiveTarget;

    /// <summary>From 0 to 1.</summary>
    public float Fill => IsReadyToCollect ? 1 : Math.Clamp(Progress / (float)ObjectiveTarget, 0, 1);

    public bool IsReadyToCollect => _data.IsReadyToCollect;

    public bool IsUnlocked => _data.IsUnlocked;

    public bool HasAutoOpened => _data.AutoOpened;

    public void Initialize()
    {
        _domain = $"{DOMAIN_BASE}_{_languages.CurrentLevelDataKey}";
        _data = QuasselJson.DeserializeOrDefault<WordBankData>(_store.Get(KEY, _domain, "{}") ?? "{}") ?? new();
        // It may need fewer words than when they were found. A gift that waits stays, however many it needs now.
        _data.IsReadyToCollect |= Progress >= ObjectiveTarget;
        if (_sceneConfig.ShowMenuTitle)
            return;
        this.FollowEvent<BonusWordFoundEvent>(OnBonusWordFound);
        this.FollowStream<SceneLoadingStream>(OnSceneReady, SceneLoadingStream.Order.SceneReady);
    }

    public void Dismiss()
    {
        if (_sceneConfig.ShowMenuTitle)
            return;
        this.UnfollowEvent<BonusWordFoundEvent>(OnBonusWordFound);
        this.UnfollowStream<SceneLoadingStream>(OnSceneReady);
    }

    /// <summary>Gives the gift and begins anew; words beyond the full bank count for the next one. Nothing when it isn't full.</summary>
    /// <param name="items">What is in it.</param>
    /// <returns>Whether the gift was given now.</returns>
    public bool Collect(IReadOnlyList<RewardItemData> items)
    {
        if (!IsReadyToCollect)
            return false;
        var isGiven = false;
        PersistentData.SaveTogether(() =>
        {
            // Drawn anew for each gift: a record that comes back older must not make the next one look given.
            isGiven = _rewards.GrantOnce(SOURCE, QuasselRandom.GetHash(16), items, SOURCE);
            Set(_data.Progress - ObjectiveTarget);
        });
        this.SendEvent(new WordBankClaimedEvent());
        if (IsReadyToCollect)
            this.SendEvent(new WordBankObjectiveCompletedEvent());
        return isGiven;
    }

    /// <summary>For testers.</summary>
    public void SetProgress(int value) => Set(value);

    /// <summary>The player has seen that the bank is full.</summary>
    public void MarkAutoOpened()
    {
        _data.AutoOpened = true;
        Save();
    }

    void OnSceneReady(SceneLoadingStream stream)
    {
        try
        {
            if (_progress.CurrentLevel >= _config.UnlockLevel)
                Unlock(UnlockReason.LevelThreshold);
        }
        finally
        {
            stream.End();
        }
    }

    void OnBonusWordFound()
    {
        Unlock(UnlockReason.FirstBonusWord);
        _data.Progress++;
        var isFull = !IsReadyToCollect && Progress >= ObjectiveTarget;
        _data.IsReadyToCollect |= isFull;
        Save();
        if (isFull)
            this.SendEvent(new WordBankObjectiveCompletedEvent());
    }

    void Unlock(UnlockReason reason)
    {
        if (IsUnlocked)
            return;
        _data.IsUnlocked = true;
        Save();
        this.SendEvent(new WordBankUnlockedEvent(reason));
    }

    void Set(int progress)
    {
        _data.Progress = Math.Max(0, progress);
        _data.IsReadyToCollect = Progress >= ObjectiveTarget;
        _data.AutoOpened = false;
        Save();
    }

    void Save() => _store.Set(KEY, _domain, QuasselJson.Serialize(_data));
}
