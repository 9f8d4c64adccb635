/*
 * Keeps the reasons for the current pause as a set of flags, notes when it last changed and tells
 * listeners. NotifyPause adds to the set and NotifyResume takes away from it; both tell the reason
 * listeners first, and the state listeners only when the set stops or starts being empty. Init
 * hooks in the program's own going to the background and coming back, which OnApplicationPause
 * turns into the player's reason. Listeners come in two kinds: those dropped when a scene is
 * unloaded, and persistent ones that stay until they are removed or the program ends.
 */
using System;
using Tervin.Engine;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Core;

/// <summary>Knows why the program is paused, and since when: the player left, or something of ours covers the game.</summary>
public static class AppPauseTracker
{
    static Action<bool>? _onPauseStateChanged;
    static Action<bool>? _onPauseStateChangedPersistent;
    static Action<PauseReason, bool>? _onPauseReasonChanged;
    static Action<PauseReason, bool>? _onPauseReasonChangedPersistent;
    static float _lastUserPauseTime;
    static float _lastUserResumeTime;
    static float _lastInternalPauseTime;
    static float _lastInternalResumeTime;
    static float _lastPauseTime;
    static float _lastResumeTime;

    static AppPauseTracker() => App.Ended += Reset;

    public static PauseReason PauseReason { get; private set; }

    /// <summary>
    /// The whole set as it was before the last change. It is written before listeners are told, so
    /// on a resume they can still see what has just ended; ConnectionTracker depends on that.
    /// </summary>
    public static PauseReason PreviousPauseReason { get; private set; }

    public static bool IsPaused => PauseReason != PauseReason.None;

    public static bool IsPausedByUser => (PauseReason & PauseReason.User) != 0;

    /// <summary>
    /// Internal is 510, the sum of the flags from 2 to 256, so one of them is enough. This can be
    /// true together with IsPausedByUser.
    /// </summary>
    public static bool IsPausedInternally => (PauseReason & PauseReason.Internal) != 0;

    public static float TimeSinceLastUserPause => Now - _lastUserPauseTime;

    public static float TimeSinceLastUserResume => Now - _lastUserResumeTime;

    public static float TimeSinceLastInternalPause => Now - _lastInternalPauseTime;

    public static float TimeSinceLastInternalResume => Now - _lastInternalResumeTime;

    public static float TimeSinceLastPause => Now - _lastPauseTime;

    public static float TimeSinceLastResume => Now - _lastResumeTime;

    static float Now => (float)Clock.RealTime;

    internal static void Init()
    {
        PauseReason = PauseReason.None;
        // Until the first pause or resume of each kind, the time since it counts from here.
        _lastUserPauseTime = _lastUserResumeTime = _lastInternalPauseTime = _lastInternalResumeTime = Now;
        BaseMonoManager.AddPauseListener(OnApplicationPause);
        // Listeners that belong to a scene's objects must not be called once that scene is gone;
        // the persistent ones are left alone.
        Scenes.Unloaded += static _ =>
        {
            _onPauseStateChanged = null;
            _onPauseReasonChanged = null;
        };
    }

    /// <summary>To be called before something of ours covers the game, with one reason at a time.</summary>
    public static void NotifyPause(PauseReason reason)
    {
        if (reason == PauseReason.None)
        {
            Log.Error(Tag.LIFECYCLE, "Trying to pause with reason None");
            return;
        }
        // Reasons are flags and not counters: the same one cannot be nested, and a second pause
        // with it is refused until it has been resumed.
        if ((reason & PauseReason) != 0)
        {
            Log.Error(Tag.LIFECYCLE, $"Trying to pause with a reason that was already paused with: {reason}");
            return;
        }

        // Must come before the flag is added. With an interstitial (2) open, a purchase (8) leaves
        // 2 here and makes the current set 10.
        PreviousPauseReason = PauseReason;
        PauseReason |= reason;
        if ((reason & PauseReason.Internal) != 0)
            _lastInternalPauseTime = Now;
        else
            _lastUserPauseTime = Now;
        _lastPauseTime = Now;
        Log.Info(Tag.LIFECYCLE, $"Pause notified with reason: {reason}, final status: {PauseReason}");

        // Reason listeners hear of every accepted reason. State listeners follow only if the set
        // now equals this reason, so that it was empty before: a purchase over an interstitial
        // gives 10, not 8, and they hear nothing.
        _onPauseReasonChanged.SafeInvoke(reason, true);
        _onPauseReasonChangedPersistent.SafeInvoke(reason, true);
        // A reason listener may have paused or resumed in the meantime.
        if (PauseReason == reason)
            TellState(paused: true);
    }

