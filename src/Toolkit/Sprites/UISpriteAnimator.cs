/*
 * Shows the frames of all Parts in turn on the Picture of its object. Play rewinds and shows the
 * first frame; OnUpdate turns elapsed time into steps and, when no part has a frame left, stops
 * and calls the callback. The position is split: part index and unspent time are kept here, the
 * frame counter in each part, so a new run has to reset both.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>Turns the picture on its object into a flip book.</summary>
public sealed class UISpriteAnimator : Component
{
    double _accumulator;
    int _partIndex;
    bool _isPlaying;
    Action? _onComplete;

    public IReadOnlyList<UISpriteAnimationPart> Parts { get; set; } = [];

    /// <summary>Pictures a second.</summary>
    public int Fps { get; set; } = 30;

    public float SizeMultiplier { get; set; } = 1;

    /// <summary>Plays all parts from the beginning and says how many seconds that takes.</summary>
    public float Play(Action? onComplete = null)
    {
        // Without parts nothing starts, and this onComplete is dropped without being called.
        if (Parts.Count == 0)
            return 0;
        Rewind();
        _onComplete = onComplete;
        _isPlaying = true;
        // Parts of 15 and 30 frames at 30 Fps give 1.5 seconds; the cast keeps the fraction.
        return Parts.Sum(static part => part.FrameCount) / (float)Fps;
    }

    /// <summary>Goes back to the first picture and stays there.</summary>
    public void Stop()
    {
        Pause();
        _onComplete = null;
        if (Parts.Count > 0)
            Rewind();
    }

    public void Pause() => _isPlaying = false;

    /// <summary>
    /// After a finished run the index equals Parts.Count, so there is nothing to resume.
    /// </summary>
    public void Resume() => _isPlaying = _partIndex < Parts.Count;

    protected override void OnUpdate()
    {
        if (!_isPlaying)
            return;
        IPictureSource? shown = null;
        // One update may take several steps: 0.11 seconds at 30 Fps make three, of which the last
        // picture is shown, and about 0.01 seconds wait for the next update.
        for (_accumulator += Clock.Delta; _accumulator * Fps >= 1 && _isPlaying; _accumulator -= 1.0 / Fps)
        {
            var next = NextFrame();
            _isPlaying = next != null;
            shown = next ?? shown;
        }
        if (shown != null)
            Get<Picture>()!.Source = shown;
        if (_isPlaying)
            return;
        // Cleared before the call, because the callback may start Play again, and its new callback
        // must not be wiped.
        var onComplete = _onComplete;
        _onComplete = null;
        onComplete.SafeInvoke();
    }

    IPictureSource? NextFrame()
    {
        while (_partIndex < Parts.Count)
        {
            if (Parts[_partIndex].GetNextFrame() is { } frame)
                return frame;
            _partIndex++;
            Fit();
        }
        return null;
    }

    void Rewind()
    {
        foreach (var part in Parts)
            part.Reset();
        (_accumulator, _partIndex) = (0, 0);
        Fit();
        // Taking the first frame here uses it up. Of 45 frames 44 follow in updates, and the 45th
        // step ends the run, which matches the time Play returns.
        Get<Picture>()!.Source = Parts[0].GetNextFrame();
    }

    void Fit()
    {
        // A size that isn't positive both ways, such as the default zero, leaves the transform as
        // it is.
        if (_partIndex < Parts.Count && Parts[_partIndex].Size * SizeMultiplier is { X: > 0, Y: > 0 } size)
            Transform.Size = size;
    }
}
