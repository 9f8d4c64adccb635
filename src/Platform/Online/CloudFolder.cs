using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Threading.Tasks;
using Tervin.Engine;

namespace Tervin.Platform;

/// <summary>
/// Stands in for the storage that a games service keeps for each player: texts by name, in a folder that the player's file service
/// keeps the same on all computers. Each computer writes one file of its own with everything in it, so that no file service has to
/// choose between two; the one on which most was done counts, whenever it arrives. What is read stays as it was at the start of the
/// program: once more was done elsewhere, this program saves nothing any more.
/// </summary>
public static class CloudFolder
{
    const string FolderKey = "Cloud.Folder";
    const string ComputerKey = "Cloud.Computer";
    const string Extension = ".journey";
    const int LongestWait = 5000;

    /// <summary>Without any game's data, the notes about them have nothing to speak of.</summary>
    const string NotePrefix = "QZL.";

    /// <summary>What a program keeps where it wants nothing to be.</summary>
    const string Nothing = "{}";

    static readonly object Gate = new();

    /// <summary>A folder can be slow: requests wait for each other here and not on the main thread. Everything below belongs to it.</summary>
    static Task _queue = Task.CompletedTask;

    /// <summary>All texts as this program knows them; none until the folder has been read.</summary>
    static Dictionary<string, string>? _texts;

    static volatile bool _isOvertaken;
    static volatile int _done;

    /// <summary>A network can give the machine another name at any time.</summary>
    static string? _computer;

    static volatile bool _isAway;
    static volatile bool _hasRefused;

    static CloudFolder() => App.Ended += static () =>
    {
        Task rest;
        lock (Gate)
            rest = _queue;
        rest.Wait(LongestWait);
        (_texts, _computer, _done) = (null, null, 0);
        _isOvertaken = _isAway = _hasRefused = false;
        Measure = static _ => 0;
    };

    /// <summary>The folder that the player has chosen; empty when there is none.</summary>
    public static string Path
    {
        get => Preferences.GetText(FolderKey);
        set => Preferences.Set(FolderKey, value);
    }

    public static bool IsChosen => Path != "";

    /// <summary>
    /// Says how much the player had done by the texts of a computer; nothing where no game can have written them. What makes no sense counts
    /// as little as half a file.
    /// </summary>
    public static Func<IReadOnlyDictionary<string, string>, long?> Measure { get; set; } = static _ => 0;

    /// <summary>How much the player has done here by now. A folder can take its time, and what was to be saved is older then.</summary>
    public static int Done
    {
        get => _done;
        set => _done = value;
    }

    /// <summary>Whether another computer's save counts from now on, whatever else is done here.</summary>
    public static bool IsOvertaken => _isOvertaken;

    /// <summary>Whether the folder could not be used when it was last needed, or did not keep what was last to be saved: it may be full.</summary>
    public static bool IsOutOfReach => _isAway || _hasRefused;

    /// <summary>Gives the text kept under a name, empty when there is none. Like all answers here it may come on another thread.</summary>
    public static void Load(string name, Action<string, CloudAnswer> answered) => Enqueue(
        place => ReadOnce(place)
            ? (_texts!.GetValueOrDefault(name, ""), CloudAnswer.Done)
            : ("", CloudAnswer.Unavailable),
        answered);

    /// <summary>Keeps a text under a name. An empty object, "{}", deletes it, and with the last of a game's data every computer's file.</summary>
    public static void Save(string name, string text, Action<CloudAnswer> answered) =>
        Enqueue(place => ("", Save(place, name, text)), (_, answer) =>
        {
            if (answer != CloudAnswer.Changed)
                _hasRefused = answer == CloudAnswer.Unavailable;
            answered(answer);
        });

