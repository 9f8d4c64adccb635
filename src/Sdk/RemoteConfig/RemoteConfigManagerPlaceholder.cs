/*
 * Init goes straight to GiveUp, both fetch methods do nothing, and a key without a default reads
 * as empty text instead of null.
 */
namespace Tervin.Quassel.GameData.Internal;

/// <summary>Serves the defaults in builds without an online service.</summary>
sealed class RemoteConfigManagerPlaceholder : BaseRemoteConfigManager
{
    public override void Init() => GiveUp();

    public override void Fetch()
    {
    }

    public override string GetValueInternal(string key) => GetDefaultValue(key) ?? "";

    public override string SerializeLastFetchedValues() => KeyValueText.Write(LastFetched);

    public override void PeriodicFetch(bool status)
    {
    }
}
