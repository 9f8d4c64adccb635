using System;
using System.Collections.Generic;
using System.Globalization;
using Tervin.Engine;

namespace Tervin.Platform;

/// <summary>
/// Stands in for a social network. It has no connection: events go to a file that never leaves this computer, and nobody can log in
/// unless a test allows it.
/// </summary>
public static class SocialNetwork
{
    const string UserKey = "Online.SocialUser";

    static ReportFile? _file;
    static Action<bool>? _shown;

    static SocialNetwork() => App.Ended += static () =>
    {
        _file = null;
        _shown = null;
        IsInitialized = false;
        (Obstacle, Visitor) = (null, null);
        Answers = new Dictionary<string, SocialAnswer>();
    };

    /// <summary>What keeps the network from starting; none when all is well.</summary>
    public static string? Obstacle { get; set; }

    /// <summary>The id of whoever may log in.</summary>
    public static string? Visitor { get; set; }

    /// <summary>What it answers to the questions that it knows.</summary>
    public static IReadOnlyDictionary<string, SocialAnswer> Answers { get; set; } = new Dictionary<string, SocialAnswer>();

    public static bool IsInitialized { get; private set; }

    public static bool IsLoggedIn => UserId != "";

    /// <summary>Who is logged in; empty for nobody.</summary>
    public static string UserId => Preferences.GetText(UserKey);

    /// <param name="completed">Hears that it is ready, or that it will not be.</param>
    /// <param name="shown">Hears when the network covers the game (false) and when the game is seen again (true).</param>
    public static void Start(Action completed, Action<bool> shown)
    {
        _shown = shown;
        Soon(() =>
        {
            IsInitialized = Obstacle == null;
            completed();
        });
    }

    /// <summary>Counts a start of the program.</summary>
    public static void Activate() => Write("activated");

    public static void LogEvent(string name) => Write($"event {name}");

    /// <param name="sum">A number of which the network would show the total.</param>
    public static void LogEvent(string name, float sum, IReadOnlyDictionary<string, string> parameters) =>
        Write(string.Create(CultureInfo.InvariantCulture, $"event {name} sum={sum} {ReportFile.Pairs(parameters)}"));

    /// <summary>Asks the player to log in, in front of the game.</summary>
    public static void LogIn(IReadOnlyList<string> permissions, Action answered)
    {
        _shown?.Invoke(false);
        Soon(() =>
        {
            if (IsInitialized && Visitor != null)
                Preferences.Set(UserKey, Visitor);
            Write($"login {(IsLoggedIn ? "allowed" : "refused")} {string.Join(',', permissions)}");
            _shown?.Invoke(true);
            answered();
        });
    }

    public static void LogOut() => Preferences.Delete(UserKey);

    public static void Ask(string path, Action<SocialAnswer> answered) =>
        Soon(() => answered(IsLoggedIn && Answers.TryGetValue(path, out var answer) ? answer : new SocialAnswer("", Error: "Nobody is logged in.")));

    // Such answers never come at once, and also while the game stands still.
    static void Soon(Action action) => Tweens.Call(0, action).InRealTime();

    static void Write(string line)
    {
        if (Obstacle == null)
            (_file ??= new ReportFile("social.log")).Write(line);
    }
}
