using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;

namespace Velk.Butterfly;

/// <summary>Keeps the garden; every change is saved at once.</summary>
public sealed class ButterflyEventDataManager : IInitializable
{
    public const string KEY = "data";
    public const string DOMAIN = "ButterflyEvent";

    [Resolve] readonly PersistentDataManager _store = null!;

    public ButterflyEventData Data { get; private set; } = new();

    public void Initialize() => Data = QuasselJson.DeserializeOrDefault<ButterflyEventData>(_store.Get(KEY, DOMAIN, "{}") ?? "{}") ?? new();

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
        Data.ReadyRewardId = color == null ? "" : QuasselRandom.GetHash(16);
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
