/*
 * Keeps the bookkeeping of reminders and leaves the scheduling itself to a platform subclass. The
 * public send methods look the id up in _planned, then refuse, replace or plan, hand over to the
 * matching internal method and record the id with its picture path. Clicks arrive in
 * OnNotificationReceived, which calls the listeners of that intent and remembers it for a while
 * for listeners that come late. Pictures are written before a reminder is sent, and
 * RemoveBigPictures later compares the files with _planned, which lives in memory only.
 */
using System;
using System.Collections.Generic;
using System.IO;
using SkiaSharp;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Tools;

/// <summary>What all platforms share about reminders: the switch, what was planned in this run, who listens, and the pictures.</summary>
abstract class BaseNotificationManager
{
    const string BigPicturePrefix = "n_img_";
    /// <summary>
    /// Seconds for which a clicked intent is remembered for late listeners.
    /// </summary>
    const float OpenedMemory = 120;

    readonly Dictionary<string, List<Action>> _intentCallbacks = [];
    readonly HashSet<string> _succeededIntents = [];

    /// <summary>Planned in this run, with the picture of each.</summary>
    readonly Dictionary<int, string> _planned = [];

    public event Action<NotificationStatus>? OnNotificationStatusChanged;

    /// <summary>
    /// Read once when the object is made, so a remote value that changes later does not reach this
    /// instance.
    /// </summary>
    public bool Enabled { get; } = RemoteConfigManager.GetJsonClass(RC.QZL_notification, new NotificationSettings()).enabled;

    public abstract void Init();

    public abstract void CancelDisplayed();

    public abstract NotificationStatus GetPermissionStatus();

    public abstract void CallAuthorizationPopup(Action? callback);

    public abstract void OpenSettings();

    public abstract void AddTokenListener(Action<string> callback);

    public virtual void Cancel(int uniqueId)
    {
        // Here only the record is dropped, not anything the system has scheduled. An override
        // still has to call this, or a single reminder with the same id would be refused as
        // already set.
        if (_planned.Remove(uniqueId))
            Log.Info(Tag.NOTIFICATION, $"Cancelled notification with unique id: {uniqueId}");
    }

    public void SendSingleNotification(string title, string text, DateTime fireTime, string intent, int uniqueId, string bigPicturePath)
    {
        // NotificationManager makes the id of a single reminder from title, text and time, so a
        // known id means the same reminder again. The first one stays, with its first picture.
        if (_planned.ContainsKey(uniqueId))
        {
            Log.Info(Tag.NOTIFICATION, $"Single notification has already been set ({fireTime}): {text}");
            return;
        }
        SendSingleNotificationInternal(title, text, fireTime, intent, uniqueId, bigPicturePath);
        Log.Info(Tag.NOTIFICATION, $"Single notification is set ({fireTime}): {text}");
        _planned[uniqueId] = bigPicturePath;
    }

    public void SendRepeatingNotification(string title, string text, int repeatInterval, DateTime fireTime, string intent, int uniqueId, string bigPicturePath)
    {
        // The id of a repeating reminder comes from title and text alone. A known id can therefore
        // carry a new time or interval, and the old plan has to go before the new one is sent.
        if (_planned.ContainsKey(uniqueId))
            Cancel(uniqueId);
        SendRepeatingNotificationInternal(title, text, repeatInterval, fireTime, intent, uniqueId, bigPicturePath);
        _planned[uniqueId] = bigPicturePath;
    }

    public void SendRepeatingNotification(
        string title, string text, int repeatInterval, int deltaMinutes, int avgSessionStartMinute, string intent, int uniqueId, string bigPicturePath)
    {
        if (_planned.ContainsKey(uniqueId))
            Cancel(uniqueId);
        SendRepeatingNotificationInternal(title, text, repeatInterval, deltaMinutes, avgSessionStartMinute, intent, uniqueId, bigPicturePath);
        _planned[uniqueId] = bigPicturePath;
    }

    /// <summary>Hears of a clicked reminder; at once when it was clicked a moment ago.</summary>
    public void AddIntentListener(string intent, Action? callback, bool overrideExisting)
    {
        if (callback == null)
            return;
        // A late listener is told at once and is still added below, so it also hears of later
        // clicks.
        if (_succeededIntents.Contains(intent))
            callback.SafeInvoke();
        // With overrideExisting, the new list replaces the old one and all earlier listeners of
        // this intent are gone.
        if (overrideExisting || !_intentCallbacks.TryGetValue(intent, out var callbacks))
            _intentCallbacks[intent] = callbacks = [];
        callbacks.Add(callback);
    }

