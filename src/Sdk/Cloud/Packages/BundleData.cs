using System;
using System.Globalization;

namespace Tervin.Quassel.Tools;

/// <summary>What is known of a package that was fetched.</summary>
[JsonSerializable]
sealed class BundleData
{
    [JsonAlias("h")] public string Hash = "";
    [JsonAlias("u"), JsonDate("yyyyMMdd")] public DateTime LastUsage;
    [JsonAlias("r"), JsonDate("yyyyMMdd")] public DateTime LastRefresh;

    /// <summary>It stays, however long nobody uses it.</summary>
    [JsonAlias("p"), JsonIgnoreIfDefaultValue(false)] public bool IsPersistent;

    public BundleData()
    {
    }

    public BundleData(string hash, DateTime lastUsage, DateTime lastRefresh, bool isPersistent)
    {
        Hash = hash;
        LastUsage = lastUsage;
        LastRefresh = lastRefresh;
        IsPersistent = isPersistent;
    }

    /// <summary>Reads a record as old versions kept it: folder, hash, last usage, last refresh and perhaps whether it is persistent.</summary>
    /// <exception cref="FormatException">A part is not what it should be.</exception>
    public BundleData(string[] pieces)
        : this(pieces[1], ParseDay(pieces[2]), ParseDay(pieces[3]), pieces.Length > 4 && bool.Parse(pieces[4]))
    {
    }

    public BundleData Clone() => (BundleData)MemberwiseClone();

    public override string ToString() =>
        string.Create(CultureInfo.InvariantCulture, $"{Hash}|{LastUsage:yyyyMMdd}|{LastRefresh:yyyyMMdd}|{(IsPersistent ? "true" : "false")}");

    static DateTime ParseDay(string text) => DateTime.ParseExact(text, "yyyyMMdd", CultureInfo.InvariantCulture);
}
