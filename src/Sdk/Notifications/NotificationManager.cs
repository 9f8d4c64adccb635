using System;
using System.Globalization;
using SkiaSharp;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Core.Internal;
using Tervin.Quassel.GameData;

namespace Tervin.Quassel.Tools;

/// <summary>Plans reminders, asks whether they are welcome, and tells when one was clicked.</summary>
public static class NotificationManager
{
    /// <summary>Seconds. Some desktops bring the window to the front before they tell which notice was clicked for it.</summary>
    const float ClickDelay = 1;

    static BaseNotificationManager? _instance;
    static bool _isInitialized;

    static NotificationManager() => App.Ended += static () => (_instance, _isInitialized) = (null, false);

    static BaseNotificationManager Instance => _instance ??= ReflectionHelper.GetServiceInstance<BaseNotificationManager>();

    static bool CanPlan => _isInitialized && Instance.Enabled;

    // A window may have been put aside, or only have stood behind others.
    static bool IsPlayerHere => !App.IsPaused && App.HasFocus;

    public static NotificationStatus GetPermissionStatus() => Instance.GetPermissionStatus();

    /// <summary>Asks the player, once.</summary>
    /// <param name="callback">Called when the question was answered now.</param>
    /// <param name="openSettingsIfDeclined">Whether somebody who said no is led to where they can change their mind.</param>
    public static void RequestPermission(Action? callback, bool openSettingsIfDeclined)
    {
        var status = GetPermissionStatus();
        Log.Info(Tag.NOTIFICATION, $"Permission status: {status}");
        if (status == NotificationStatus.Undetermined)
        {
            Analytics.LogEvent("notification_status", [new("status", 0)]);
            AppPauseTracker.NotifyPause(PauseReason.NotificationConsent);
            Instance.CallAuthorizationPopup(callback);
        }
        else if (status == NotificationStatus.Declined)
        {
            Analytics.LogEvent("notification_status", [new("status", -2)]);
            if (openSettingsIfDeclined)
                Instance.OpenSettings();
        }
    }

    public static void AddIntentListener(string intent, Action? callback, bool overrideExisting) =>
        Instance.AddIntentListener(intent, callback, overrideExisting);

    public static void RemoveIntentListener(string intent, Action callback) => Instance.RemoveIntentListener(intent, callback);

    public static void AddPermissionListener(Action<NotificationStatus> listener) => Instance.OnNotificationStatusChanged += listener;

    public static void RemovePermissionListener(Action<NotificationStatus> listener) => Instance.OnNotificationStatusChanged -= listener;

    /// <summary>Plans a reminder; the result is its id, or 0 when its time has passed or the game may not remind.</summary>
    public static int CreateSingleNotification(string title, string text, DateTime fireTime, string reason, string? bigPicturePath = null)
    {
        if (!CanPlan || fireTime < Clock.Now)
            return 0;
        var id = IdOf(title + text + fireTime.ToString("MM/dd/yyyy HH:mm:ss", CultureInfo.InvariantCulture));
        Instance.SendSingleNotification(title, text, fireTime, reason, id, bigPicturePath ?? "");
        return id;
    }

    public static int CreateSingleNotification(string title, string text, DateTime fireTime, string reason, SKImage? bigPicture) =>
        CreateSingleNotification(title, text, fireTime, reason, BaseNotificationManager.WriteBigPicture(bigPicture));

    /// <summary>Plans a reminder that comes again after so many days; another one with the same text takes its place.</summary>
    public static int CreateRepeatingNotification(
        string title, string text, DateTime fireTime, int repeatInterval, string reason, string? bigPicturePath = null)
    {
        if (!CanPlan || repeatInterval <= 0)
            return 0;
        var id = IdOf(title + text);
        Instance.SendRepeatingNotification(title, text, repeatInterval, fireTime, reason, id, bigPicturePath ?? "");
        Log.Info(Tag.NOTIFICATION, $"Repeating notification is set (p{repeatInterval}): {text}");
        return id;
    }

    public static int CreateRepeatingNotification(string title, string text, DateTime fireTime, int repeatInterval, string reason, SKImage? bigPicture) =>
        CreateRepeatingNotification(title, text, fireTime, repeatInterval, reason, BaseNotificationManager.WriteBigPicture(bigPicture));

    /// <summary>From tomorrow on, so many minutes after the time at which the player usually comes.</summary>
    public static int CreateRepeatingNotification(
        string title, string text, int repeatInterval, int deltaMinutes, string reason, string? bigPicturePath = null)
    {
        if (!CanPlan || repeatInterval <= 0)
            return 0;
        var id = IdOf(title + text);
        Instance.SendRepeatingNotification(
            title, text, repeatInterval, deltaMinutes, SessionTracker.GetTotalAvgSessionStartMinute(), reason, id, bigPicturePath ?? "");
        Log.Info(Tag.NOTIFICATION, $"Repeating notification is set (p{repeatInterval}): {text}");
        return id;
    }

    public static int CreateRepeatingNotification(string title, string text, int repeatInterval, int deltaMinutes, string reason, SKImage? bigPicture) =>
        CreateRepeatingNotification(title, text, repeatInterval, deltaMinutes, reason, BaseNotificationManager.WriteBigPicture(bigPicture));

    public static void CancelNotification(int uniqueId) => Instance.Cancel(uniqueId);

    internal static void Init()
    {
        if (_isInitialized)
            return;
        _isInitialized = true;
        BaseMonoManager.AddPauseListener(TidyOnReturn);
        BaseMonoManager.AddFocusListener(TidyOnReturn);
        Log.Info(Tag.NOTIFICATION, $"Permission status: {GetPermissionStatus()}");
        Instance.Init();
    }

    internal static void AddTokenListener(Action<string> listener) => Instance.AddTokenListener(listener);

    /// <summary>The player clicked a reminder.</summary>
    internal static void OnNotificationReceived(string? intent) => Instance.OnNotificationReceived(intent);

    /// <summary>The same text gives the same id in every run.</summary>
    internal static int IdOf(string text)
    {
        var (even, odd) = (5381, 5381);
        for (var i = 0; i < text.Length && text[i] != 0; i++)
        {
            if (i % 2 == 0)
                even = unchecked(even * 33) ^ text[i];
            else
                odd = unchecked(odd * 33) ^ text[i];
        }
        return unchecked(even + odd * 1566083941);
    }

    static void TidyOnReturn(bool _)
    {
        if (IsPlayerHere && Instance.Enabled)
            CoroutineManager.InvokeAfterSecondsRealtime(Tidy, ClickDelay);
    }

    static void Tidy()
    {
        if (!IsPlayerHere)
            return;
        Instance.CancelDisplayed();
        Instance.RemoveBigPictures();
    }
}
