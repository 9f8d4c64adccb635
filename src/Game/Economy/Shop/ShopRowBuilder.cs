using System;
using System.Collections.Generic;

namespace Velk.Economy.Shop;

/// <summary>Lays the catalogue out in rows, in its own order.</summary>
public static class ShopRowBuilder
{
    const int ONE_THIRD_GROUP_SIZE = 3;

    /// <param name="configs">All products.</param>
    /// <param name="isOffer">Which of them are sold elsewhere.</param>
    /// <param name="isOneThird">Which of them share a row.</param>
    public static List<ShopRow<T>> Build<T>(IReadOnlyList<T> configs, Func<T, bool> isOffer, Func<T, bool> isOneThird)
    {
        var rows = new List<ShopRow<T>>();
        var group = new List<T>(ONE_THIRD_GROUP_SIZE);
        foreach (var config in configs)
        {
            if (isOffer(config))
                continue;
            if (!isOneThird(config))
            {
                Flush();
                rows.Add(new SingleRow<T>(config));
                continue;
            }
            group.Add(config);
            if (group.Count == ONE_THIRD_GROUP_SIZE)
                Flush();
        }
        Flush();
        return rows;

        void Flush()
        {
            if (group.Count > 0)
                rows.Add(new OneThirdRow<T>([.. group]));
            group.Clear();
        }
    }
}
