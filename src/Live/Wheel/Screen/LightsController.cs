using System;
using Tervin.Engine;

namespace Velk.FortuneWheel;

/// <summary>A row or ring of lamps that blink together, or one after the other.</summary>
public sealed class LightsController : Component
{
    enum Show
    {
        None,
        Blinking,
        Spinning,
        DoubleSpinning,
    }

    static readonly Ease EASE = Eases.InOutSine;

    /// <summary>Seconds since the latest loops began, the older one first. One begins while the last lamps of the other still glow.</summary>
    readonly float[] _loops = new float[2];

    Show _show;
    float _period;
    int _overlap;
    bool _clockwise;
    int _step;
    int _running;
    bool _stopRequested;
    Action<int>? _beforeNewLoop;
    Action<int>? _onStepComplete;

    /// <summary>What glows, in the order of the ring; the dark lamps lie beneath.</summary>
    public Graphic[] LightImages { get; set; } = [];

    float Interval => _period / _overlap;

    /// <summary>All lamps at once, until somebody asks it to stop.</summary>
    public void StartBlinking(float blinkPeriod, Action<int>? onStepComplete = null) =>
        Begin(Show.Blinking, blinkPeriod, 1, true, null, onStepComplete);

    /// <summary>One lamp after the other. The more overlap, the more of them glow at a time.</summary>
    public void StartSpinning(float blinkPeriod, int overlapCount, bool clockwise, Action<int>? beforeNewLoop = null, Action<int>? onStepComplete = null) =>
        Begin(Show.Spinning, blinkPeriod, overlapCount, clockwise, beforeNewLoop, onStepComplete);

    /// <summary>The same with two lamps that face each other.</summary>
    public void StartDoubleSpinning(float blinkPeriod, int overlapCount, bool clockwise, Action<int>? beforeNewLoop = null, Action<int>? onStepComplete = null) =>
        Begin(Show.DoubleSpinning, blinkPeriod, overlapCount, clockwise, beforeNewLoop, onStepComplete);

    /// <summary>For a wheel that waits: a light goes round, all blink, two go round, all blink.</summary>
    public void PlayIdle(float firstPeriod, int firstLoops, bool clockwise)
    {
        const float period = 0.25f;
        StartSpinning(firstPeriod, 1, clockwise, StopBefore(firstLoops), loop => BlinkAfter(loop, firstLoops, () =>
            StartDoubleSpinning(period, 1, clockwise, StopBefore(2), loop => BlinkAfter(loop, 2, () => PlayIdle(firstPeriod, firstLoops, clockwise)))));

        Action<int> StopBefore(int end) => loop =>
        {
            if (loop == end)
                Stop();
        };

        void BlinkAfter(int loop, int loops, Action next)
        {
            if (loop == loops - 1)
            {
                StartBlinking(period, step =>
                {
                    if (step == 2)
                        next();
                });
            }
        }
    }

    /// <summary>Lets what goes on come to its end.</summary>
    public void Stop() => _stopRequested = true;

    public void StopImmediate()
    {
        _show = Show.None;
        _stopRequested = false;
        Glow(0);
    }

    protected override void OnDisabled() => StopImmediate();

    protected override void OnUpdate()
    {
        if (_show == Show.None)
            return;
        for (var i = 0; i < _running; i++)
            _loops[i] += Clock.Delta;
        if (_show == Show.Blinking)
            Blink();
        else
            Spin();
    }

    void Begin(Show show, float period, int overlap, bool clockwise, Action<int>? beforeNewLoop, Action<int>? onStepComplete)
    {
        StopImmediate();
        (_show, _period, _clockwise) = (show, period, clockwise);
        _overlap = Math.Clamp(overlap, 1, Math.Max(1, LightImages.Length));
        (_beforeNewLoop, _onStepComplete) = (beforeNewLoop, onStepComplete);
        (_step, _running, _loops[0]) = (0, 1, 0);
    }

    void Blink()
    {
        Glow(GlowAt(_loops[0]));
        if (_loops[0] < _period)
            return;
        _loops[0] -= _period;
        EndStep(isLast: true);
    }

    void Spin()
    {
        var count = LightImages.Length;
        // The next loop begins so early that as many lamps go on glowing.
        var next = (count - _overlap) * Interval + _period;
        if (_running == 1 && _loops[0] >= next && !_stopRequested)
        {
            _beforeNewLoop?.Invoke(_step + 1);
            if (!_stopRequested)
                _loops[_running++] = _loops[0] - next;
        }
        var isOver = _loops[0] >= (count - 1) * Interval + _period;
        for (var i = 0; i < count; i++)
        {
            var at = _clockwise ? i : (count - i) % count;
            var glow = GlowOf(i);
            if (_show == Show.DoubleSpinning)
                glow = MathF.Max(glow, GlowOf((i + count / 2) % count));
            SetGlow(LightImages[at], glow);
        }
        if (!isOver)
            return;
        _loops[0] = _loops[1];
        _running--;
        EndStep(isLast: _running == 0);
    }

    void EndStep(bool isLast)
    {
        var (show, step) = (_show, _step++);
        var listener = _onStepComplete;
        listener?.Invoke(step);
        // The listener may have begun something else.
        if (isLast && _stopRequested && _show == show && listener == _onStepComplete)
            StopImmediate();
    }

    float GlowOf(int position)
    {
        var glow = 0f;
        for (var i = 0; i < _running; i++)
            glow = MathF.Max(glow, GlowAt(_loops[i] - position * Interval));
        return glow;
    }

    /// <summary>A blink brightens and fades.</summary>
    float GlowAt(float seconds) => seconds <= 0 || seconds >= _period ? 0 : EASE(1 - MathF.Abs(2 * seconds / _period - 1));

    void Glow(float glow)
    {
        foreach (var light in LightImages)
            SetGlow(light, glow);
    }

    static void SetGlow(Graphic light, float glow) => light.Color = light.Color.WithAlpha(glow);
}