    public void RemoveIntentListener(string intent, Action callback)
    {
        // Removes one registration, so a callback added twice stays once. The key goes with its
        // last listener.
        if (_intentCallbacks.TryGetValue(intent, out var callbacks) && callbacks.Remove(callback) && callbacks.Count == 0)
            _intentCallbacks.Remove(intent);
    }

    public void OnNotificationReceived(string? intent)
    {
        Analytics.LogEvent("notification_succeeded", [new("intent", intent)]);
        Log.Info(Tag.NOTIFICATION, "User responded to notification: " + intent);
        if (intent == null)
            return;
        // The copy lets a callback add or remove listeners of this intent without breaking the
        // loop.
        foreach (var callback in _intentCallbacks.GetValueOrDefault(intent)?.ToArray() ?? [])
            callback.SafeInvoke();
        // Add is false while the intent is still remembered, so a second click starts no second
        // timer: with clicks at 0 and 100 seconds, the intent is forgotten at 120.
        if (_succeededIntents.Add(intent))
            CoroutineManager.InvokeAfterSecondsRealtime(() => _succeededIntents.Remove(intent), OpenedMemory);
    }

    /// <summary>Keeps a picture as a file for a reminder; none when it cannot be kept.</summary>
    public static string? WriteBigPicture(SKImage? texture)
    {
        if (texture == null)
            return null;
        var path = GetBigPicturePath();
        try
        {
            // Encode gives null for a picture it cannot encode as it is, hence the second try on a
            // decompressed copy. Encoding comes before File.Create, so a failure there leaves no
            // empty file.
            using var png = texture.Encode(SKEncodedImageFormat.Png, 100) ?? TextureDecompressor.DecompressTexture(texture).Encode(SKEncodedImageFormat.Png, 100);
            using var file = File.Create(path);
            png.SaveTo(file);
            return path;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning(Tag.NOTIFICATION, $"Failed to write big picture to path: {path} Exception: {exception}");
            return null;
        }
    }

    /// <summary>Deletes the pictures that no reminder names any more.</summary>
    public void RemoveBigPictures()
    {
        for (var k = 0; File.Exists(PictureFile(k)); k++)
        {
            // Compares whole paths as WriteBigPicture returned them. With files 0, 1 and 2 and
            // only 1 planned, 0 and 2 are deleted.
            if (!_planned.ContainsValue(PictureFile(k)))
                File.Delete(PictureFile(k));
        }
    }

    protected abstract void SendSingleNotificationInternal(string title, string text, DateTime fireTime, string intent, int uniqueId, string bigPicturePath);

    protected abstract void SendRepeatingNotificationInternal(
        string title, string text, int repeatInterval, int deltaMinutes, int avgSessionStartMinute, string intent, int uniqueId, string bigPicturePath);

    protected abstract void SendRepeatingNotificationInternal(
        string title, string text, int repeatInterval, DateTime fireTime, string intent, int uniqueId, string bigPicturePath);

    /// <summary>The player has answered.</summary>
    protected void OnNotificationRequestCompleted(Action? callback, NotificationStatus status)
    {
        // Ends the pause that NotificationManager.RequestPermission began before the question, so
        // a subclass has to come here once the player has answered. It is first so that the
        // callbacks run after the pause was lifted.
        AppPauseTracker.NotifyResume(PauseReason.NotificationConsent);
        // Sends 1 for accepted and -1 for any other status; RequestPermission sends 0 when it asks
        // and -2 when the player had declined before.
        Analytics.LogEvent("notification_status", [new("status", status == NotificationStatus.Accepted ? 1 : -1)]);
        callback.SafeInvoke();
        OnNotificationStatusChanged.SafeInvoke(status);
    }

    static string GetBigPicturePath()
    {
        // Finds the lowest free number: with 0 and 1 on disk, the new picture gets 2.
        var k = 0;
        while (File.Exists(PictureFile(k)))
            k++;
        return PictureFile(k);
    }

    static string PictureFile(int k) => Path.Combine(DataFolder.Path, $"{BigPicturePrefix}{k}.png");
}
