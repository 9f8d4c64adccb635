using System;
using System.Collections.Generic;
using Tervin.Engine;

namespace Tervin.Trellan.Haptics;

/// <summary>The vibrations of one feature, each under a key; made and bound like its table of sounds.</summary>
public abstract class BaseHapticSource<TKey>(Dictionary<TKey, HapticData> entries) where TKey : struct, Enum
{
    IHapticPlayer? _player;

    /// <summary>Found through the context that bound this table.</summary>
    protected IHapticPlayer? Player => _player ??= this.Resolve<IHapticPlayer>(throwIfNotFound: false);

    public void Play(TKey key)
    {
        if (!entries.TryGetValue(key, out var data))
            return;
        if (Player is { } player)
            player.Play(data);
        else
            ConsoleLog.Warning($"[HapticPlayer] HapticPlayer not resolved in '{GetType().Name}'");
    }
}
