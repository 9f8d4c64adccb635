using System;
using SDL;
using static SDL.SDL3;

namespace Tervin.Engine;

/// <summary>One playing of a clip. The mixer's thread feeds it a little ahead of what is heard.</summary>
sealed unsafe class Voice
{
    const double Lead = 0.08;

    /// <summary>How fast loudness may change: a step would be heard as a click.</summary>
    const float FullFadeSeconds = 0.015f;

    /// <summary>Seconds.</summary>
    const double Patience = 0.3;

    readonly SoundClip _clip;
    readonly short[] _chunk;
    SDL_AudioStream* _stream;
    double _position;
    double _unheard;
    float _heardVolume;

    public Voice(SoundClip clip, float volume, float pitch, bool loops)
    {
        _clip = clip;
        _chunk = new short[clip.Rate / 100 * clip.Channels];
        // A piece that loops is cut from the middle of its sound.
        _heardVolume = loops ? 0 : volume;
        Volume = volume;
        Pitch = pitch;
        Loops = loops;
    }

    public volatile float Volume;
    public volatile float Pitch;
    public volatile bool Loops;
    public volatile bool IsPaused;

    /// <summary>Heard also while something holds the game.</summary>
    public volatile bool IsAboveHolds;

    /// <summary>Asked to end: fades out within a moment.</summary>
    public volatile bool IsStopping;

    public volatile bool IsOver;

    public bool IsWaiting => IsPaused || Mixer.IsPaused || Mixer.IsHeld && !IsAboveHolds;

    /// <summary>Whether the device still has something to play. What only waits for what follows does not count.</summary>
    public bool IsAhead => SDL_GetAudioStreamAvailable(_stream) > 0;

    public void Open(SDL_AudioDeviceID device)
    {
        if (_stream != null)
            return;
        var spec = new SDL_AudioSpec { format = SDL_AUDIO_S16, channels = _clip.Channels, freq = _clip.Rate };
        _stream = SDL_CreateAudioStream(&spec, null);
        IsOver |= IsLate || _stream == null || !SDL_BindAudioStream(device, _stream);
        _unheard = 0;
    }

    /// <summary>Leaves the device. What isn't over can be opened again.</summary>
    public void Close()
    {
        SDL_DestroyAudioStream(_stream);
        _stream = null;
        _heardVolume = 0;
    }

    /// <summary>Keeps the device supplied; false when it takes nothing.</summary>
    public bool Feed()
    {
        if (IsOver)
            return false;
        SDL_SetAudioStreamFrequencyRatio(_stream, Math.Clamp(Pitch, 0.01f, 100));
        var ahead = (int)(_clip.Rate * Pitch * Lead) * _clip.Channels * sizeof(short);
        var isTaken = false;
        while (SDL_GetAudioStreamQueued(_stream) < ahead)
        {
            var count = Fill();
            if (count == 0)
            {
                IsOver = HasEnded && SDL_GetAudioStreamAvailable(_stream) == 0;
                if (HasEnded)
                    SDL_FlushAudioStream(_stream);
                break;
            }
            fixed (short* samples = _chunk)
                SDL_PutAudioStreamData(_stream, (IntPtr)samples, count * sizeof(short));
            isTaken = true;
        }
        return isTaken;
    }

    /// <summary>Lets time pass without being heard.</summary>
    public void Pass(double seconds)
    {
        if (!IsWaiting)
            _unheard += seconds;
        IsOver |= IsStopping || IsLate && _position + _unheard * Pitch * _clip.Rate >= _clip.FrameCount;
    }

    /// <summary>A device may take a moment to open, which costs no beginning; but a short sound doesn't outlive its moment.</summary>
    bool IsLate => !Loops && _unheard > Patience;

    bool HasEnded => IsStopping && _heardVolume <= 0 || !Loops && _position >= _clip.FrameCount;

    int Fill()
    {
        var isWaiting = IsWaiting;
        var goal = IsStopping || isWaiting ? 0 : Volume;
        if (HasEnded || isWaiting && _heardVolume <= 0 || _clip.FrameCount == 0)
            return 0;

        var change = 1 / (FullFadeSeconds * _clip.Rate);
        var count = 0;
        while (count < _chunk.Length)
        {
            if (_position >= _clip.FrameCount)
            {
                if (!Loops)
                    break;
                _position = 0;
            }
            if (_position >= _clip.ReadyFrames)
                break;
            _heardVolume += Math.Clamp(goal - _heardVolume, -change, change);
            var at = (int)_position * _clip.Channels;
            for (var channel = 0; channel < _clip.Channels; channel++)
                _chunk[count++] = (short)(_clip.Samples[at + channel] * _heardVolume);
            _position++;
        }
        return count;
    }
}
