using System.Collections.Generic;
using Tervin.Engine;

namespace Tervin.Quassel.GameData.Internal;

/// <summary>Knows how well advertising pays in each country, and whether that was reported.</summary>
abstract class BaseCountryTierTracker
{
    const string EVENT_SENT_KEY = "QZL.CountryTier.EventSentAppsflyer";

    /// <summary>The higher, the better; countries that are missing pay least.</summary>
    public static readonly IReadOnlyDictionary<string, int> countryData = new Dictionary<string, int>
    {
        ["us"] = 3,
        ["au"] = 2,
        ["at"] = 2,
        ["ca"] = 2,
        ["de"] = 2,
        ["nz"] = 2,
        ["ch"] = 2,
        ["gb"] = 2,
        ["be"] = 1,
        ["dk"] = 1,
        ["fi"] = 1,
        ["fr"] = 1,
        ["is"] = 1,
        ["ie"] = 1,
        ["jp"] = 1,
        ["lu"] = 1,
        ["mq"] = 1,
        ["nl"] = 1,
        ["no"] = 1,
        ["ru"] = 1,
        ["sg"] = 1,
        ["za"] = 1,
        ["kr"] = 1,
        ["se"] = 1,
        ["ae"] = 1,
    };

    protected static bool IsEventSent => Preferences.GetInt(EVENT_SENT_KEY) == 1;

    public abstract void Init();

    protected static void SetEventSent() => Preferences.Set(EVENT_SENT_KEY, 1);
}
