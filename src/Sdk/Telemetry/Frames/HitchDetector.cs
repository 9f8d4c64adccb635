using System;

namespace Tervin.Quassel.GameData.Internal;

/// <summary>Tells frames that a player notices from ordinary ones, by comparing each with the median of those before it.</summary>
sealed class HitchDetector
{
    const int BASELINE_WINDOW = 120;
    const int MIN_BASELINE_SAMPLES = 30;
    const int WARMUP_FRAMES = 10;
    const double HITCH_RATIO = 2.5;

    /// <summary>Single, like the frames: one that lasts three periods of a screen with 60 a second counts.</summary>
    const float HITCH_FLOOR = 0.05f;

    const double FREEZE_SECONDS = 1;
    const double STABLE_RECOVERY = 1;
    const double MAX_VALID_FRAME = 30;
    const int MAX_FREEZE_REPORTS = 3;

    readonly double[] _window = new double[BASELINE_WINDOW];
    readonly double[] _scratch = new double[BASELINE_WINDOW];
    readonly bool[] _bucketReported = new bool[3];
    int _count;
    int _head;
    int _warmupRemaining = WARMUP_FRAMES;
    int _freezeReportCount;
    double _elapsed;
    double _lastHitchElapsed;

    public enum FrameClass
    {
        Normal = 0,
        Hitch = 1,
        Freeze = 2,

        /// <summary>Says nothing about how smoothly the program runs.</summary>
        Ignored = 3,
    }

    /// <summary>Seconds that an ordinary frame takes; 0 until enough were seen.</summary>
    public double Baseline { get; private set; }

    public bool IsStable { get; private set; } = true;

    /// <summary>How long a freeze was, in words.</summary>
    public static string BucketLabel(int index) => index switch
    {
        0 => "1-2s",
        1 => "2-5s",
        _ => "5s+",
    };

    /// <summary>What comes now is new: it is watched for a while before it is judged.</summary>
    public void BeginWarmup()
    {
        _count = 0;
        _head = 0;
        _warmupRemaining = WARMUP_FRAMES;
        Baseline = 0;
    }

    public void ResetSession()
    {
        BeginWarmup();
        _freezeReportCount = 0;
        IsStable = true;
        _elapsed = 0;
        _lastHitchElapsed = 0;
        Array.Clear(_bucketReported);
    }

    public FrameResult Push(double frameSeconds)
    {
        if (frameSeconds is <= 0 or > MAX_VALID_FRAME)
        {
            BeginWarmup();
            return new FrameResult(FrameClass.Ignored, frameSeconds);
        }

        _elapsed += frameSeconds;
        if (_warmupRemaining > 0)
        {
            _warmupRemaining--;
            return new FrameResult(FrameClass.Ignored, frameSeconds);
        }
        if (_count < MIN_BASELINE_SAMPLES)
        {
            if (frameSeconds >= FREEZE_SECONDS)
                return new FrameResult(FrameClass.Ignored, frameSeconds);
            AddToWindow(frameSeconds);
            return new FrameResult(FrameClass.Normal, frameSeconds);
        }
        if (frameSeconds >= FREEZE_SECONDS)
            return DecideFreezeReport(new FrameResult(FrameClass.Freeze, frameSeconds) { StabilityChanged = MarkHitch() });
        if (frameSeconds >= HITCH_FLOOR && frameSeconds >= Baseline * HITCH_RATIO)
            return new FrameResult(FrameClass.Hitch, frameSeconds) { StabilityChanged = MarkHitch() };

        AddToWindow(frameSeconds);
        var hasRecovered = !IsStable && _elapsed - _lastHitchElapsed >= STABLE_RECOVERY;
        IsStable |= hasRecovered;
        return new FrameResult(FrameClass.Normal, frameSeconds) { StabilityChanged = hasRecovered };
    }

    /// <summary>Returns whether the frames were stable until now.</summary>
    bool MarkHitch()
    {
        _lastHitchElapsed = _elapsed;
        var wasStable = IsStable;
        IsStable = false;
        return wasStable;
    }

    void AddToWindow(double frameSeconds)
    {
        _window[_head] = frameSeconds;
        _head = (_head + 1) % BASELINE_WINDOW;
        _count = Math.Min(_count + 1, BASELINE_WINDOW);
        RecomputeBaseline();
    }

    void RecomputeBaseline()
    {
        Array.Copy(_window, _scratch, _count);
        Array.Sort(_scratch, 0, _count);
        Baseline = (_scratch[(_count - 1) / 2] + _scratch[_count / 2]) / 2;
    }

    // One report for each length, so that a bad session doesn't drown all others.
    FrameResult DecideFreezeReport(FrameResult result)
    {
        var bucket = result.FrameSeconds switch
        {
            < 2 => 0,
            < 5 => 1,
            _ => 2,
        };
        if (_freezeReportCount == MAX_FREEZE_REPORTS || _bucketReported[bucket])
            return result with { FreezeBucketIndex = bucket };
        _bucketReported[bucket] = true;
        _freezeReportCount++;
        return result with { FreezeBucketIndex = bucket, ShouldReportFreeze = true };
    }

    /// <summary>What a frame was.</summary>
    /// <param name="Class">How much of it the player noticed.</param>
    /// <param name="FrameSeconds">How long it took.</param>
    public readonly record struct FrameResult(FrameClass Class, double FrameSeconds)
    {
        /// <summary>Whether the program has just begun to run smoothly, or stopped to.</summary>
        public bool StabilityChanged { get; init; }

        public bool ShouldReportFreeze { get; init; }

        public int FreezeBucketIndex { get; init; }
    }
}
