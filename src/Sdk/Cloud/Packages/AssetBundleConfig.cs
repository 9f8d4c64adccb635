using System.Collections.Generic;
using Tervin.Quassel.GameData;

namespace Tervin.Quassel.Tools;

public static partial class AssetBundleManager
{
    /// <summary>Where packages are published, and how many days they stay as they are.</summary>
    [JsonSerializable]
    internal sealed class AssetBundleConfig
    {
        [JsonAlias("server_url")] public string ServerURL = "";

        /// <summary>After so many days the server is asked for a newer version.</summary>
        [JsonAlias("refresh_interval"), Between(0, 36_500)] public int RefreshInterval = 7;

        /// <summary>What nobody used for longer is not renewed any more.</summary>
        [JsonAlias("refresh_limit"), Between(0, 36_500)] public int RefreshLimit = 14;

        /// <summary>What nobody used for longer goes.</summary>
        [JsonAlias("expiration_time"), Between(0, 36_500)] public int ExpirationTime = 30;

        /// <summary>Any other number than at the last start renews everything.</summary>
        [JsonAlias("force_refresh_hash")] public int ForceRefreshHash;

        /// <summary>Servers of their own, by the country's two small letters.</summary>
        [JsonAlias("country_server_url_map")] public Dictionary<string, string> CountryServerURLMapping = [];
    }
}
