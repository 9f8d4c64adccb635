/*
 * Keeps one slot of round data for each language's level folder in PersistentDataManager.
 * SESSION_LEVEL names the bonus level that owns the slot; the getters for target, time, offer and
 * coins compare it first and answer with a default for another level. The writers of these values
 * call ClaimSlot first, which resets the slot when its owner changes. LAST_CONSUMED stands apart:
 * it holds a level of the journey and survives both ClaimSlot and Clear.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;

namespace Velk.Modes.Bonus;

/// <summary>
/// The round in progress, so that it can be left and continued. It belongs to one bonus level; the first note about another
/// one begins anew.
/// </summary>
public sealed class BonusSessionStore
{
    const string SESSION_LEVEL = "session_level";
    const string TARGET = "target";
    const string REMAINING = "remaining";
    const string LAST_CONSUMED = "last_consumed";
    const string TIME_OFFER_SHOWN = "time_offer_shown";
    const string EARNED_COINS = "earned_coins";

    const int None = -1;

    [Resolve] readonly PersistentDataManager _data = null!;
    [Resolve(false)] readonly ILanguageService? _languageService;

    public string DomainKey => "BonusSession_" + _languageService.LevelFolder();

    public int SlotLevel => Get(SESSION_LEVEL, None);

    public int GetSavedTarget(int levelIndex) => levelIndex == SlotLevel ? Get(TARGET, None) : None;

    /// <summary>The seconds left; the fallback for a round that has not begun.</summary>
    public float GetRemaining(int levelIndex, float fallback)
    {
        var remaining = levelIndex == SlotLevel ? _data.Get(REMAINING, DomainKey, fallback) : fallback;
        // ClaimSlot stores -1 for a time not yet noted; that, like 0, gives the fallback.
        return remaining > 0 ? remaining : fallback;
    }

    public void Save(int levelIndex, int target, float remaining)
    {
        SaveTarget(levelIndex, target);
        SaveRemaining(levelIndex, remaining);
    }

    public void ClaimSlot(int levelIndex)
    {
        if (levelIndex == SlotLevel)
            return;
        Set(SESSION_LEVEL, levelIndex);
        Set(TARGET, None);
        Set(REMAINING, -1f);
        Set(TIME_OFFER_SHOWN, 0);
        Set(EARNED_COINS, 0);
    }

    public void SaveTarget(int levelIndex, int target)
    {
        // Claimed first: a claim after the write would reset the target to -1 for a new owner.
        ClaimSlot(levelIndex);
        Set(TARGET, target);
    }

    public void SaveRemaining(int levelIndex, float remaining)
    {
        ClaimSlot(levelIndex);
        Set(REMAINING, remaining);
    }

    public bool WasTimeOfferShown(int levelIndex) => levelIndex == SlotLevel && Get(TIME_OFFER_SHOWN, 0) == 1;

    public void SaveTimeOfferShown(int levelIndex)
    {
        ClaimSlot(levelIndex);
        Set(TIME_OFFER_SHOWN, 1);
    }

    public int GetEarnedCoins(int levelIndex) => levelIndex == SlotLevel ? Get(EARNED_COINS, 0) : 0;

    public void AddEarnedCoins(int levelIndex, int amount)
    {
        // Has to come before the Get, or the sum would start from the coins of another level.
        ClaimSlot(levelIndex);
        Set(EARNED_COINS, Get(EARNED_COINS, 0) + amount);
    }

    public int TakeEarnedCoins(int levelIndex)
    {
        var coins = GetEarnedCoins(levelIndex);
        // Emptied on taking, so that a second call gives 0.
        if (coins != 0)
            Set(EARNED_COINS, 0);
        return coins;
    }

    public void Clear(int levelIndex)
    {
        // Only the owner is removed: the other values stay stored but out of reach until the next
        // ClaimSlot resets them. Coins have to be taken before this.
        if (levelIndex == SlotLevel)
            Set(SESSION_LEVEL, None);
    }

    /// <summary>The bonus round in place of a level of the journey has had its turn.</summary>
    public void MarkConsumed(int rawNormalLevel) => Set(LAST_CONSUMED, rawNormalLevel);

    public bool IsConsumedAt(int rawNormalLevel) => Get(LAST_CONSUMED, None) == rawNormalLevel;

    int Get(string key, int fallback) => _data.Get(key, DomainKey, fallback);

    void Set<T>(string key, T value) => _data.Set(key, DomainKey, value);
}
