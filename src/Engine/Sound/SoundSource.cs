using System;
using System.Collections.Generic;

namespace Tervin.Engine;

/// <summary>Plays sounds: one clip that can be paused and looped, and any number of short ones over each other.</summary>
public sealed class SoundSource : Component
{
    readonly List<(Voice Voice, float Share)> _shots = [];
    Voice? _voice;
    float _volume = 1;
    float _pitch = 1;
    bool _loops;

    public SoundClip? Clip { get; set; }

    /// <summary>Loudness from 0 to 1, also of the short sounds; changes are smooth.</summary>
    public float Volume
    {
        get => _volume;
        set
        {
            _volume = Math.Clamp(value, 0, 1);
            if (_voice != null)
                _voice.Volume = _volume;
            foreach (var (voice, share) in _shots)
                voice.Volume = _volume * share;
        }
    }

    /// <summary>Speed and pitch together: 2 is an octave higher.</summary>
    public float Pitch
    {
        get => _pitch;
        set
        {
            _pitch = value;
            if (_voice != null)
                _voice.Pitch = value;
        }
    }

    public bool Loops
    {
        get => _loops;
        set
        {
            _loops = value;
            if (_voice != null)
                _voice.Loops = value;
        }
    }

    /// <summary>Is heard also while something holds the game, for sounds that answer the player's finger wherever it is.</summary>
    public bool IsAboveHolds { get; set; }

    /// <summary>Whether the clip or any short sound is heard.</summary>
    public bool IsPlaying => _voice is { IsOver: false, IsStopping: false, IsPaused: false } || _shots.Exists(static shot => !shot.Voice.IsOver);

    /// <summary>Whether the clip waits to be resumed.</summary>
    public bool IsPaused => _voice is { IsOver: false, IsStopping: false, IsPaused: true };

    /// <summary>Plays <see cref="Clip"/> from its beginning.</summary>
    public void Play()
    {
        EndClip();
        if (Clip != null)
            _voice = Mixer.Play(new Voice(Clip, _volume, _pitch, _loops) { IsAboveHolds = IsSpared });
    }

    public void Pause() => SetPaused(true);

    public void Resume() => SetPaused(false);

    /// <summary>Ends the clip and all short sounds.</summary>
    public void Stop()
    {
        EndClip();
        foreach (var (voice, _) in _shots)
            voice.IsStopping = true;
        _shots.Clear();
    }

    /// <summary>Plays a short sound over whatever else is heard. It belongs to its moment: while the game is held there is none.</summary>
    public void PlayOnce(SoundClip? clip, float volume = 1, float pitch = 1)
    {
        if (clip == null || App.IsHeld && !IsSpared)
            return;
        _shots.RemoveAll(static shot => shot.Voice.IsOver);
        _shots.Add((Mixer.Play(new Voice(clip, _volume * volume, pitch, loops: false) { IsAboveHolds = IsSpared }), volume));
    }

    bool IsSpared => IsAboveHolds && !App.IsPaused || Hold.Spares(Object);

    public ValueTween<float> FadeTo(float volume, double seconds) =>
        GraphicTweens.Start<SoundSource, float, NumberBlend>(this, static s => s.Volume, static (s, v) => s.Volume = v, volume, seconds);

    protected override void OnDisabled() => Stop();

    void EndClip()
    {
        if (_voice != null)
            _voice.IsStopping = true;
        _voice = null;
    }

    void SetPaused(bool paused)
    {
        if (_voice != null)
            _voice.IsPaused = paused;
    }
}
