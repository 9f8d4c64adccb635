using System;
using System.Collections.Generic;
using System.IO;
using System.Text;
using System.Threading;
using System.Threading.Tasks;

namespace Tervin.Engine;

/// <summary>Small values kept by key between runs. They reach the disk within a second, and at once on pause and quit.</summary>
public static class Preferences
{
    const string FileName = "preferences";
    const string DamagedSuffix = ".corrupted";
    const string LastGoodSuffix = ".before";
    const double SaveDelay = 1;
    const int ToldFailures = 3;

    static readonly Dictionary<string, object> Values = [];

    /// <summary>Held while the file or the one before it is written.</summary>
    static readonly Lock FileLock = new();
    static double? _saveAt;
    static Task<Exception?>? _writing;
    static int _failures;
    static double _failingSince;
    static volatile bool _isHeld;
    static int _openChanges;
    static bool _isTold;
    static bool _isDeleted;

    /// <summary>What the file holds, if it is sound.</summary>
    static byte[]? _kept;

    /// <summary>Whether the one that would take its place holds something older.</summary>
    static volatile bool _isKeptOnce;
    static string _path = "";

    /// <summary>Hears when the values could not be saved several times in a row, and when saving works again.</summary>
    public static event Action<bool>? FailingChanged;

    /// <summary>Whether the last attempt to save failed; it is tried again until it works.</summary>
    public static bool IsFailing => _failures > 0;

    /// <summary>Whether that is only because something else holds the file, and not for long so far.</summary>
    public static bool IsHeld => _isHeld;

    /// <summary>Whether everything has reached the disk, or was refused there.</summary>
    public static bool IsSettled => _writing == null && (_saveAt == null || IsFailing && !IsHeld);

    public static int Count => Values.Count;

    public static IReadOnlyCollection<string> Keys => Values.Keys;

    /// <summary>Bytes on the disk.</summary>
    public static long FileSize => new FileInfo(_path) is { Exists: true } file ? file.Length : 0;

    public static bool Has(string key) => Values.ContainsKey(key);

    public static string GetText(string key, string fallback = "") => Values.GetValueOrDefault(key) as string ?? fallback;

    public static int GetInt(string key, int fallback = 0) => Values.GetValueOrDefault(key) is int value ? value : fallback;

    public static float GetFloat(string key, float fallback = 0) => Values.GetValueOrDefault(key) is float value ? value : fallback;

    public static void Set(string key, string value) => Put(key, value);

    public static void Set(string key, int value) => Put(key, value);

    public static void Set(string key, float value) => Put(key, value);

    public static void Delete(string key)
    {
        if (Values.Remove(key))
            SaveSoon();
    }

    public static void DeleteAll()
    {
        Values.Clear();
        SaveSoon();
    }

    /// <summary>Deletes whatever is not wanted any more.</summary>
    public static void DeleteWhere(Predicate<string> isUnwanted)
    {
        foreach (var key in Values.Keys)
        {
            if (isUnwanted(key))
                Values.Remove(key);
        }
        SaveSoon();
    }

    /// <summary>Deletes everything, and tries again until it is gone. Whatever this run still sets is not written any more.</summary>
    public static void DeleteForGood()
    {
        _isDeleted = true;
        SavedFiles.AreKept = false;
        DeleteAll();
        Save();
    }

    /// <summary>Waits until everything that has changed is on the disk. Only for what must be there before the player sees it.</summary>
    public static void Save()
    {
        if (_openChanges > 0)
            return;
        EndWriting();
        // The second copy can wait for a moment in which nobody waits for the disk.
        BeginWriting(isTwice: false);
        EndWriting();
        if (_isKeptOnce)
            SaveSoon();
    }

    /// <summary>Writes what has changed with the next frame, which does not wait for it.</summary>
    public static void Hurry()
    {
        if (_saveAt != null && !IsFailing)
            _saveAt = Clock.RealTime;
    }

    /// <summary>
    /// Makes changes that belong together and waits until they are on the disk, which gets all of them at once or none. Where other
    /// stores change too, the SDK's PersistentData.SaveTogether does the same for all.
    /// </summary>
    public static void Save(Action changes)
    {
        _openChanges++;
        try
        {
            changes();
        }
        finally
        {
            _openChanges--;
        }
        Save();
    }

    /// <summary>
    /// Makes what was saved last outlast damage to its file: the one that would take its place then holds the same. Whoever keeps
    /// files of its own that rest on these values writes them only after this said yes. From any thread.
    /// </summary>
    public static bool KeepTwice()
    {
        try
        {
            lock (FileLock)
                Copy();
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            _isHeld = SavedFiles.IsWaitedFor(exception, 0);
            return false;
        }
    }

    /// <summary>Saves for the last time: nobody waits any more.</summary>
    internal static void Close()
    {
        EndWriting();
        BeginWriting(isTwice: true);
        while (_writing != null)
        {
            EndWriting();
            if (!IsFailing || !IsHeld)
                break;
            Thread.Sleep(TimeSpan.FromSeconds(SavedFiles.Pause));
            BeginWriting(isTwice: true);
        }
        KeepTwice();
        (_kept, _isKeptOnce) = (null, false);
    }

