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

    readonly SoundClip _clip;
    readonly short[] _chunk;
    SDL_AudioStream* _stream;
    double _position;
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

    public void Open(SDL_AudioDeviceID device)
    {
        var spec = new SDL_AudioSpec { format = SDL_AUDIO_S16, channels = _clip.Channels, freq = _clip.Rate };
        _stream = SDL_CreateAudioStream(&spec, null);
        if (_stream == null || !SDL_BindAudioStream(device, _stream))
            IsOver = true;
    }

    public void Close()
    {
        if (_stream != null)
            SDL_DestroyAudioStream(_stream);
        _stream = null;
        IsOver = true;
    }

    /// <summary>Keeps the device supplied.</summary>
    public void Feed()
    {
        if (IsOver)
            return;
        SDL_SetAudioStreamFrequencyRatio(_stream, Math.Clamp(Pitch, 0.01f, 100));
        var ahead = (int)(_clip.Rate * Pitch * Lead) * _clip.Channels * sizeof(short);
        while (SDL_GetAudioStreamQueued(_stream) < ahead)
        {
            var count = Fill();
            if (count == 0)
            {
                IsOver |= HasEnded && SDL_GetAudioStreamAvailable(_stream) == 0;
                if (HasEnded)
                    SDL_FlushAudioStream(_stream);
                return;
            }
            fixed (short* samples = _chunk)
                SDL_PutAudioStreamData(_stream, (IntPtr)samples, count * sizeof(short));
        }
    }

    /// <summary>Moves on without being heard, for programs that run without a sound device.</summary>
    public void Pass(double seconds)
    {
        if (IsWaiting)
            return;
        _position += seconds * Pitch * _clip.Rate;
        if (Loops && _clip.FrameCount > 0)
            _position %= _clip.FrameCount;
        IsOver |= IsStopping || _position >= _clip.FrameCount;
    }

    bool HasEnded => IsStopping && _heardVolume <= 0 || !Loops && _position >= _clip.FrameCount;

    bool IsWaiting => IsPaused || Mixer.IsPaused || Mixer.IsHeld && !IsAboveHolds;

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
