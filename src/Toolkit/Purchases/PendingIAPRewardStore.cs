using System.Collections.Generic;
using System.Linq;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;

namespace Tervin.Trellan.Purchases;

/// <summary>Purchases whose goods the player has but has not seen yet, oldest first. They wait for the menu.</summary>
public sealed class PendingIAPRewardStore
{
    const string KEY = "PendingRewardPresentations";
    const string DOMAIN = "IAP";
    const char SEPARATOR = '|';

    [Resolve] readonly PersistentDataManager _data = null!;

    string Stored
    {
        get => _data.Get(KEY, DOMAIN, "") ?? "";
        set => _data.Set(KEY, DOMAIN, value);
    }

    public void Enqueue(string? productId)
    {
        if (!string.IsNullOrEmpty(productId))
            Stored = Stored == "" ? productId : Stored + SEPARATOR + productId;
    }

    public IReadOnlyList<string> GetAll() => Stored == "" ? [] : Stored.Split(SEPARATOR);

    /// <summary>The player has seen these goods after all.</summary>
    public void Remove(string productId) => Stored = string.Join(SEPARATOR, GetAll().Where(id => id != productId));

    public void Clear() => Stored = "";
}
