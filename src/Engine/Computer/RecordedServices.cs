using System;
using System.Collections.Generic;
using System.IO;
using System.Threading.Tasks;

namespace Tervin.Engine;

/// <summary>Stands in for the computer where there is no window: remembers what was asked and answers as told.</summary>
public sealed class RecordedServices : IComputerServices
{
    public string Clipboard { get; set; } = "";

    public float? Battery { get; set; }

    public BatteryStatus BatteryStatus { get; set; }

    public IReadOnlyList<Vector2Int> Displays { get; set; } = [new Vector2Int(1920, 1080)];

    public IReadOnlyList<string> Languages { get; set; } = ["en-US"];

    public string Region { get; set; } = "US";

    public bool IsDark { get; set; }

    public long Memory { get; set; } = 8L << 30;

    public string Model { get; set; } = "";

    public GraphicsProcessor GraphicsProcessor { get; set; } = new("", "");

    /// <summary>Within the data folder, so that nothing is left behind.</summary>
    public string PicturesFolder => Path.Combine(DataFolder.Path, "Pictures");

    public List<string> OpenedUrls { get; } = [];

    public List<string> Questions { get; } = [];

    public List<string> Notices { get; } = [];

    /// <summary>Those that still lie on the desktop.</summary>
    public List<string> LyingNotices { get; } = [];

    /// <summary>Clicks the latest notice.</summary>
    public Action? ClickNotice { get; private set; }

    /// <summary>How often the program has set itself aside.</summary>
    public int Minimizations { get; private set; }

    /// <summary>How often it has come to the front.</summary>
    public int Raisings { get; private set; }

    /// <summary>Chooses a button by the title and message of a question.</summary>
    public Func<string, string, int> Answer { get; set; } = static (_, _) => 0;

    /// <summary>The folder that the player chooses.</summary>
    public string? ChosenFolder { get; set; } = "";

    Task<string?> IComputerServices.ChooseFolderAsync(string start) => Task.FromResult(ChosenFolder);

    bool IComputerServices.OpenUrl(string url)
    {
        OpenedUrls.Add(url);
        return true;
    }

    int IComputerServices.Ask(string title, string message, string[] buttons)
    {
        Questions.Add($"{title}: {message}");
        return Answer(title, message);
    }

    void IComputerServices.Notify(string title, string text, Action? clicked)
    {
        Notices.Add($"{title}: {text}");
        LyingNotices.Add(Notices[^1]);
        ClickNotice = clicked;
    }

    void IComputerServices.TakeBackNotices()
    {
        LyingNotices.Clear();
        ClickNotice = null;
    }

    // The clock is turned by hand here, and the world outside would not agree with it.
    Task<byte[]> IComputerServices.AskServerAsync(string host, int port, byte[] question, int milliseconds) =>
        Task.FromException<byte[]>(new IOException("Nobody outside is asked"));

    void IComputerServices.MinimizeWindow() => Minimizations++;

    void IComputerServices.RaiseWindow(string token) => Raisings++;
}
