using System;
using System.Collections.Generic;
using System.Diagnostics.CodeAnalysis;
using Tervin.Engine;

namespace Tervin.Trellan.Audio;

/// <summary>
/// The sounds of one feature, each under a key. A feature derives its own, gives every key a sound and a method that
/// plays it, and binds the table in its installer: <c>context.Register&lt;WheelAudioSource&gt;().FromNew()</c>.
/// </summary>
public abstract class BaseAudioSource<TKey>(Dictionary<TKey, AudioData> entries) where TKey : struct, Enum
{
    IAudioPlayer? _player;

    /// <summary>Found through the context that bound this table.</summary>
    protected IAudioPlayer? Player => _player ??= this.Resolve<IAudioPlayer>(throwIfNotFound: false);

    public void Play(TKey key)
    {
        if (!TryGetData(key, out var data))
            ConsoleLog.Warning($"[AudioPlayer] Key '{key}' not found or null clip in '{GetType().Name}'");
        else if (Player is not { } player)
            ConsoleLog.Warning($"[AudioPlayer] AudioPlayer not resolved in '{GetType().Name}'");
        else if (data.Type == AudioType.Music)
            player.PlayMainMusic(data);
        else
            player.PlaySfx(data);
    }

    public void StopMusic(float fadeDuration) => Player?.StopMusic(fadeDuration);

    protected bool TryGetData(TKey key, [NotNullWhen(true)] out AudioData? data) =>
        entries.TryGetValue(key, out data) && data.Clip != null;
}
