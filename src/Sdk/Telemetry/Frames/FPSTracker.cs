/*
 * Adds up frames and their time, and lets a HitchDetector decide which of them were spikes. Init
 * restores or clears the figures and then subscribes; from there CountFPS takes each periodic
 * update, passes the frame time to the detector and updates the totals, the stability listeners
 * and the freeze reports. Figures are written to Preferences when the game pauses, and start from
 * nothing with a new session. The detector warms up again after a pause or a scene load, so that
 * slow frames there don't count as spikes.
 */
using System;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData.Internal;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.GameData;

/// <summary>Measures how smoothly the game runs for this player, session by session.</summary>
public static class FPSTracker
{
    const string AVERAGE_FPS_KEY = "QZL.Performance.AverageFPS";
    const string SPIKE_COUNT_KEY = "QZL.Performance.SpikeCount";
    const string TOTAL_UNSTABLE_DURATION_KEY = "QZL.Performance.TotalUnstableDuration";

    static HitchDetector _Detector = new();
    static Action<bool>? _OnStabilityChanged;
    /// <summary>
    /// The average is worked out from these two sums, so they must change together and cover the
    /// same frames.
    /// </summary>
    static double _TotalFrames;
    static double _TotalTime;

    static FPSTracker() => App.Ended += static () =>
    {
        _Detector = new HitchDetector();
        _OnStabilityChanged = null;
        Forget();
    };

    /// <summary>Frames a second.</summary>
    public static double AverageFPS => _TotalTime > 0 ? _TotalFrames / _TotalTime : 0;

    /// <summary>How many frames were so long that the player noticed.</summary>
    public static int SpikeCount { get; private set; }

    /// <summary>Seconds that these frames took together.</summary>
    public static double TotalUnstableDuration { get; private set; }

    /// <summary>Hears when the game begins to run smoothly (true) or stops to (false).</summary>
    public static void AddStabilityChangedListener(Action<bool> listener) => _OnStabilityChanged += listener;

    public static void RemoveStabilityChangedListener(Action<bool> listener) => _OnStabilityChanged -= listener;

    internal static void Init()
    {
        // The figures are settled before CountFPS is subscribed, because LoadData overwrites the
        // totals instead of adding to them.
        if (SessionTracker.IsNewSession)
            ResetData();
        else
            LoadData();
        PeriodicUpdater.AddPeriodicUpdateListener(CountFPS, 0, updateOnPause: false, PauseReason.None);
        AppPauseTracker.AddPersistentPauseStateChangedListener(OnPauseStateChanged);
        SessionTracker.AddSessionStartListener(OnNewSession);
        // Reads the field at each load, so it reaches the detector in use even after App.Ended has
        // put a new one there.
        Scenes.Loaded += static _ => _Detector.BeginWarmup();
    }

    internal static string GetServiceLog() => FormattableString.Invariant(
        $"""
        average fps: {AverageFPS}
        spike count: {SpikeCount}
        total unstable duration: {TotalUnstableDuration}
        baseline ms: {Milliseconds(_Detector.Baseline)}
        is stable: {_Detector.IsStable}
        """);

