/*
 * Stands in where no offers are made: it counts as initialized from the start, and its requests
 * return without calling the callback, so a caller must not wait for an answer.
 */
using System;

namespace Tervin.Quassel.Monetization.Max;

/// <summary>Where nobody else makes offers.</summary>
sealed class AmazonInterpreterPlaceholder : BaseAmazonInterpreter
{
    public override bool IsInitialized => true;

    public override void Initialize(string key)
    {
    }

    public override void RequestBanner(string adUnit, string uuid, Action<string, string, object> callback, bool isLeader, Mediations mediation)
    {
    }

    public override void RequestVideoAd(string adUnit, string uuid, Action<string, string, object> callback, Mediations mediation)
    {
    }
}
