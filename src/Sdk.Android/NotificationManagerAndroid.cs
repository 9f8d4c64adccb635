/*
 * Carries out the base manager's requests through NoticeCenter: permission, sending, repeating and
 * cancelling. Init has to run before anything is sent, since it clears what is scheduled and
 * registers the channel. Single and repeating notices are built by the same Create method and sent
 * under the caller's uniqueId, which later cancels them. Asking for permission runs as a coroutine
 * that waits for the player's decision.
 */
using System;
using System.Collections;
using Tervin.Engine;
using Tervin.Platform.Notices;
using Tervin.Quassel.Core;
using Tervin.Quassel.Native;

namespace Tervin.Quassel.Tools;

/// <summary>Reminds through the phone's notification service, on one channel.</summary>
sealed class NotificationManagerAndroid : BaseNotificationManager
{
    const int MinutesOfADay = 1440;

    static readonly NoticeChannel DefaultChannel = new("tervin_channel", "Tervin Notification", "Channel For Tervin Games")
    {
        Importance = 4,
        CanShowBadge = true,
        EnableLights = true,
        EnableVibration = true,
        VibrationPattern = [0, 20, 20, 80],
        LockScreenVisibility = 1,
    };

    /// <summary>Features plan anew whenever the player leaves, so what an earlier run has planned goes.</summary>
    public override void Init()
    {
        if (Enabled)
        {
            // Before anybody else can be reminded of something.
            if (NoticeCenter.LaunchIntent is { } intent)
                NotificationManager.OnNotificationReceived(intent);
            NoticeCenter.Received += NotificationManager.OnNotificationReceived;
        }
        // Clearing happens even when notifications are disabled, so notices planned while they
        // were enabled do not still appear.
        NoticeCenter.CancelAllDisplayed();
        NoticeCenter.CancelAllScheduled();
        if (Enabled)
            NoticeCenter.RegisterChannel(DefaultChannel);
    }

    public override void CancelDisplayed() => NoticeCenter.CancelAllDisplayed();

    /// <summary>
    /// A pending request falls into the last case and reads as Undetermined, not as a refusal.
    /// </summary>
    public override NotificationStatus GetPermissionStatus() => NoticeCenter.Permission switch
    {
        NoticePermission.Allowed => NotificationStatus.Accepted,
        NoticePermission.Denied or NoticePermission.DeniedDontAskAgain or NoticePermission.BlockedForApp => NotificationStatus.Declined,
        _ => NotificationStatus.Undetermined,
    };

    public override void CallAuthorizationPopup(Action? callback) => CoroutineManager.Invoke(Ask(callback));

    public override void OpenSettings()
    {
        try
        {
            NativeBridgeAndroid.OpenSettings();
        }
        catch (Exception exception)
        {
            ConsoleLog.Warning($"The phone's settings cannot be opened: {exception.Message}");
        }
    }

    /// <summary>The phone's own notices bring no token.</summary>
    public override void AddTokenListener(Action<string> callback)
    {
    }

    /// <summary>
    /// The id must be the one given when sending, as NoticeCenter knows the notice by it.
    /// </summary>
    public override void Cancel(int uniqueId)
    {
        base.Cancel(uniqueId);
        NoticeCenter.CancelScheduled(uniqueId);
    }

    protected override void SendSingleNotificationInternal(string title, string text, DateTime fireTime, string intent, int uniqueId, string bigPicturePath) =>
        NoticeCenter.Send(uniqueId, Create(title, text, fireTime, intent, bigPicturePath));

    /// <summary>
    /// Counts minutes from today's midnight and adds a day: a delta of 30 and a session start of
    /// 600 make 2070 minutes, which is 10:30 tomorrow. While delta and start together are not
    /// negative, the first notice therefore lies in the future.
    /// </summary>
    protected override void SendRepeatingNotificationInternal(
        string title, string text, int repeatInterval, int deltaMinutes, int avgSessionStartMinute, string intent, int uniqueId, string bigPicturePath) =>
        SendRepeatingNotificationInternal(
            title, text, repeatInterval, Clock.Now.Date.AddMinutes(deltaMinutes + avgSessionStartMinute + MinutesOfADay), intent, uniqueId, bigPicturePath);

    /// <summary>
    /// Takes the notice a single sending would use and adds the interval, counted in days: 7
    /// repeats it weekly.
    /// </summary>
    protected override void SendRepeatingNotificationInternal(
        string title, string text, int repeatInterval, DateTime fireTime, string intent, int uniqueId, string bigPicturePath) =>
        NoticeCenter.Send(uniqueId, Create(title, text, fireTime, intent, bigPicturePath) with { RepeatInterval = TimeSpan.FromDays(repeatInterval) });

    static Notice Create(string title, string text, DateTime fireTime, string intent, string bigPicturePath) =>
        new(title, text, fireTime, intent) { SmallIcon = "noti_small", LargeIcon = "noti_large", BigPicture = bigPicturePath };

    IEnumerator Ask(Action? callback)
    {
        NoticeCenter.RequestPermission();
        // Looks again each frame until the player has decided; reading the permission right after
        // the request could still find it pending.
        while (NoticeCenter.Permission == NoticePermission.RequestPending)
            yield return null;
        // Once the wait is over, anything other than Allowed is reported as Declined, so this path
        // never yields Undetermined.
        OnNotificationRequestCompleted(callback, NoticeCenter.Permission == NoticePermission.Allowed ? NotificationStatus.Accepted : NotificationStatus.Declined);
    }
}