    public static void NotifyResume(PauseReason reason)
    {
        // None ends here too, since it shares no flag with any set.
        if ((reason & PauseReason) == 0)
        {
            Log.Error(Tag.LIFECYCLE, $"Trying to resume with a reason that was not paused with: {reason}");
            return;
        }

        PreviousPauseReason = PauseReason;
        // Takes away only the given flags: 10 without the interstitial's 2 leaves 8, and the
        // program still counts as paused until the purchase ends as well.
        PauseReason &= ~reason;
        if ((reason & PauseReason.Internal) != 0)
            _lastInternalResumeTime = Now;
        else
            _lastUserResumeTime = Now;
        _lastResumeTime = Now;
        Log.Info(Tag.LIFECYCLE, $"Resume notified with reason: {reason}, final status: {PauseReason}");

        _onPauseReasonChanged.SafeInvoke(reason, false);
        _onPauseReasonChangedPersistent.SafeInvoke(reason, false);
        if (PauseReason == PauseReason.None)
            TellState(paused: false);
    }

    /// <summary>Hears when the program stands still and when it goes on, until the scene changes.</summary>
    public static void AddPauseStateChangedListener(Action<bool> listener) => _onPauseStateChanged += listener;

    public static void RemovePauseStateChangedListener(Action<bool> listener) => _onPauseStateChanged -= listener;

    public static void AddPersistentPauseStateChangedListener(Action<bool> listener) => _onPauseStateChangedPersistent += listener;

    public static void RemovePersistentPauseStateChangedListener(Action<bool> listener) => _onPauseStateChangedPersistent -= listener;

    /// <summary>Hears every reason that comes (true) or goes (false), until the scene changes.</summary>
    public static void AddPauseReasonChangedListener(Action<PauseReason, bool> listener) => _onPauseReasonChanged += listener;

    public static void RemovePauseReasonChangedListener(Action<PauseReason, bool> listener) => _onPauseReasonChanged -= listener;

    public static void AddPersistentPauseReasonChangedListener(Action<PauseReason, bool> listener) =>
        _onPauseReasonChangedPersistent += listener;

    public static void RemovePersistentPauseReasonChangedListener(Action<PauseReason, bool> listener) =>
        _onPauseReasonChangedPersistent -= listener;

    public static string GetServiceLog() =>
        $"\npause reason: {PauseReason}" +
        $"\nprevious pause reason: {PreviousPauseReason}" +
        $"\ntime since last user pause: {TimeSinceLastUserPause}" +
        $"\ntime since last user resume: {TimeSinceLastUserResume}" +
        $"\ntime since last internal pause: {TimeSinceLastInternalPause}" +
        $"\ntime since last internal resume: {TimeSinceLastInternalResume}";

    /// <summary>
    /// A pause that comes while the set is filled is ignored, so there is no player's reason to end
    /// on the way back. Otherwise the return is handled one frame later by EndUserPause.
    /// </summary>
    static void OnApplicationPause(bool paused)
    {
        // Whatever covers the game may send the program to the background: that is not the player leaving.
        if (paused && !IsPaused)
            NotifyPause(PauseReason.Unknown);
        else if (!paused && IsPausedByUser)
            CoroutineManager.InvokeAfterFrames(EndUserPause, 1);
    }

    /// <summary>
    /// Both conditions are looked at again because a frame has passed; if the player's reason had
    /// already ended, NotifyResume would log an error.
    /// </summary>
    static void EndUserPause()
    {
        // The player may have left again within the frame.
        if (!App.IsPaused && IsPausedByUser)
            NotifyResume(PauseReason.Unknown);
    }

    static void TellState(bool paused)
    {
        _onPauseStateChanged.SafeInvoke(paused);
        _onPauseStateChangedPersistent.SafeInvoke(paused);
    }

    /// <summary>
    /// Static fields outlive a run that ends within the same process, so the reasons and all
    /// listeners, persistent ones too, are cleared for the next.
    /// </summary>
    static void Reset()
    {
        _onPauseStateChanged = _onPauseStateChangedPersistent = null;
        _onPauseReasonChanged = _onPauseReasonChangedPersistent = null;
        PauseReason = PreviousPauseReason = PauseReason.None;
        _lastPauseTime = _lastResumeTime = 0;
    }
}
