/*
 * Holds the prefix and name of a host as JSON, where the name starts out as
 * InstallAttribution.StandardHost.
 */
using Tervin.Platform;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.GameData.Internal;

/// <summary>Where install attribution would be reached.</summary>
[JsonSerializable]
sealed class AppsflyerHostData
{
    [JsonAlias("prefix")]
    public string Prefix = "";

    [JsonAlias("name")]
    public string Name = InstallAttribution.StandardHost;
}
