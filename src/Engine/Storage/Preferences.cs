using System;
using System.Collections.Generic;
using System.Globalization;
using System.IO;
using System.Text;

namespace Tervin.Engine;

/// <summary>Small values kept by key between runs. They reach the disk within a second, and at once on pause and quit.</summary>
public static class Preferences
{
    const string FileName = "preferences";
    const double SaveDelay = 1;

    static readonly Dictionary<string, object> Values = [];
    static double? _saveAt;
    static int _openChanges;
    static string _path = "";

    /// <summary>Whether the last attempt to save failed; it is tried again until it works.</summary>
    public static bool IsFailing { get; private set; }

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

    /// <summary>Writes what has changed now.</summary>
    public static void Save()
    {
        if (_saveAt == null || _path == "" || _openChanges > 0)
            return;
        try
        {
            AtomicFile.Write(_path, Encoding.UTF8.GetBytes(Format()));
            _saveAt = null;
            IsFailing = false;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            if (!IsFailing)
                ConsoleLog.Error($"Preferences cannot be saved to {_path}: {exception.Message}");
            IsFailing = true;
            _saveAt = Clock.RealTime + SaveDelay;
        }
    }

    /// <summary>Makes changes that belong together and writes them now: the disk gets all of them at once or none.</summary>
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

    internal static void Open(string folder)
    {
        Values.Clear();
        _saveAt = null;
        IsFailing = false;
        _path = Path.Combine(folder, FileName);
        if (!File.Exists(_path))
            return;
        try
        {
            Read(File.ReadAllText(_path));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            ConsoleLog.Error($"Preferences cannot be read from {_path}, so none are kept in this run: {exception.Message}");
            // Saving would replace the old values, which may be sound.
            _path = "";
        }
    }

    internal static void Tick()
    {
        if (_saveAt <= Clock.RealTime)
            Save();
    }

    static void Put(string key, object value)
    {
        if (Values.TryGetValue(key, out var old) && old.Equals(value))
            return;
        Values[key] = value;
        SaveSoon();
    }

    static void SaveSoon() => _saveAt ??= Clock.RealTime + SaveDelay;

    // One value a line: its kind, its key and itself, so that one damaged line costs one value.
    static string Format()
    {
        var text = new StringBuilder();
        foreach (var (key, value) in Values)
        {
            var (kind, content) = value switch
            {
                int number => ('i', number.ToString(CultureInfo.InvariantCulture)),
                float number => ('f', number.ToString("R", CultureInfo.InvariantCulture)),
                _ => ('t', Escape((string)value)),
            };
            text.Append(kind).Append('\t').Append(Escape(key)).Append('\t').Append(content).Append('\n');
        }
        return text.ToString();
    }

    static void Read(string text)
    {
        var damaged = 0;
        foreach (var line in text.Split('\n', StringSplitOptions.RemoveEmptyEntries))
        {
            if (line.Split('\t') is [{ Length: 1 } kind, var key, var content] && Parse(kind[0], content) is { } value)
                Values[Unescape(key)] = value;
            else
                damaged++;
        }
        if (damaged == 0)
            return;

        ConsoleLog.Error($"{damaged} damaged lines in {_path} were left out.");
        // Where nothing can be written, the damaged file itself stays.
        if (DataFolder.IsWritable)
            File.Copy(_path, _path + ".corrupted", overwrite: true);
    }

    static object? Parse(char kind, string content) => kind switch
    {
        't' => Unescape(content),
        'i' when int.TryParse(content, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) => number,
        'f' when float.TryParse(content, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) => number,
        _ => null,
    };

    static string Escape(string text) => text.Replace("\\", "\\\\").Replace("\t", "\\t").Replace("\n", "\\n").Replace("\r", "\\r");

    static string Unescape(string text)
    {
        if (!text.Contains('\\'))
            return text;
        var plain = new StringBuilder(text.Length);
        for (var i = 0; i < text.Length; i++)
        {
            if (text[i] != '\\' || i + 1 == text.Length)
            {
                plain.Append(text[i]);
                continue;
            }
            i++;
            plain.Append(text[i] switch { 't' => '\t', 'n' => '\n', 'r' => '\r', var other => other });
        }
        return plain.ToString();
    }
}
