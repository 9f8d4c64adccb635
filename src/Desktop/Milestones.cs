using Tervin.Quassel.Core;

namespace Velk.Desktop;

/// <summary>
/// When a player's progress, ads and purchases are worth a line in the reports. Amounts are US dollars; the test network pays 0.0004 for
/// the view of a banner, 0.005 for an interstitial and 0.012 for a video that gives a reward.
/// </summary>
static class Milestones
{
    public static QuasselData AddTo(QuasselData settings)
    {
        // Where do newcomers stop, and how far do those come who stay?
        settings.FirebaseProgressEventLevels = [1, 2, 3, 5, 10, 20, 50, 100, 200, 500, 1000];
        settings.FirebaseRecurringProgressEventLevels = [100];
        // Which campaigns bring players who stay?
        settings.AppsflyerProgressEventLevels = settings.FacebookProgressEventLevels = [10, 50, 200];

        // How soon does somebody watch a first video for a reward, and does it become a habit?
        settings.FirebaseRewardedEventLevels = [1, 5, 20, 50, 100, 500];
        settings.AppsflyerRewardedEventLevels = settings.FacebookRewardedEventLevels = [1, 20, 100];
        // How many ads between levels does a player put up with?
        settings.FirebaseInterstitialEventLevels = [1, 10, 50, 100, 500];
        settings.AppsflyerInterstitialEventLevels = settings.FacebookInterstitialEventLevels = [10, 100];

        // How many players are worth a cent, a dollar, a grand tour?
        settings.FirebaseRevenueEventLevels = [0.01f, 0.05f, 0.1f, 0.5f, 1, 2, 5, 10, 20, 50, 100];
        settings.FirebaseRecurringRevenueEventLevels = [10];
        // Which campaigns bring players who are worth more than they cost?
        settings.AppsflyerRevenueEventLevels = settings.FacebookRevenueEventLevels = [0.1f, 1, 5, 20];
        settings.AppsflyerRecurringRevenueEventLevels = [10];
        // How much do those bring who choose to watch?
        settings.FirebaseRevenueWithRewardedEventLevels = settings.AppsflyerRevenueWithRewardedEventLevels = [0.1f, 1, 5];
        // Who has bought anything at all? The cheapest product costs 1.99. Each installation keeps the number of its first start.
        settings.SKAdNetworkIAPRevenueThreshold = 0.99f;

        // What will a newcomer be worth? A dollar of the first day promises three, one of the second week only itself.
        settings.RevenueEqualizerFactors = [3, 2.4f, 2, 1.8f, 1.6f, 1.5f, 1.4f, 1.3f, 1.2f, 1.1f];
        settings.FirebaseEqualizedRevenueEventLevels = settings.AppsflyerEqualizedRevenueEventLevels = new() { ["Low"] = 0.1f, ["Mid"] = 1, ["High"] = 10 };
        // And of those who still come after three days? What they brought before doesn't count.
        settings.FilteredRevenueEqualizerFactors = [0, 0, 0, 2, 1.8f, 1.6f, 1.5f, 1.4f, 1.3f, 1.2f];
        settings.FirebaseEqualizedFilteredRevenueEventLevels = settings.AppsflyerEqualizedFilteredRevenueEventLevels =
            new() { ["Low"] = 0.1f, ["Mid"] = 1, ["High"] = 10 };

        // Do advertisers pay more for this player's first video than is usual in the country? More than the first number is promising, the second is rare.
        settings.EarlyClassRewardedLevels = """
            {
              "us": [0.014, 0.0155],
              "au": [0.012, 0.015], "at": [0.012, 0.015], "ca": [0.012, 0.015], "ch": [0.012, 0.015], "de": [0.012, 0.015], "gb": [0.012, 0.015],
              "be": [0.01, 0.014], "es": [0.01, 0.014], "fr": [0.01, 0.014], "it": [0.01, 0.014], "nl": [0.01, 0.014],
              "tr": [0.005, 0.012]
            }
            """;

        // How much room does the program take as the journey goes on, and how is it used by then?
        settings.ProgressiveReportLevels = [10, 50, 100, 200, 500, 1000];
        return settings;
    }
}
