/*
 * Does nothing for each notification call: nothing is shown, scheduled, cancelled or opened. The
 * permission status is fixed at Accepted, and neither callback that is handed in is kept or
 * called, so no code may wait for an answer or a token from here.
 */
using System;

namespace Tervin.Quassel.Tools;

/// <summary>Nobody can be reminded, so nobody is asked.</summary>
sealed class NotificationManagerPlaceholder : BaseNotificationManager
{
    public override void Init()
    {
    }

    public override void CancelDisplayed()
    {
    }

    /// <summary>
    /// Accepted rather than Undetermined, so that a caller that checks the status finds nothing
    /// left to ask.
    /// </summary>
    public override NotificationStatus GetPermissionStatus() => NotificationStatus.Accepted;

    public override void CallAuthorizationPopup(Action? callback)
    {
    }

    public override void OpenSettings()
    {
    }

    public override void AddTokenListener(Action<string> callback)
    {
    }

    public override void Cancel(int uniqueId)
    {
    }

    protected override void SendSingleNotificationInternal(string title, string text, DateTime fireTime, string intent, int uniqueId, string bigPicturePath)
    {
    }

    protected override void SendRepeatingNotificationInternal(
        string title, string text, int repeatInterval, int deltaMinutes, int avgSessionStartMinute, string intent, int uniqueId, string bigPicturePath)
    {
    }

    protected override void SendRepeatingNotificationInternal(
        string title, string text, int repeatInterval, DateTime fireTime, string intent, int uniqueId, string bigPicturePath)
    {
    }
}
