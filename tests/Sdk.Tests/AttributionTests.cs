using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Xunit;

namespace Velk.Tests.Sdk;

/// <summary>What install attribution is told, and what it tells.</summary>
public sealed class AttributionTests
{
    [Fact]
    public void Events_wait_for_the_service_and_arrive_in_order()
    {
        using var run = new ProgramRun(beforeStart: static () =>
        {
            // Both events are logged before the service exists. They must be held back and then
            // sent in this order, ahead of the purchase.
            AppsFlyer.LogEvent("first");
            AppsFlyer.LogEvent("second", [new("count", 3), new("share", 0.5f)]);
        });
        run.Host.Frames(10);
        // The first argument serves as receipt id and as order id, and the quantity is reported as
        // 1.
        AppsFlyer.LogPurchaseEvent("t1", "coins_1", 1.99f, "USD");

        Assert.Equal(
            [
                "event first ", "event second count=3 share=0.5",
                "event af_purchase af_revenue=1.99 af_currency=USD af_content_id=coins_1 af_quantity=1 af_receipt_id=t1 af_order_id=t1",
            ],
            Reports.Of(run, "attribution.log", "event"));
    }

    [Fact]
    public void A_campaign_is_told_once_and_makes_a_promising_player()
    {
        using var run = new ProgramRun(beforeStart: static () =>
        {
            Resources.Register("QuasselRemoteDefaults", """QZL_user_property_configs∫{"campaign_name": {"isProperty": true}}""");
            // The answer has to be in place before the start, because the first ten frames already
            // fetch it.
            InstallAttribution.Campaign = """{"campaign":"autumn_purchase","af_cpi":"free","media_source":"poster"}""";
        });
        run.Host.Frames(10);
        var heard = 0;
        AppsFlyer.AddConversionListener(_ => heard++);
        // Starting again after the answer has come must not tell it twice: the listener is called
        // once and one af_conversion event is written.
        InstallAttribution.Start();
        run.Host.Frames(10);

        Assert.Equal((1, "autumn_purchase", EarlyUserClass.Potential), (heard, AppsFlyer.ConversionData.CampaignName, UserClassification.EarlyClass));
        // The answer is kept under short names, and the price "free" becomes the number 0.
        Assert.Equal("""{"cp":"autumn_purchase","ms":"poster","cpi":0}""", Preferences.GetText("QZL.Appsflyer.Conversion"));
        Assert.Equal(["event af_conversion campaign=autumn_purchase media_source=poster"], Reports.Of(run, "analytics.log", "event af_c"));
    }

    [Fact]
    public void Whoever_asks_late_hears_that_the_service_failed()
    {
        using var run = new ProgramRun(beforeStart: static () => InstallAttribution.Obstacle = "out of order");
        run.Host.Frames(10);
        var heard = "";
        // The service has failed before this listener is added, and no frame runs before the
        // check. The failure must therefore have been remembered and be passed on right away, with
        // the obstacle as its text.
        AppsFlyer.AddRawConversionDataListener((success, data) => heard += $"{success} {data}");

        Assert.Equal("False out of order", heard);
        Assert.Empty(Reports.Of(run, "attribution.log"));
    }

    [Fact]
    public void Whoever_tries_the_program_out_can_read_the_answers_too()
    {
        // In a development build the raw answer of the service is also written to attribution.log
        // as a "log" line.
        using var run = new ProgramRun(isDevelopment: true);
        run.Host.Frames(10);

        Assert.Equal(["log onConversionDataSuccess {\"af_status\":\"Organic\"}"], Reports.Of(run, "attribution.log", "log"));
    }

    [Theory]
    [InlineData(Store.PlayStore, "", "0a1b2")]
    [InlineData(Store.Samsung, "samsung", "0a1b2")]
    [InlineData(Store.AppStore, "", "0A1B")]
    public void The_service_learns_of_foreign_stores_and_how_to_notice_that_the_program_is_gone(Store store, string named, string token)
    {
        // The store is part of the build data and has to be registered before the start. Samsung
        // is passed on by name, while the Play Store and the App Store leave the name empty.
        using var run = new ProgramRun(beforeStart: () => Resources.Register(nameof(ResourceData), new ResourceData { BuildStore = store }));
        run.Host.Frames(10);
        // For the App Store the token is read as bytes of two hex digits each: "0a1b2" gives 0A
        // and 1B, and the single 2 at the end is dropped. The other stores get the text unchanged.
        AppsFlyer.RegisterUninstall("0a1b2");

        Assert.Equal(token, InstallAttribution.UninstallToken);
        Assert.Equal([$"opened consent=True wait=60 store={named}"], Reports.Of(run, "attribution.log"));
    }

    [Fact]
    public void The_token_of_the_push_service_reaches_it_by_itself()
    {
        // With push messages active the token must get there without a call to RegisterUninstall.
        // It is also checked not to be empty, since two empty texts would be equal as well.
        using var run = new ProgramRun(beforeStart: static () => Resources.Register(nameof(DeveloperData), new DeveloperData { PushNotificationsActive = true }));
        run.Host.Frames(10);

        Assert.Equal(Preferences.GetText("Online.PushToken"), InstallAttribution.UninstallToken);
        Assert.NotEmpty(InstallAttribution.UninstallToken);
    }

