using System;
using System.Collections.Generic;
using System.Threading;
using SDL;
using static SDL.SDL3;

namespace Tervin.Engine;

/// <summary>
/// Keeps all voices supplied from a thread of its own, so that a busy frame is never heard. Only that thread asks anything of the
/// device, as a sound server that hangs lets it wait for as long as it likes. Meanwhile the voices' time passes in silence.
/// </summary>
static unsafe class Mixer
{
    /// <summary>Milliseconds, as all that follows.</summary>
    const int Interval = 10;

    const int LongestFarewell = 500;
    const int BetweenTries = 3000;

    /// <summary>How late a voice that goes on after a long silence may be heard. A new one does not wait.</summary>
    const int BetweenLooks = 100;

    /// <summary>How long a device takes nothing before it counts as hanging. Wireless ones need a moment to wake up.</summary>
    const int LongestHesitation = 3000;

    /// <summary>
    /// How long nothing sounds before the device is given back: an open one can keep a whole computer awake.
    /// During play it stays, as some devices swallow the beginning of what wakes them.
    /// </summary>
    const int LongestSilence = 60_000;

    /// <summary>How long the player may find no answer while SDL's sound begins. Only a server that hangs lets it take longer.</summary>
    const int LongestDeafness = 1000;

    /// <summary>Held by whoever reads events or lets SDL's sound begin: both touch the devices.</summary>
    static readonly Lock Devices = new();

    /// <summary>Those that no device plays. Locked by itself.</summary>
    static readonly List<Voice> Unheard = [];

    /// <summary>Those that the device plays, known only to the thread.</summary>
    static readonly List<Voice> Heard = [];

    static readonly AutoResetEvent News = new(false);
    static Thread? _thread;
    static SDL_AudioDeviceID _device;
    static bool _isReady;
    static bool _isMissed;
    static volatile bool _isOpen;
    static volatile bool _isInUse;
    static volatile bool _isPaused;
    static volatile bool _isHeld;
    static volatile bool _isLost;
    static long _deafUntil = long.MaxValue;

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

    /// <summary>Lets the voices be heard as soon as the computer's sound output answers; until then, play goes on in silence.</summary>
    public static void Open()
    {
        _isInUse = true;
        // It stays for another run: it may still wait for a device that hung in the one before.
        if (_thread != null)
            return;
        _thread = new Thread(Run) { IsBackground = true, Name = "Sound", Priority = ThreadPriority.AboveNormal };
        _thread.Start();
    }

    public static void Close()
    {
        _isInUse = false;
        // Cut off, what still sounds would click.
        for (var waited = 0; waited < LongestFarewell && _isOpen; waited += Interval)
            Thread.Sleep(Interval);
        lock (Unheard)
            Unheard.Clear();
        _isPaused = _isHeld = false;
    }

    public static Voice Play(Voice voice)
    {
        lock (Unheard)
            Unheard.Add(voice);
        News.Set();
        return voice;
    }

    /// <summary>Lets time pass for the voices that no device plays.</summary>
    public static void Tick()
    {
        lock (Unheard)
        {
            for (var i = 0; i < Unheard.Count; i++)
                Unheard[i].Pass(Clock.RealDelta);
            Unheard.RemoveAll(static v => v.IsOver);
        }
    }

    /// <summary>Reads the window's events on the main thread, or puts it off for a moment while SDL's sound begins.</summary>
    public static double Read(Func<double> readEvents)
    {
        if (!Devices.TryEnter())
            return Environment.TickCount64 < Volatile.Read(ref _deafUntil) ? 0 : readEvents();
        try
        {
            var isLost = _isLost;
            var held = readEvents();
            if (isLost)
            {
                // Only now, as the events may have told of the very devices that go with it.
                SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
                _isLost = false;
            }
            return held;
        }
        finally
        {
            Devices.Exit();
        }
    }

    static void Run()
    {
        // Before the first sound, as it takes longer than to open a device.
        Prepare();
        while (true)
        {
            if (!IsWanted())
                News.WaitOne(BetweenLooks);
            else if (TryOpen())
                Supply();
            else
                Thread.Sleep(BetweenTries);
        }
    }

    static bool IsWanted()
    {
        lock (Unheard)
            return _isInUse && Unheard.Exists(static v => !v.IsWaiting);
    }

    static bool Prepare()
    {
        if (_isReady)
            return true;
        lock (Devices)
        {
            Volatile.Write(ref _deafUntil, Environment.TickCount64 + LongestDeafness);
            _isReady = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
            Volatile.Write(ref _deafUntil, long.MaxValue);
            return _isReady;
        }
    }

    static bool TryOpen()
    {
        // After its restart, a sound server is found only from the beginning.
        if (OpenDevice() || OpenDevice())
            return true;
        if (!_isMissed)
            ConsoleLog.Warning($"There is no sound: {SDL_GetError()}");
        _isMissed = true;
        return false;
    }

    static bool OpenDevice()
    {
        _device = Prepare() ? SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null) : 0;
        if (_device != 0)
        {
            _isMissed = false;
            // While its server restarts, another driver would take the device for itself.
            SDL_SetHint(SDL_HINT_AUDIO_DRIVER, SDL_GetCurrentAudioDriver());
            return true;
        }
        if (_isReady)
            Forget();
        // What can still come is a server; ALSA would complain on the console each time.
        if (OperatingSystem.IsLinux() && SDL_GetHint(SDL_HINT_AUDIO_DRIVER) == null)
            SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "pulseaudio"u8);
        return false;
    }

    static bool HasDevices()
    {
        using var devices = SDL_GetAudioPlaybackDevices();
        return devices is { Count: > 0 };
    }

    /// <summary>Waits until the main thread has ended SDL's sound, which then can begin anew.</summary>
    static void Forget()
    {
        _isReady = false;
        _isLost = true;
        while (_isLost)
            Thread.Sleep(Interval);
    }

    /// <summary>Plays until nothing is left to be heard, or nobody to hear it.</summary>
    static void Supply()
    {
        _isOpen = true;
        var (idle, isFull) = (0, false);
        for (var round = 1; idle * Interval < (isFull ? LongestHesitation : LongestSilence); round++)
        {
            TakeNew();
            if (!_isInUse && Heard.Count == 0 || round % 100 == 0 && !HasDevices())
                break;
            idle++;
            isFull = false;
            for (var i = Heard.Count - 1; i >= 0; i--)
            {
                if (Heard[i].Feed())
                    idle = 0;
                isFull |= Heard[i].IsAhead;
                if (!Heard[i].IsOver)
                    continue;
                Heard[i].Close();
                Heard.RemoveAt(i);
            }
            News.WaitOne(Interval);
        }
        foreach (var voice in Heard)
            voice.Close();
        lock (Unheard)
            Unheard.AddRange(Heard);
        Heard.Clear();
        SDL_CloseAudioDevice(_device);
        _isOpen = false;
        if (isFull)
            Forget();
    }

    static void TakeNew()
    {
        lock (Unheard)
        {
            Heard.AddRange(Unheard);
            Unheard.Clear();
        }
        foreach (var voice in Heard)
            voice.Open(_device);
    }
}
