using System.Collections.Generic;
using System.Threading;
using SDL;
using static SDL.SDL3;

namespace Tervin.Engine;

/// <summary>Keeps all voices supplied from a thread of its own, so that a busy frame is never heard.</summary>
static unsafe class Mixer
{
    const int Interval = 10;
    const int LongestFarewell = 200;

    static readonly List<Voice> Voices = [];
    static readonly Lock Gate = new();
    static SDL_AudioDeviceID _device;
    static Thread? _thread;
    static volatile bool _isOpen;
    static volatile bool _isPaused;
    static volatile bool _isHeld;

    /// <summary>Set while the program is put aside: all voices fade out and wait.</summary>
    public static bool IsPaused
    {
        get => _isPaused;
        set => _isPaused = value;
    }

    /// <summary>Set while something holds the game: its voices fade out and wait.</summary>
    public static bool IsHeld
    {
        get => _isHeld;
        set => _isHeld = value;
    }

    /// <summary>Opens the computer's sound output; without one, or with none that works, play goes on in silence.</summary>
    public static void Open()
    {
        if (!TryOpen())
        {
            ConsoleLog.Warning($"There is no sound: {SDL_GetError()}");
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
            SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "dummy"u8);
            if (!TryOpen())
                return;
        }
        _isOpen = true;
        _thread = new Thread(FeedAll) { IsBackground = true, Name = "Sound", Priority = ThreadPriority.AboveNormal };
        _thread.Start();
    }

    public static void Close()
    {
        if (_isOpen)
        {
            // Cut off, what still sounds would click.
            for (var waited = 0; waited < LongestFarewell && HasVoices(); waited += Interval)
                Thread.Sleep(Interval);
            _isOpen = false;
            _thread!.Join();
            SDL_CloseAudioDevice(_device);
        }
        lock (Gate)
            Voices.Clear();
        _isPaused = _isHeld = false;
    }

    public static Voice Play(Voice voice)
    {
        lock (Gate)
        {
            if (_isOpen)
            {
                voice.Open(_device);
                voice.Feed();
            }
            Voices.Add(voice);
        }
        return voice;
    }

    /// <summary>Lets time pass for the voices where no device does.</summary>
    public static void Tick()
    {
        if (_isOpen || Voices.Count == 0)
            return;
        for (var i = 0; i < Voices.Count; i++)
            Voices[i].Pass(Clock.RealDelta);
        Voices.RemoveAll(static v => v.IsOver);
    }

    static bool HasVoices()
    {
        lock (Gate)
            return Voices.Count > 0;
    }

    static bool TryOpen()
    {
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            return false;
        _device = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
        return _device != 0;
    }

    static void FeedAll()
    {
        while (_isOpen)
        {
            lock (Gate)
            {
                for (var i = Voices.Count - 1; i >= 0; i--)
                {
                    Voices[i].Feed();
                    if (!Voices[i].IsOver)
                        continue;
                    Voices[i].Close();
                    Voices.RemoveAt(i);
                }
            }
            Thread.Sleep(Interval);
        }
        lock (Gate)
        {
            foreach (var voice in Voices)
                voice.Close();
        }
    }
}
