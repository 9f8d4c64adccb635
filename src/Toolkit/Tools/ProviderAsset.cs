/*
 * Keeps items in a dictionary that is filled through the write-only indexer and read through
 * GetItem. The sealed classes add no behaviour: they fix the key to string and give each kind of
 * item a type of its own.
 */
using System.Collections.Generic;
using Tervin.Engine;

namespace Tervin.Trellan.General;

/// <summary>Things that a feature finds by name: <c>new SpriteProvider { ["coin"] = coin }</c>.</summary>
public abstract class ProviderAsset<TKey, TItem> where TKey : notnull where TItem : class
{
    readonly Dictionary<TKey, TItem> _items = [];

    /// <summary>
    /// Setting a name again replaces its item.
    /// </summary>
    public TItem this[TKey itemName]
    {
        set => _items[itemName] = value;
    }

    /// <summary>
    /// An unknown name gives null, not an exception.
    /// </summary>
    public TItem? GetItem(TKey itemName) => _items.GetValueOrDefault(itemName);
}

public sealed class AnimationCurveProvider : ProviderAsset<string, Ease>;

public sealed class AudioClipProvider : ProviderAsset<string, SoundClip>;

public sealed class TemplateObjectProvider : ProviderAsset<string, Template>;

public sealed class ParticleTemplateProvider : ProviderAsset<string, Template<Particles>>;

public sealed class SpriteProvider : ProviderAsset<string, IPictureSource>;

public sealed class TweenSettingsProvider : ProviderAsset<string, TweenSettings>;
