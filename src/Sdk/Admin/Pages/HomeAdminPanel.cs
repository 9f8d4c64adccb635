using System;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.GameData.Internal;
using Tervin.Quassel.Monetization;
using Tervin.Quassel.Native;

namespace Tervin.Quassel.Tools;

/// <summary>The first page of the makers' tool: facts about player and build, and what helps in finding faults.</summary>
public sealed class HomeAdminPanel : Component
{
    /// <summary>What the page tells, in this order.</summary>
    public static readonly IReadOnlyList<(string Name, Func<string> Read)> Facts =
    [
        ("User group", static () => $"{100 - UserData.GetGroup()}"),
        ("Level", static () => $"{UserData.GetProgress()}"),
        ("Social login", static () => FacebookSDK.IsLoggedIn ? UserData.GetFBID() : "not logged in"),
        ("Advertising id", static () => Preferences.GetText("QZL.LastIDFA") is { Length: > 0 } id ? id.ToUpperInvariant() : "not available"),
        ("Consent", static () => $"{GdprManager.GetStatus()}"),
        ("Region", static () => $"{GeoLocation.GetLocationData().CountryCode}"),
        ("Version", static () => $"{App.Version} - {NativeData.VersionCode}"),
        ("SDK", static () => $"{ResourceData.Instance.QuasselVersion} ({ResourceData.Instance.QuasselEdition})"),
        ("Store", static () => $"{ResourceData.GetStore()}"),
        ("Network", static () => ConnectionListener.Reachable ? "OK" : "FAIL"),
    ];

    static readonly (string Header, Func<string> Read)[] Services =
    [
        ("FIREBASE", Analytics.GetServiceLog),
        ("REMOTE CONFIG", RemoteConfigManager.GetServiceLog),
        ("SESSION TRACKER", SessionTracker.GetServiceLog),
        ("SESSION SUMMARIZER", SessionSummarizer.GetServiceLog),
        ("REVENUE TRACKER", RevenueTracker.GetServiceLog),
        ("USER CLASSIFICATION", UserClassification.GetServiceLog),
        ("APP PAUSE TRACKER", AppPauseTracker.GetServiceLog),
        ("FPS TRACKER", FPSTracker.GetServiceLog),
        ("ASSET BUNDLE MANAGER", AssetBundleManager.GetServiceLog),
    ];

    /// <summary>One for each fact.</summary>
    public IReadOnlyList<Label> Values { get; set; } = [];

    /// <summary>One for each grade of the penalty.</summary>
    public IReadOnlyList<AdminButton> Penalties { get; set; } = [];

    /// <summary>Writes what the services know about themselves to the log, and opens it.</summary>
    public void LogServiceStatus()
    {
        foreach (var (header, read) in Services)
            Log.Error(Tag.DATA, $"{header}\n{read()}");
        var root = Object.GetInParents<RootAdminPanel>()!;
        root.Open(root.ConsolePanel);
    }

    /// <summary>Bait: whoever wants coins for nothing has no business here, and never gets in again.</summary>
    public void DisableAdminForever()
    {
        Analytics.LogEvent("admin_bait_clicked");
        SuperUser.Deactivate();
    }

    /// <summary>Deletes what the game has stored, keeps what the SDK knows, and ends the program.</summary>
    public void ClearPlayerPrefsExclQuassel() => GameDataEraser.EraseAndQuit();

    public void SendIDFAMail() => MailSender.ContactUs("Copy the IDFA from here", "", null);

    public void SetPenaltyValue(int value)
    {
        PenaltyManager.ForcePenaltyStatus((Penalty)value);
        for (var i = 0; i < Penalties.Count; i++)
            Penalties[i].IsChosen = i == value;
    }

    protected override void OnCreated() => Log.Info(Tag.DATA, $"Built for store: {ResourceData.GetStore()}");

    protected override void OnEnabled()
    {
        ConnectionListener.AddPersistentListener(Show);
        Show(ConnectionListener.Reachable);
    }

    protected override void OnDisabled() => ConnectionListener.RemovePersistentListener(Show);

    void Show(bool isReachable)
    {
        for (var i = 0; i < Values.Count; i++)
            Values[i].Text = Facts[i].Read();
    }
}
