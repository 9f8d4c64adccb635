using System.Collections.Generic;
using System.Linq;

namespace Tervin.Trellan.Purchases;

/// <summary>Everything that the game sells, in the order in which it is presented.</summary>
public sealed class IAPConfigProvider(params IReadOnlyList<IAPConfig> configs)
{
    public IReadOnlyList<IAPConfig> Configs => configs;

    public IAPConfig? GetByType(IAPType type) => configs.FirstOrDefault(config => config.Type == type);
}
