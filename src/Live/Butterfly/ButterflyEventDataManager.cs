using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Tervin.Trellan.Items;

namespace Velk.Butterfly;

/// <summary>Keeps the garden; every change is saved at once.</summary>
public sealed class ButterflyEventDataManager : IInitializable
{
    public const string KEY = "data";
    public const string DOMAIN = "ButterflyEvent";

    /// <summary>Where the ledger marks the gifts that were taken.</summary>
    internal const string Book = "butterfly";

    [Resolve] readonly PersistentDataManager _store = null!;
    [Resolve] readonly GrantLedger _ledger = null!;

    public ButterflyEventData Data { get; private set; } = new();

    public void Initialize()
    {
        Data = QuasselJson.DeserializeOrDefault<ButterflyEventData>(_store.Get(KEY, DOMAIN, "{}") ?? "{}") ?? new();
        // Whoever follows another computer has its coins and its marks. A gift that was taken here just before is not among them: it waits again.
        if (Data.TakenRewardColor == ButterflyColor.None || _ledger.Has(Book, Data.ReadyRewardId))
            return;
        (Data.ReadyRewardColor, Data.TakenRewardColor) = (Data.TakenRewardColor, ButterflyColor.None);
        Save();
    }

    public void IncrementCount(ButterflyColor color)
    {
        Data.IncrementCount(color);
        Save();
    }

    /// <summary>Lets a gift wait, or none. Each gift has an id of its own: levels and counts can come again, and it would be refused.</summary>
    public void SetReadyReward(ButterflyColor? color)
    {
        Data.AutoOpened = false;
        Data.ReadyRewardColor = color ?? ButterflyColor.None;
        Data.TakenRewardColor = ButterflyColor.None;
        Data.ReadyRewardId = color == null ? "" : QuasselRandom.GetHash(16);
        Save();
    }

    /// <summary>The gift that waited is the player's.</summary>
    public void TakeReadyReward()
    {
        Data.AutoOpened = false;
        (Data.TakenRewardColor, Data.ReadyRewardColor) = (Data.ReadyRewardColor, ButterflyColor.None);
        Save();
    }

    public void SetLastRolledLevel(int level)
    {
        Data.LastRolledLevel = level;
        Save();
    }

    public void MarkAutoOpened()
    {
        Data.AutoOpened = true;
        Save();
    }

    public void Save() => _store.Set(KEY, DOMAIN, QuasselJson.Serialize(Data));
}