    [Fact]
    public void A_host_from_outside_is_noted_and_an_empty_one_is_not()
    {
        // Prefix and name are joined with a dot to make the host.
        using var run = new ProgramRun(beforeStart: static () =>
            Resources.Register("QuasselRemoteDefaults", """QZL_appsflyer_host∫{"prefix":"eu","name":"reports.example"}"""));
        run.Host.Frames(10);

        Assert.Equal("eu.reports.example", InstallAttribution.Host);
    }

    [Fact]
    public void Nobody_logs_in_to_the_social_network_unless_it_is_allowed()
    {
        using var run = new ProgramRun();
        run.Host.Frames(10);
        var ids = "";
        // No visitor is set yet, so the login is refused and the callback gets an empty id, which
        // shows as "[]".
        FacebookSDK.Login(id => ids += $"[{id}]");
        // Time stands still while the login is open. The scale must be 1 again once the answers
        // are in.
        Assert.Equal(0, Clock.Scale);
        run.Host.Frames(10);
        Assert.False(FacebookSDK.IsLoggedIn);

        SocialNetwork.Visitor = "42";
        FacebookSDK.Login(FacebookLoginFlags.FriendList, id => ids += $"[{id}]");
        run.Host.Frames(10);
        // The player is logged in by now, so the id comes without another frame and social.log
        // gets no third login line.
        FacebookSDK.Login(id => ids += $"[{id}]");

        Assert.Equal(("[][42][42]", true, "42", 1), (ids, FacebookSDK.IsLoggedIn, UserData.GetFBID(), Clock.Scale));
        FacebookSDK.LogAdImpression(0.0042f);
        // The callback may be null. The logout takes effect at once and clears the kept id as
        // well.
        FacebookSDK.Logout(null);
        Assert.Equal((false, ""), (FacebookSDK.IsLoggedIn, UserData.GetFBID()));
        Assert.Equal(
            ["activated", "login refused public_profile,email", "login allowed public_profile,email,user_friends", "event AdImpression sum=0.0042 fb_currency=USD"],
            Reports.Of(run, "social.log"));
        // Splitting at spaces and equals signs puts the value at index 3. The three logins give -1
        // for refused, 1 for allowed and 0 for already logged in.
        Assert.Equal([-1, 1, 0], Reports.Of(run, "analytics.log", "event facebook_login").Select(static line => int.Parse(line.Split('=', ' ')[3])));
    }

    [Fact]
    public void The_list_of_friends_fills_when_the_answer_comes()
    {
        using var run = new ProgramRun(beforeStart: static () =>
        {
            // Visitor and friends are set before the start, and the login below has to succeed
            // before friends can be asked for.
            SocialNetwork.Visitor = "42";
            SocialNetwork.Answers = new Dictionary<string, SocialAnswer>
            {
                ["/me/friends"] = new("""{"data":[{"Id":"7","Name":"Ada"},{"Id":"8","Name":"Bo"}]}"""),
            };
        });
        run.Host.Frames(10);
        FacebookSDK.Login(static _ => { });
        run.Host.Frames(10);
        var (calls, friends) = (0, new List<FacebookFriendData>());
        FacebookSDK.GetFriendList(list => (calls, friends) = (calls + 1, list));
        // No frame has passed, so there are no friends yet. They must be in the list after the
        // next frames, with the callback counted once.
        Assert.Empty(friends);
        run.Host.Frames(10);

        Assert.Equal((1, "Ada, Bo"), (calls, string.Join(", ", friends.Select(static friend => friend.Name))));
        FacebookSDK.Logout(null);
        FacebookSDK.GetFriendList(_ => calls++);
        run.Host.Frames(10);
        // Both callbacks raise the same count, so 3 means two more calls since the logout,
        // whichever of them was called.
        Assert.Equal(3, calls);
    }

    [Fact]
    public void A_program_without_vendors_answers_with_nothing()
    {
        // Without vendors each request is still answered, with an empty id, no facts and no
        // picture, or an empty list. No frame runs before the check, so callers that wait for a
        // callback are not left hanging. An answer with any content would not be counted.
        using var run = new ProgramRun(isDevelopment: true, beforeStart: static () => OnlineServices.AreInstalled = false);
        run.Host.Frames(10);
        var answers = 0;
        FacebookSDK.Login(id => answers += id == "" ? 1 : 0);
        FacebookSDK.GetUserNameAndPicture((facts, picture) => answers += facts.Count == 0 && picture == null ? 1 : 0);
        FacebookSDK.GetFriendList(friends => answers += friends.Count == 0 ? 1 : 0);
        AppsFlyer.LogEvent("event");

        Assert.Equal((3, ""), (answers, AppsFlyer.GetInstallID()));
        Assert.Contains("QUASSEL/DATA: Cannot log event event to attribution SDK. Reason: Placeholder", run.SdkLines(LogKind.Ordinary));
    }
}