    // The updater's own time never tells of a stall.
    static void CountFPS(float _)
    {
        // The loading screen works for the player, not with them.
        if (Scenes.All.Count > 1 && DeveloperData.IsLoading)
            return;
        // Below one second a frame is a hitch from 2.5 times the baseline, but not under 50 ms: a
        // baseline of 16 ms gives 40, so 50 decides; one of 30 ms gives 75.
        var frame = _Detector.Push(FrameMeter.FrameTime);
        // Ignored frames, such as those of the warm-up or longer than 30 seconds, must stay out of
        // both sums, or the average would drop.
        if (frame.Class == HitchDetector.FrameClass.Ignored)
            return;
        _TotalFrames++;
        _TotalTime += frame.FrameSeconds;
        // Hitches and freezes both count as spikes, and their time is part of the total time as
        // well.
        if (frame.Class != HitchDetector.FrameClass.Normal)
        {
            SpikeCount++;
            TotalUnstableDuration += frame.FrameSeconds;
            // Spikes don't enter the detector's window, so the baseline shown is the one that this
            // frame was compared with.
            Log.Info(Tag.LIFECYCLE, $"FPS hitch: {Milliseconds(frame.FrameSeconds)}ms (baseline {Milliseconds(_Detector.Baseline)}ms)");
        }
        // Push has already changed IsStable, so listeners get the new state: false at the first
        // spike, true at an ordinary frame at least one second after the last.
        if (frame.StabilityChanged)
            _OnStabilityChanged.SafeInvoke(_Detector.IsStable);
        // The detector allows one report for each of its three lengths in a session; further
        // freezes only count as spikes.
        if (frame.ShouldReportFreeze)
            ReportFreeze(frame.FrameSeconds, _Detector.Baseline, frame.FreezeBucketIndex);
    }

    static void ReportFreeze(double seconds, double baseline, int bucket)
    {
        // The exact figures go to the log, while the exception's message names only the range: a
        // freeze of 2300 ms is reported as "2-5s".
        Analytics.CrashlyticsLog(
            $"Frame freeze {Milliseconds(seconds)}ms (baseline {Milliseconds(baseline)}ms, avgFps {(int)AverageFPS}, scene {Scenes.Active.Name})");
        try
        {
            // Only what was thrown says where it comes from.
            throw new FrameFreezeException($"Frame freeze: {HitchDetector.BucketLabel(bucket)}");
        }
        catch (FrameFreezeException exception)
        {
            Analytics.LogException(exception);
        }
    }

    static void OnPauseStateChanged(bool paused)
    {
        if (paused)
            SaveData();
        else
            _Detector.BeginWarmup();
    }

    static void OnNewSession()
    {
        // Both are needed: ResetData clears the figures and their stored copies, ResetSession the
        // detector's baseline, stability and freeze reports.
        ResetData();
        _Detector.ResetSession();
    }

    static void SaveData()
    {
        Preferences.Set(AVERAGE_FPS_KEY, (float)AverageFPS);
        Preferences.Set(SPIKE_COUNT_KEY, SpikeCount);
        Preferences.Set(TOTAL_UNSTABLE_DURATION_KEY, (float)TotalUnstableDuration);
    }

    static void LoadData()
    {
        SpikeCount = Preferences.GetInt(SPIKE_COUNT_KEY);
        TotalUnstableDuration = Preferences.GetFloat(TOTAL_UNSTABLE_DURATION_KEY);
        // The session's average goes on with the weight of one second.
        _TotalFrames = Preferences.GetFloat(AVERAGE_FPS_KEY);
        // A saved average of 50 becomes 50 frames in 1 second; another second with 60 frames then
        // gives 110 / 2 = 55. Without a saved average the time stays 0, and AverageFPS avoids the
        // division.
        _TotalTime = _TotalFrames > 0 ? 1 : 0;
    }

    static void ResetData()
    {
        Preferences.Delete(AVERAGE_FPS_KEY);
        Preferences.Delete(SPIKE_COUNT_KEY);
        Preferences.Delete(TOTAL_UNSTABLE_DURATION_KEY);
        Forget();
    }

    /// <summary>
    /// Touches memory only; ResetData also deletes the stored values.
    /// </summary>
    static void Forget() => (_TotalFrames, _TotalTime, SpikeCount, TotalUnstableDuration) = (0, 0, 0, 0);

    /// <summary>
    /// Cuts off the fraction instead of rounding: 0.0168 seconds give 16.
    /// </summary>
    static int Milliseconds(double seconds) => (int)(seconds * 1000);

    /// <summary>Tells the crash reports that the game stood still for a while.</summary>
    public sealed class FrameFreezeException(string message) : Exception(message);
}
