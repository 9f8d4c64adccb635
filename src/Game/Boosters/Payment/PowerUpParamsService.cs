using Tervin.Engine;
using Tervin.Palvo.Inventory;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.GameData;
using Tervin.Trellan.General;
using Tervin.Trellan.Items;
using Tervin.Trellan.Progress;

namespace Velk.Boosters;

/// <summary>Knows the settings of the boosters, and opens each of them once: with the first ones as a gift.</summary>
public sealed class PowerUpParamsService : IInitializable, IDismissible
{
    public const string FTUE_DOMAIN = "FTUE";

    const string UnlockReason = "Unlock";

    [Resolve] readonly PersistentDataManager _store = null!;
    [Resolve] readonly FinalInventory _inventory = null!;
    [Resolve] readonly GrantLedger _ledger = null!;
    [Resolve] readonly ProgressTracker _progress = null!;

    bool _hasNewValues;

    public PowerupParams PowerUp { get; private set; } = new();

    public RocketParams Rocket { get; private set; } = new();

    public FlipParams Flip { get; } = new();

    public void Initialize()
    {
        Read();
        RemoteConfigManager.AddFetchListener(Remember);
        Scenes.Unloaded += ReadAgain;
    }

    public void Dismiss()
    {
        RemoteConfigManager.RemoveFetchListener(Remember);
        Scenes.Unloaded -= ReadAgain;
    }

    /// <summary>Whether the player has a booster. The level that brings it also brings the first ones, once and for all.</summary>
    public bool TryUnlock<T>(int unlockLevel, int initialAmount) where T : Item
    {
        var key = typeof(T).Name;
        if (IsUnlocked(key))
            return true;
        if (_progress.CurrentLevel < unlockLevel)
            return false;
        _ledger.Once("booster", key, () => _inventory.Add<T>(initialAmount, UnlockReason));
        Unlock(key);
        return true;
    }

    /// <summary>The same for a booster that nobody can own.</summary>
    public bool TryUnlock(string key, int unlockLevel)
    {
        if (IsUnlocked(key))
            return true;
        if (_progress.CurrentLevel < unlockLevel)
            return false;
        Unlock(key);
        return true;
    }

    public bool IsUnlocked<T>() where T : Item => IsUnlocked(typeof(T).Name);

    bool IsUnlocked(string key) => _store.Get(UnlockKey(key), FTUE_DOMAIN, false);

    void Unlock(string key) => _store.Set(UnlockKey(key), FTUE_DOMAIN, true);

    static string UnlockKey(string key) => "PowerUpUnlocked_" + key;

    void Remember() => _hasNewValues = true;

    // Within a level nothing changes its price: the old one has gone, and the next shows its buttons as soon as it is built.
    void ReadAgain(Tervin.Engine.Scene scene)
    {
        if (_hasNewValues)
            Read();
    }

    void Read()
    {
        _hasNewValues = false;
        PowerUp = RemoteConfigManager.GetJsonClass(RC.powerup_params, new PowerupParams());
        Rocket = RemoteConfigManager.GetJsonClass(RC.rocket_parameters, new RocketParams());
    }
}