    /// <summary>Asks whether another computer has saved a journey on which more was done than here.</summary>
    public static void LookForNews(Action<bool> answered) => Enqueue(
        static place => ("", !Directory.Exists(place.Folder) ? CloudAnswer.Unavailable : HasMore(ReadAll(place), 0) ? CloudAnswer.Changed : CloudAnswer.Done),
        (_, answer) => answered(answer == CloudAnswer.Changed));

    static void Enqueue(Func<Place, (string, CloudAnswer)> work, Action<string, CloudAnswer> answered)
    {
        if (Here() is not { } place)
        {
            answered("", CloudAnswer.NotSignedIn);
            return;
        }
        lock (Gate)
        {
            _queue = _queue.ContinueWith(_ =>
            {
                var (text, answer) = Try(place, work);
                _isAway = answer == CloudAnswer.Unavailable;
                answered(text, answer);
            }, TaskScheduler.Default);
        }
    }

    static (string, CloudAnswer) Try(Place place, Func<Place, (string, CloudAnswer)> work)
    {
        try
        {
            return work(place);
        }
        catch (Exception exception)
        {
            // Whatever it is: whoever asked waits for an answer.
            ConsoleLog.Warning($"The folder {place.Folder} cannot be used now: {exception.Message}");
            return ("", CloudAnswer.Unavailable);
        }
    }

    static CloudAnswer Save(Place place, string name, string text)
    {
        if (!ReadOnce(place))
            return CloudAnswer.Unavailable;
        var texts = new Dictionary<string, string>(_texts!) { [name] = text };
        if (text == Nothing)
            texts.Remove(name);
        if (texts.Keys.All(static key => key.StartsWith(NotePrefix, StringComparison.Ordinal)) && text == Nothing)
        {
            foreach (var file in Directory.GetFiles(place.Folder, $"*{Extension}*"))
                File.Delete(file);
            _texts = [];
            return CloudAnswer.Done;
        }
        var files = ReadAll(place).ToList();
        if (HasMore(files, Measure(texts) ?? 0))
            return CloudAnswer.Changed;
        var latest = files.Aggregate(0L, static (number, file) => CloudFile.IsAfter(file.Number, number) ? file.Number : number);
        var content = new CloudFile(CloudFile.After(latest), place.Computer, texts).Write();
        SavedFiles.Patiently(() => AtomicFile.Write(place.OwnFile, content));
        _texts = texts;
        return CloudAnswer.Done;
    }

    // A folder that is not there may lie on a drive that is not plugged in: it is not made anew.
    static bool ReadOnce(Place place)
    {
        if (_texts != null)
            return true;
        if (!Directory.Exists(place.Folder))
            return false;
        _texts = ReadAll(place).Max()?.Texts ?? [];
        return true;
    }

    // A copy of the data folder on the same computer has this one's name: its file, too, may hold more than was done here.
    static bool HasMore(IEnumerable<CloudFile> files, long done) => _isOvertaken |= files.Any(file => file.Done > Math.Max(done, _done));

    static IEnumerable<CloudFile> ReadAll(Place place)
    {
        foreach (var path in Directory.GetFiles(place.Folder, "*" + Extension))
        {
            if (SavedFiles.Read(path) is not { } bytes)
                continue;
            if (CloudFile.Read(bytes) is { } file && Measure(file.Texts) is { } done)
                yield return file with { Done = done };
            else
                // It may still be on its way.
                ConsoleLog.Warning($"{path} is no whole file, or makes no sense, and counts for nothing.");
        }
    }

    static Place? Here()
    {
        if (!IsChosen)
            return null;
        if (!Preferences.Has(ComputerKey))
            Preferences.Set(ComputerKey, Guid.NewGuid().ToString("N")[..12]);
        // Whoever takes the data folder along to another machine has two computers.
        _computer ??= $"{Environment.MachineName}-{Preferences.GetText(ComputerKey)}";
        return new Place(Path, _computer, System.IO.Path.Combine(Path, $"{App.Name}-{_computer}{Extension}"));
    }

    sealed record Place(string Folder, string Computer, string OwnFile);
}
