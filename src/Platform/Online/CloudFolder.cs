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
/// choose between two and nothing arrives out of order; the file with the latest number counts. What is read stays as it was at the
/// start of the program: whoever has saved since then must not be overwritten.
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

    /// <summary>The latest number when the folder was read, and the last that was taken here.</summary>
    static long _firstNumber;
    static long _number;

    /// <summary>What lay in the folder when it was read: never news, however the numbers stand to each other.</summary>
    static HashSet<(string Computer, long Number)> _known = [];

    static volatile bool _isAway;
    static volatile bool _hasRefused;

    static CloudFolder() => App.Ended += static () =>
    {
        Task rest;
        lock (Gate)
            rest = _queue;
        rest.Wait(LongestWait);
        (_texts, _firstNumber, _number, _known) = (null, 0, 0, []);
        _isAway = _hasRefused = false;
        MakesSense = static _ => true;
    };

    /// <summary>The folder that the player has chosen; empty when there is none.</summary>
    public static string Path
    {
        get => Preferences.GetText(FolderKey);
        set => Preferences.Set(FolderKey, value);
    }

    public static bool IsChosen => Path != "";

    /// <summary>Says of the texts of a computer whether a game can have written them. What makes no sense counts as little as half a file.</summary>
    public static Predicate<IReadOnlyDictionary<string, string>> MakesSense { get; set; } = static _ => true;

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

    /// <summary>Asks whether another computer has saved since this program first read the folder.</summary>
    public static void LookForNews(Action<bool> answered) => Enqueue(
        static place => ("", !Directory.Exists(place.Folder) ? CloudAnswer.Unavailable : FindNews(place) != null ? CloudAnswer.Changed : CloudAnswer.Done),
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
                if (answer == CloudAnswer.Changed)
                    Try(place, GiveWay);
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

    /// <summary>Lets what another computer has saved count from now on, however often this one has saved since it began without that.</summary>
    static (string, CloudAnswer) GiveWay(Place place)
    {
        if (FindNews(place) is { } news && !CloudFile.IsAfter(news.Number, _number))
            AtomicFile.Write(place.OwnFile, (news with { Number = CloudFile.After(_number), Computer = place.Computer }).Write());
        return ("", CloudAnswer.Done);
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
        if (FindNews(place) != null)
            return CloudAnswer.Changed;
        var number = CloudFile.After(_number);
        AtomicFile.Write(place.OwnFile, new CloudFile(number, place.Computer, texts).Write());
        (_texts, _number) = (texts, number);
        return CloudAnswer.Done;
    }

    // A folder that is not there may lie on a drive that is not plugged in: it is not made anew.
    static bool ReadOnce(Place place)
    {
        if (_texts != null)
            return true;
        if (!Directory.Exists(place.Folder))
            return false;
        var files = ReadAll(place).ToList();
        var newest = files.Max();
        _known = [.. files.Select(static file => (file.Computer, file.Number))];
        _texts = newest?.Texts ?? [];
        _firstNumber = _number = newest?.Number ?? 0;
        return true;
    }

    /// <summary>
    /// What another computer has saved since this program first read the folder. A copy of the data folder on the same computer has this one's
    /// name: its file then holds more than was saved here.
    /// </summary>
    static CloudFile? FindNews(Place place) => _texts == null
        ? null
        : ReadAll(place)
            .Where(file => !_known.Contains((file.Computer, file.Number)) && CloudFile.IsAfter(file.Number, file.Computer == place.Computer ? _number : _firstNumber))
            .Max();

    static IEnumerable<CloudFile> ReadAll(Place place)
    {
        foreach (var path in Directory.GetFiles(place.Folder, "*" + Extension))
        {
            if (SavedFiles.Read(path) is not { } bytes)
                continue;
            if (CloudFile.Read(bytes) is { } file && MakesSense(file.Texts))
                yield return file;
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
        var computer = $"{Environment.MachineName}-{Preferences.GetText(ComputerKey)}";
        return new Place(Path, computer, System.IO.Path.Combine(Path, $"{App.Name}-{computer}{Extension}"));
    }

    sealed record Place(string Folder, string Computer, string OwnFile);
}
