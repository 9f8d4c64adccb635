using System;
using System.Collections.Generic;
using System.Threading.Tasks;

namespace Tervin.Engine;

/// <summary>What the program may ask of the computer around its window.</summary>
public static class Computer
{
    static readonly string[] OpenableSchemes = [Uri.UriSchemeHttp, Uri.UriSchemeHttps, Uri.UriSchemeMailto];

    public static string Clipboard
    {
        get => Services.Clipboard;
        set => Services.Clipboard = value;
    }

    /// <summary>Charge from 0 to 1; none on a computer without a battery.</summary>
    public static float? Battery => Services.Battery;

    public static BatteryStatus BatteryStatus => Services.BatteryStatus;

    /// <summary>The size of each screen in pixels, the main one first.</summary>
    public static IReadOnlyList<Vector2Int> Displays => Services.Displays;

    /// <summary>The player's languages, the preferred one first, such as "en-GB".</summary>
    public static IReadOnlyList<string> Languages => Services.Languages;

    /// <summary>The country that the player's system is set to, as two letters; something else where it names none.</summary>
    public static string Region => Services.Region;

    /// <summary>Whether the desktop is kept dark.</summary>
    public static bool IsDark => Services.IsDark;

    /// <summary>All of the computer's memory, in bytes.</summary>
    public static long Memory => Services.Memory;

    /// <summary>What the maker calls this computer; empty when nobody knows.</summary>
    public static string Model => Services.Model;

    /// <summary>What draws the pictures; nameless where the processor does it.</summary>
    public static GraphicsProcessor GraphicsProcessor => Services.GraphicsProcessor;

    /// <summary>Where the player keeps pictures.</summary>
    public static string PicturesFolder => Services.PicturesFolder;

    internal static IComputerServices Services { get; set; } = new RecordedServices();

    /// <summary>Opens a page or a new e-mail in the program that the player uses for it; false when that is not possible.</summary>
    public static bool OpenUrl(string url)
    {
        // An address may come from a server: it must never start a program or open a file.
        if (Uri.TryCreate(url, UriKind.Absolute, out var address) && Array.IndexOf(OpenableSchemes, address.Scheme) >= 0)
            return Services.OpenUrl(address.AbsoluteUri);
        ConsoleLog.Warning($"\"{url}\" was not opened: only web pages and e-mail addresses are.");
        return false;
    }

    /// <summary>Asks in a window of the system; gives the index of the chosen button, or -1.</summary>
    public static int Ask(string title, string message, params string[] buttons) => Services.Ask(title, message, buttons);

    /// <summary>Lets the player choose a folder; gives an empty text when they choose none, and nothing where the system cannot ask.</summary>
    public static Task<string?> ChooseFolderAsync(string start) => Services.ChooseFolderAsync(start);

    /// <summary>Shows a notice of the desktop, outside the window.</summary>
    /// <param name="title">Its first line.</param>
    /// <param name="text">What it says.</param>
    /// <param name="clicked">Called on any thread when the player clicks it, where the desktop tells.</param>
    public static void Notify(string title, string text, Action? clicked = null) => Services.Notify(title, text, clicked);

    /// <summary>Takes the notices of this run off the desktop, where it lets them lie. Nobody hears a click on them any more.</summary>
    public static void TakeBackNotices() => Services.TakeBackNotices();

    /// <summary>Sends a packet to a server on the internet and waits for its answer; fails when none comes within the time.</summary>
    public static Task<byte[]> AskServerAsync(string host, int port, byte[] question, int milliseconds) =>
        Services.AskServerAsync(host, port, question, milliseconds);

    /// <summary>Sets the program aside, as the player can with the window's own button.</summary>
    public static void MinimizeWindow() => Services.MinimizeWindow();

    /// <summary>Brings the window to the front, also one that was put aside.</summary>
    /// <param name="token">What the desktop gave to the program that the player clicked, where it asks for that; else empty.</param>
    public static void RaiseWindow(string token = "") => Services.RaiseWindow(token);
}
