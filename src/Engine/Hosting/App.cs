using System;
using System.Collections.Generic;

namespace Tervin.Engine;

/// <summary>The running program: its start, its frames and its end, the same on every host.</summary>
public static class App
{
    /// <summary>How long a closing program waits for what must still be written.</summary>
    internal const double LongestClosing = 10;

    static readonly List<Func<bool>> Debts = [];
    static AppDefinition _definition = new();
    static bool _isStarted;
    static double _closingSince;

    /// <summary>The program is about to close: whoever keeps something unsaved saves it now.</summary>
    public static event Action? Closing;

    /// <summary>A run is over. Statics that belong to a run let go of it here, so that another can follow in the same process.</summary>
    public static event Action? Ended;

    public static string Name => _definition.Name;

    public static string Identifier => _definition.Identifier;

    public static string Version => _definition.Version;

    public static string Build => _definition.Build;

    public static bool IsDevelopment { get; private set; }

    public static bool IsClosing { get; private set; }

    /// <summary>Whether whoever started the program is to start it once more when this run is over.</summary>
    public static bool StartsAnew { get; private set; }

    public static bool IsPaused { get; private set; }

    /// <summary>Whether the game waits: its window is put aside, or something covers it. See <see cref="Hold"/>.</summary>
    public static bool IsHeld => IsPaused || Hold.IsPlayStopped;

    public static bool HasFocus { get; private set; } = true;

    /// <summary>Set once a closing program has nothing left to wait for.</summary>
    internal static bool IsOver { get; private set; }

    /// <summary>What this run was started for, such as a link; empty when the player just opened the program.</summary>
    public static string Request { get; private set; } = "";

    /// <summary>Somebody outside wants something of the running program: a link was followed, a notice was clicked.</summary>
    public static event Action<string>? Requested;

    /// <summary>Keeps a closing program running while the given test says that work is still owed.</summary>
    public static void HoldClosingWhile(Func<bool> isOwed) => Debts.Add(isOwed);

    /// <summary>Ends the program in good order: pause, saves, farewell.</summary>
    public static void Quit()
    {
        if (IsClosing)
            return;
        IsClosing = true;
        _closingSince = Clock.SeenTime;
        SavedFiles.BeginClosing();
        SetPaused(true);
        Guard.Tell(Closing);
    }

    /// <summary>Ends the program in good order, to begin again at once with what is on the disk then.</summary>
    public static void StartAnew()
    {
        StartsAnew = !IsClosing;
        Quit();
    }

    /// <summary>Begins a run; false when another copy of the program is at work on the same data.</summary>
    internal static bool Start(AppDefinition definition, AppOptions options, Func<DateTime>? utcNow = null, Func<double>? uptime = null)
    {
        if (_isStarted)
            throw new InvalidOperationException("A program is running in this process already.");
        _isStarted = true;
        StartsAnew = false;
        _definition = definition;
        IsDevelopment = options.IsDevelopment;
        Request = options.Request;
        Clock.Reset(utcNow, uptime);
        Input.NoteUse();
        Network.IsReachable = options.IsOnline;
        Resources.Open(options.ContentFolder ?? ContentFolder.Find());
        DataFolder.Open(options.DataFolder, definition.Name);
        return GoOn();
    }

    /// <summary>The rest of the beginning, once no other copy of the program is at work on the same data; until then it says no.</summary>
    internal static bool GoOn()
    {
        if (!DataFolder.IsFree())
            return false;
        Preferences.Open(DataFolder.Path);
        Scenes.Define(_definition.Scenes);

        Run(_definition.BeforeFirstPicture);
        return true;
    }

    /// <summary>The second half of the start, after the window has shown its first picture.</summary>
    internal static void LoadFirstScene()
    {
        Run(_definition.BeforeFirstScene);
        if (_definition.Scenes.Count > 0)
            Scenes.Load(0);
        Scenes.LoadPending();
        Run(_definition.AfterFirstScene);
    }

    /// <summary>Runs one frame.</summary>
    /// <param name="seconds">Real time since the one before.</param>
    /// <param name="held">How much of it the system kept the program waiting, such as while the player drags the window.</param>
    internal static void Frame(double seconds, double held = 0)
    {
        FrameMeter.FrameTime = (float)(seconds - held);
        Clock.Step(seconds, IsHeld);
        Scenes.LoadPending();
        Input.BeginFrame();
        World.Update();
        Routines.Step();
        Tweens.Advance();
        World.LateUpdate();
        Routines.EndFrame();
        Arrange();
        Mixer.Tick();
        Preferences.Tick();
        if (IsClosing && !IsOver && !IsOwed())
            Finish();
    }

    /// <summary>Follows the window's size while the system keeps the program waiting: no time passes, and nobody is asked for anything.</summary>
    internal static void Refit()
    {
        Clock.Step(0, IsHeld);
        World.LateUpdate();
        Arrange();
    }

    static void Arrange()
    {
        Screen.Settle();
        LayoutGroup.ArrangeChanged();
        World.Resize();
        World.EndFrame();
    }

    internal static void SetPaused(bool paused)
    {
        // A closing window may still be brought up: whatever is saved by then must not go on.
        if (IsPaused == paused || IsClosing && !paused)
            return;
        IsPaused = paused;
        if (!paused)
            NoteReturn();
        World.Pause(paused);
        TellHeld();
        if (paused)
            Preferences.Save();
    }

    internal static void TellHeld() => (Mixer.IsPaused, Mixer.IsHeld) = (IsPaused, IsHeld);

    /// <summary>Shows the window to whoever clicked outside of it, and passes on what they want; an empty text wants nothing more.</summary>
    /// <param name="request">What they want.</param>
    /// <param name="token">Their right to bring the window to the front, see <see cref="Computer.RaiseWindow"/>.</param>
    public static void Ask(string request, string token = "")
    {
        if (IsClosing)
            return;
        Computer.RaiseWindow(token);
        if (request != "")
            Requested?.Invoke(request);
    }

    internal static void SetFocus(bool focused)
    {
        if (HasFocus == focused)
            return;
        HasFocus = focused;
        if (focused)
            NoteReturn();
        else
            Input.ReleaseAll();
        World.Focus(focused);
    }

    static void NoteReturn()
    {
        Input.NoteUse();
        Clock.AskForZone();
    }

    /// <summary>Takes the whole run apart.</summary>
    internal static void End()
    {
        if (!_isStarted)
            return;
        SavedFiles.BeginClosing();
        Scenes.Reset();
        World.Clear();
        Routines.Clear();
        Tweens.Clear();
        Mixer.Close();
        Guard.Tell(Ended);
        Preferences.Close();
        SavedFiles.Reset();
        Closing = null;
        Requested = null;
        Debts.Clear();
        Input.Reset();
        Resources.Reset();
        Screen.Reset();
        DataFolder.Close();
        IsClosing = IsPaused = IsOver = _isStarted = false;
        HasFocus = true;
    }

    static void Finish()
    {
        World.Quit();
        Preferences.Close();
        IsOver = true;
    }

    static bool IsOwed()
    {
        // A computer that slept, or a program that hung, has saved nothing meanwhile.
        if (Clock.SeenTime - _closingSince > LongestClosing)
        {
            ConsoleLog.Error("The program closes although something could not be saved in time.");
            return false;
        }
        foreach (var isOwed in Debts)
        {
            if (isOwed())
                return true;
        }
        return false;
    }

    static void Run(List<Action> steps)
    {
        foreach (var step in steps)
            Guard.Run(step);
    }
}
