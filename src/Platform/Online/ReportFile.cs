using System;
using System.Collections.Generic;
using System.Globalization;
using System.IO;
using System.Linq;
using System.Text;
using System.Threading;
using System.Threading.Tasks;
using Tervin.Engine;

namespace Tervin.Platform;

/// <summary>A file in the data folder that grows line by line up to a size; then the older half makes room.</summary>
sealed class ReportFile
{
    const string Suffix = ".log";
    const int LargestSize = 1 << 20;

    /// <summary>Held while a file changes.</summary>
    static readonly Lock Disk = new();

    static bool _areForgotten;

    readonly string _path;
    readonly StringBuilder _waiting = new();
    readonly Lock _file = new();
    Task? _writing;
    bool _isRefused;

    public ReportFile(string name)
    {
        _path = Path.Combine(DataFolder.Path, name);
        App.Closing += Flush;
        App.Ended += End;
    }

    /// <summary>Deletes all reports there are, of this run and of others. Nothing is written any more until the program ends.</summary>
    public static void DeleteAll()
    {
        App.Ended += Remember;
        lock (Disk)
        {
            _areForgotten = true;
            foreach (var file in Directory.GetFiles(DataFolder.Path, $"*{Suffix}"))
            {
                try
                {
                    File.Delete(file);
                }
                catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
                {
                    ConsoleLog.Error($"{file} cannot be deleted: {exception.Message}");
                }
            }
        }

        static void Remember()
        {
            App.Ended -= Remember;
            _areForgotten = false;
        }
    }

    /// <summary>Named values as they stand in a line, such as "dur=60.5 status=1".</summary>
    public static string Pairs<T>(IEnumerable<KeyValuePair<string, T>> values) =>
        string.Join(' ', values.Select(static pair => string.Create(CultureInfo.InvariantCulture, $"{pair.Key}={Shorten(pair.Value)}")));

    public void Write(string line)
    {
        lock (_waiting)
        {
            _waiting.Append(CultureInfo.InvariantCulture, $"{Clock.UtcNow:yyyy-MM-ddTHH:mm:ss.fffZ} ").Append(line.ReplaceLineEndings("\\n")).Append('\n');
            _writing ??= Task.Run(WriteLater);
        }
    }

    /// <summary>Writes now what still waits, as when the program is about to end.</summary>
    public void Flush()
    {
        // The file has a lock of its own, so that a slow disk never holds up whoever reports.
        lock (_file)
        {
            string lines;
            lock (_waiting)
            {
                lines = _waiting.ToString();
                _waiting.Clear();
            }
            if (lines == "")
                return;
            lock (Disk)
            {
                if (!_areForgotten)
                    Append(lines);
            }
        }
    }

    // 0.005 was kept as a float and is reported as a double: nobody wants to read 0.004999999888241291.
    static object? Shorten(object? value) => value is double number && (float)number == number ? (float)number : value;

    void End()
    {
        App.Ended -= End;
        Flush();
    }

    async Task WriteLater()
    {
        await Task.Delay(500).ConfigureAwait(false);
        lock (_waiting)
            _writing = null;
        Flush();
    }

    // Reports are worth nothing to the player: a disk that refuses them must not disturb play.
    void Append(string lines)
    {
        try
        {
            if (File.Exists(_path) && new FileInfo(_path).Length > LargestSize)
            {
                var old = File.ReadAllText(_path);
                File.WriteAllText(_path, old[(old.IndexOf('\n', old.Length / 2) + 1)..]);
            }
            File.AppendAllText(_path, lines);
            _isRefused = false;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            if (_isRefused)
                return;
            _isRefused = true;
            ConsoleLog.Warning($"{_path} cannot be written: {exception.Message}");
        }
    }
}
