using System;
using System.Collections.Generic;
using System.Linq;
using System.Text;
using System.Text.RegularExpressions;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Tools;

namespace Tervin.Trellan.General;

/// <summary>
/// Reminders of one feature. Whenever the player leaves, the feature says what it would remind of now; what was planned
/// before and is not said again is taken back.
/// </summary>
public abstract partial class NotificationManagerBase : IInitializable, IDismissible
{
    [Resolve] readonly MonoActionManager _monoActionManager = null!;

    readonly Dictionary<NotificationKey, int> _scheduled = [];
    readonly HashSet<NotificationKey> _toCancel = [];

    /// <summary>Whether everything is taken back as soon as the player is here again.</summary>
    protected virtual bool CancelPendingOnResume => false;

    public virtual void Initialize()
    {
        _monoActionManager.AddPauseListener(OnLeavingOrReturning);
        _monoActionManager.AddFocusListener(OnLeavingOrReturning);
    }

    public virtual void Dismiss()
    {
        if (_monoActionManager.Exists())
        {
            _monoActionManager.RemovePauseListener(OnLeavingOrReturning);
            _monoActionManager.RemoveFocusListener(OnLeavingOrReturning);
        }
        CancelWhere(static _ => true);
    }

    protected abstract bool IsEnabled();

    /// <summary>Calls <see cref="CreateNotification"/> for everything that the player should be reminded of.</summary>
    protected abstract void SetAllNotifications();

    /// <summary>Asks for one reminder, at a time of the game's clock.</summary>
    protected void CreateNotification(string title, string body, DateTime notifyTime, string reason)
    {
        // Testers may have moved the game's clock; the computer's goes on as it does.
        var key = new NotificationKey(reason, notifyTime - DateExtension.TimeTravelled, ConvertEmoji(title), ConvertEmoji(body));
        if (_scheduled.ContainsKey(key))
            _toCancel.Remove(key);
        else
            _scheduled.Add(key, NotificationManager.CreateSingleNotification(key.Title, key.Body, key.FireTime, reason));
    }

    // A window may be put aside, or stay behind others.
    void OnLeavingOrReturning(bool _)
    {
        if (App.IsPaused || !App.HasFocus)
            Plan();
        else
            CancelWhere(key => CancelPendingOnResume || key.FireTime <= Clock.Now);
    }

    void Plan()
    {
        if (!IsEnabled())
            return;
        _toCancel.UnionWith(_scheduled.Keys);
        SetAllNotifications();
        CancelWhere(_toCancel.Contains);
        _toCancel.Clear();
    }

    void CancelWhere(Func<NotificationKey, bool> isOver)
    {
        foreach (var key in _scheduled.Keys.Where(isOver).ToArray())
        {
            _scheduled.Remove(key, out var id);
            NotificationManager.CancelNotification(id);
        }
    }

    /// <summary>Texts may name a character by its number: [U+1F98B]. Brackets are for nothing else.</summary>
    static string ConvertEmoji(string text) => EmojiCode()
        .Replace(text, static match => Rune.TryCreate(Convert.ToInt32(match.Groups[1].Value, 16), out var letter) ? letter.ToString() : "")
        .Replace("[", "").Replace("]", "");

    [GeneratedRegex(@"\[U\+([0-9A-Fa-f]{4,5})\]")]
    private static partial Regex EmojiCode();

    readonly record struct NotificationKey(string Reason, DateTime FireTime, string Title, string Body);
}
