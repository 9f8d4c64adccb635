/*
 * Decides at startup whether the player gets 250 coins, then sets a flag that ends the matter for
 * later starts, whether coins were given or not.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;
using Tervin.Trellan.General.LanguageSelection;

namespace Tervin.Trellan.Items;

/// <summary>Welcomes a new player with a few coins, once.</summary>
public sealed class StarterCoinGranter : IInitializable
{
    const string Domain = "FTUE";
    const string Key = "HasReceivedStarterCoins";
    const int Coins = 250;

    [Resolve] readonly PersistentDataManager _data = null!;
    [Resolve] readonly FirstLaunchTracker _firstLaunch = null!;
    [Resolve] readonly FinalInventory _inventory = null!;
    [Resolve] readonly GrantLedger _ledger = null!;

    public void Initialize()
    {
        if (_data.Get(Key, Domain, false))
            return;
        // Whoever has chosen a language has played before.
        if (!_firstLaunch.HasSelectedLanguage)
            _ledger.Once("starter", "coins", () => _inventory.Add<CoinInventoryItem>(Coins, "starter"));
        // Set after the grant: if the program ends in between, the ledger's mark prevents a second
        // gift at the next start.
        _data.Set(Key, Domain, true);
    }
}