    internal static void Open(string folder)
    {
        Values.Clear();
        _saveAt = null;
        _failures = 0;
        _isHeld = _isTold = _isDeleted = false;
        FailingChanged = null;
        _path = Path.Combine(folder, FileName);
        try
        {
            Load();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            ConsoleLog.Error($"{_path} is out of reach, so nothing is kept in this run: {exception.Message}");
            SavedFiles.AreKept = false;
            SavedFiles.Tell(SavedFileFault.OutOfReach);
        }
    }

    // The disk may take its time: frames do not wait for it.
    internal static void Tick()
    {
        if (_writing is { IsCompleted: true })
            EndWriting();
        if (_writing == null && _saveAt <= Clock.RealTime)
            BeginWriting(isTwice: true);
    }

    static void BeginWriting(bool isTwice)
    {
        if (_saveAt == null || !(SavedFiles.AreKept || _isDeleted) || _path == "")
            return;
        _saveAt = null;
        var (path, content) = (_path, _isDeleted ? "" : PreferencesText.Write(Values));
        _writing = Task.Run(() => Write(path, content, isTwice));
    }

    static void EndWriting()
    {
        if (_writing == null)
            return;
        var failure = _writing.Result;
        _writing = null;
        _failures = failure == null ? 0 : _failures + 1;
        if (_failures == 1)
        {
            ConsoleLog.Error($"Preferences cannot be saved to {_path}: {failure!.Message}");
            _failingSince = Clock.RealTime;
        }
        _isHeld = failure != null && SavedFiles.IsWaitedFor(failure, Clock.RealTime - _failingSince);
        if (failure != null)
            _saveAt = Clock.RealTime + (_isHeld ? SavedFiles.Pause : SaveDelay);
        var isTold = failure != null && (_isTold || _failures >= ToldFailures && !_isHeld);
        if (isTold == _isTold)
            return;
        _isTold = isTold;
        FailingChanged?.Invoke(isTold);
    }

    static Exception? Write(string path, string content, bool isTwice)
    {
        lock (FileLock)
        {
            try
            {
                // An empty file can only be damage, so no values means no file.
                if (content == "")
                {
                    DeleteFiles(path);
                    return null;
                }
                var bytes = Encoding.UTF8.GetBytes(content);
                if (!bytes.AsSpan().SequenceEqual(_kept))
                {
                    AtomicFile.Write(path, bytes);
                    (_kept, _isKeptOnce) = (bytes, true);
                }
                if (isTwice)
                    Copy();
                return null;
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                return exception;
            }
        }
    }

    // Written anew and not as another name of the same file, which would be damaged with it.
    static void Copy()
    {
        if (!_isKeptOnce || _kept == null || !SavedFiles.AreKept)
            return;
        AtomicFile.Write(_path + LastGoodSuffix, _kept);
        _isKeptOnce = false;
    }

    static void DeleteFiles(string path)
    {
        (_kept, _isKeptOnce) = (null, false);
        // The older one first: alone it would bring everything back. A kill may have left its draft.
        File.Delete(path + LastGoodSuffix + ".tmp");
        File.Delete(path + LastGoodSuffix);
        File.Delete(path);
        File.Delete(path + DamagedSuffix);
    }

    static void Put(string key, object value)
    {
        if (Values.TryGetValue(key, out var old) && old.Equals(value))
            return;
        Values[key] = value;
        SaveSoon();
    }

    static void SaveSoon() => _saveAt ??= Clock.RealTime + SaveDelay;

    static void Load()
    {
        (_kept, _isKeptOnce) = (null, false);
        var text = ReadText(_path);
        var before = ReadText(_path + LastGoodSuffix);
        if (text == null && before == null)
            return;

        var isWhole = text != null && (PreferencesText.IsWhole(text) ?? before == null);
        var damaged = text == null ? 0 : PreferencesText.Read(text, Values);
        if (isWhole && damaged == 0 && Values.Count > 0)
        {
            // Also what a killed program has left may be on its way to other files.
            if (PreferencesText.IsWhole(text!) == true)
                (_kept, _isKeptOnce) = (Encoding.UTF8.GetBytes(text!), text != before);
            return;
        }

        // Where nothing can be written, the damaged file itself stays.
        if (text != null && DataFolder.IsWritable)
            SavedFiles.Patiently(static () => File.Copy(_path, _path + DamagedSuffix, overwrite: true));
        if (before != null && PreferencesText.IsWhole(before) == true)
        {
            Values.Clear();
            PreferencesText.Read(before, Values);
            SaveSoon();
            ConsoleLog.Error($"{_path} was damaged. What was saved before it has taken its place; a copy is kept beside it.");
            SavedFiles.Tell(SavedFileFault.Replaced);
            return;
        }
        ConsoleLog.Error($"{damaged} damaged lines in {_path} were left out and {Values.Count} values remain; a copy is kept beside it.");
        SavedFiles.Tell(SavedFileFault.Damaged);
    }

    static string? ReadText(string path) => SavedFiles.Read(path) is { } content ? Encoding.UTF8.GetString(content) : null;
}
