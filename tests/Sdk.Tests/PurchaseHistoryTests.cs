/*
 * Checks a purchase history over simulated time: purchases are added ten days apart, then looked
 * up by number and by period, newest first, before more time passes and the old ones drop out.
 */
using System;
using System.Linq;
using Tervin.Quassel.Monetization;
using Tervin.Quassel.Tools;
using Xunit;

namespace Velk.Tests.Sdk;

public sealed class PurchaseHistoryTests
{
    [Fact]
    public void Purchases_are_found_by_their_time_and_forgotten_after_three_months()
    {
        using var run = new ProgramRun();
        var history = new PurchaseHistory();
        var start = DateTimeAPI.UtcNow;
        // The purchases fall on days 0, 10 and 20, and the clock ends on day 30.
        foreach (var id in (string[])["first", "second", "third"])
        {
            history.Add("coins", id, 1.99f);
            run.Host.Skip(TimeSpan.FromDays(10));
            run.Host.Frames();
        }

        Assert.Equal(["third", "second"], history.Latest(2).Select(static entry => entry.TransactionId));
        // A window that has long closed, with later purchases after it.
        Assert.Equal(["second", "first"], history.Between(start, start.AddDays(12)).Select(static entry => entry.TransactionId));

        // On day 105 the purchases are 105, 95 and 85 days old, so one remains. A new instance
        // finds it, while the count still includes the forgotten ones.
        run.Host.Skip(TimeSpan.FromDays(75));
        run.Host.Frames();
        Assert.Equal(["third"], new PurchaseHistory().Latest(9).Select(static entry => entry.TransactionId));
        Assert.Equal(3, PurchaseHistory.Count);
    }
}
