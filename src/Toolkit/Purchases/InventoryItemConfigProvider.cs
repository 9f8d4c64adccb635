using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;

namespace Tervin.Trellan.Purchases;

/// <summary>How the things in the inventory look and what they are called, wherever they are bought or won.</summary>
public sealed class InventoryItemConfigProvider(params IReadOnlyList<ConsumableItemConfig> configs) : ScriptableObjectInstaller
{
    public IReadOnlyList<ConsumableItemConfig> Configs => configs;

    public override void Install(Context context) => context.Register<InventoryItemConfigProvider>().FromInstance(this);

    public ConsumableItemConfig? Get(Type? itemType) =>
        itemType == null ? null : configs.FirstOrDefault(config => config.ItemType == itemType);

    public IPictureSource? GetIcon(Type? itemType) => Get(itemType)?.Icon;

    public string GetDisplayName(Type? itemType) => Get(itemType)?.DisplayName ?? "";
}

/// <summary>The look of one kind of item.</summary>
public sealed record ConsumableItemConfig(Type ItemType, IPictureSource? Icon, string DisplayName);
