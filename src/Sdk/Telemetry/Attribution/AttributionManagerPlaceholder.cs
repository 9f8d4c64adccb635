/*
 * Fills the place of an attribution manager without passing anything on: the start-up calls do
 * nothing, and the reporting calls end in Refuse, which writes one log line. Neither Keep nor
 * TellConversion is called here, so listeners that wait for conversion data go on waiting.
 */
using System.Collections.Generic;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.GameData.Internal;
using Tervin.Quassel.Monetization;

namespace Tervin.Quassel.Data;

/// <summary>Reports nothing and says so in the log.</summary>
sealed class AttributionManagerPlaceholder : BaseAttributionManager
{
    public override void EarlyInit()
    {
    }

    public override void Init()
    {
    }

    public override string GetInstallID() => "";

    /// <summary>
    /// Drops the dictionary and the cached object only. The stored text stays, so the next read of
    /// ConversionData parses it again.
    /// </summary>
    public override void SetConversionData(IReadOnlyDictionary<string, object?> conversionDict) => Forget();

    public override void LogPurchaseEvent(string transactionId, string name, float revenue, string currency) => Refuse("log purchase to attribution SDK");

    public override void LogEvent(string eventName, EventParam[] eventParams) => Refuse($"log {eventName} event to attribution SDK");

    public override void LogAdRevenue(string adNetwork, Mediations mediation, double revenue, string currency, IReadOnlyDictionary<string, string?> extraParams) =>
        Refuse("log AdRevenue event to attribution SDK");

    public override void RegisterUninstall(string token) => Refuse("register to uninstall measurement");

    static void Refuse(string what) => Log.Info(Tag.DATA, $"Cannot {what}. Reason: Placeholder");
}
