using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;

namespace Tervin.Engine;

/// <summary>
/// Things found by path: templates and settings that code has registered, and the files of the content folder.
/// A missing one gives none; where that leaves a gap on the screen or a silence, the log names it.
/// </summary>
public static class Resources
{
    static readonly Dictionary<(string Path, Type Type), object?> Known = [];

    /// <summary>What something else kept from being read when it was last asked for.</summary>
    static readonly HashSet<(string Path, Type Type)> Held = [];

    static Action<string, bool>? _onSpoiled;

    /// <summary>The first file without which the program cannot go on, if one has turned out to be missing or damaged.</summary>
    static (string File, bool IsHeld)? _spoiled;

    /// <summary>The folder that holds the built content.</summary>
    public static string Folder { get; private set; } = "";

    /// <summary>Makes a template or settings object known by a path.</summary>
    public static void Register(string path, object resource)
    {
        for (var type = resource.GetType(); type != null && type != typeof(object); type = type.BaseType)
            Known[(path, type)] = resource;
    }

    public static string? Text(string path) => Load<string>(path);

    public static byte[]? Bytes(string path) => Load<byte[]>(path);

    /// <summary>
    /// What stands at the path, read once and then kept; a damaged file is logged and counts as missing. One that something else holds
    /// also gives none, but only until it is asked for again.
    /// </summary>
    public static T? Load<T>(string path) where T : class
    {
        if (Known.TryGetValue((path, typeof(T)), out var known))
            return (T?)known;
        T? found;
        try
        {
            found = Folder == "" ? null : ContentReader.Read<T>(path, static file => Find(file, isPatient: typeof(T) != typeof(SoundClip)));
            Held.Remove((path, typeof(T)));
        }
        catch (Exception exception) when (SavedFiles.IsHeld(exception))
        {
            if (Held.Add((path, typeof(T))))
                ConsoleLog.Error($"Something else holds the content file {path}: {exception.Message}");
            return null;
        }
        // Other files are also asked for to learn whether there is one.
        if (found == null && Folder != "" && (typeof(T) == typeof(VectorPicture) || typeof(T) == typeof(SoundClip)))
            ConsoleLog.Warning($"The content has no {path} to show or play.");
        Known[(path, typeof(T))] = found;
        return found;
    }

    /// <summary>The paths of all files in a folder, without their endings and in a steady order.</summary>
    public static IReadOnlyList<string> List(string folder)
    {
        var place = Path.Combine(Folder, folder);
        if (Folder == "" || !Directory.Exists(place))
            return [];
        return [.. Directory.EnumerateFiles(place).Select(file => $"{folder}/{Path.GetFileNameWithoutExtension(file)}").Order(StringComparer.Ordinal)];
    }

    /// <summary>Lets go of a file that was read, such as a level that is over.</summary>
    public static void Unload<T>(string path) => Known.Remove((path, typeof(T)));

    /// <summary>To be called where the program cannot go on without a file that is missing or damaged.</summary>
    /// <param name="path">Without its ending, as it was asked for.</param>
    /// <param name="reason">What is wrong with it.</param>
    public static void TellSpoiled(string path, string reason)
    {
        var isHeld = Held.Any(held => held.Path == path);
        path += ".json";
        ConsoleLog.Error($"The content file {path} is {(isHeld ? "held" : "missing or damaged")}, so the program cannot go on: {reason}");
        if (_spoiled != null)
            return;
        _spoiled = (path, isHeld);
        _onSpoiled?.Invoke(path, isHeld);
    }

    /// <summary>Hears of the first such file, also when it was found before, and whether it is only held by something else.</summary>
    public static void FollowSpoiled(Action<string, bool> listener)
    {
        _onSpoiled += listener;
        if (_spoiled is var (file, isHeld))
            listener(file, isHeld);
    }

    internal static void Open(string folder)
    {
        Folder = folder;
        // What was found by somebody who read content without a program.
        _spoiled = null;
    }

    internal static void Reset()
    {
        Known.Clear();
        Held.Clear();
        (_onSpoiled, _spoiled) = (null, null);
    }

    static byte[]? Find(string path, bool isPatient)
    {
        var folder = Path.GetFullPath(Folder) + Path.DirectorySeparatorChar;
        var file = Path.GetFullPath(Path.Combine(folder, path));
        // A path may come from a file or a server: it must not lead out of the content.
        if (!file.StartsWith(folder, StringComparison.Ordinal) || !File.Exists(file))
            return null;
        // The picture stands still meanwhile: not for a sound, nor again where one file was waited for in vain.
        return isPatient && Held.All(static held => held.Type == typeof(SoundClip)) ? SavedFiles.Read(file) : File.ReadAllBytes(file);
    }
}
