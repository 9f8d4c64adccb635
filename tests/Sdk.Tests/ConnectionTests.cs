/*
 * Runs the program online, offline and paused, and checks the offline share and the analytics line
 * that result.
 */
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Xunit;

namespace Velk.Tests.Sdk;

public sealed class ConnectionTests
{
    [Fact]
    public void Time_counts_as_online_or_offline_except_while_the_player_is_away()
    {
        var analytics = new RecordedAnalytics();
        using var run = new ProgramRun(beforeStart: () =>
        {
            Analytics.Instance = analytics;
            RemoteConfigPanel.ModifiedParametersDict["QZL_network_connectivity"] = """{"interval":1}""";
        });

        run.Host.Run(30);
        Network.IsReachable = false;
        run.Host.Run(5);
        run.Host.Pause(true);
        run.Host.Run(100);
        run.Host.Pause(false);
        run.Host.Run(5);

        // Offline for 5 + 5 of 40 counted seconds, which is 0.25; with the 100 paused seconds it
        // would be about 0.79.
        Assert.Equal(0.25f, ConnectionTracker.GetOfflineRatio(), 0.02f);
        // Coming back from the pause still offline must not report the loss again.
        Assert.Equal(["network_connection: not connected"], analytics.Lines.Where(line => line.StartsWith("network")));
    }
}
