using System;
using System.Collections.Generic;
using System.Text;

namespace Tervin.Engine;

/// <summary>Reads content by its kind: the type asked for says which endings its files may have and what their bytes mean.</summary>
static class ContentReader
{
    static readonly Dictionary<Type, (string[] Endings, Func<byte[], object> Read)> Kinds = new()
    {
        [typeof(string)] = ([".json", ".txt"], static bytes => ReadText(bytes)),
        [typeof(byte[])] = (["", ".bytes"], static bytes => bytes),
        [typeof(SoundClip)] = ([".ogg", ".wav"], SoundClip.Read),
        [typeof(VectorPicture)] = ([".picture"], VectorPicture.Read),
        [typeof(Bitmap)] = ([".png", ".jpg", ".webp"], static bytes => Bitmap.Read(bytes)),
    };

    /// <summary>What stands at a path without its ending; a damaged file is logged and counts as missing. Fails where something else holds it.</summary>
    /// <param name="find">The bytes of a file, or none when there is no such file.</param>
    public static T? Read<T>(string path, Func<string, byte[]?> find) where T : class
    {
        if (!Kinds.TryGetValue(typeof(T), out var kind))
            return null;
        foreach (var ending in kind.Endings)
        {
            try
            {
                if (find(path + ending) is { } bytes)
                    return (T)kind.Read(bytes);
            }
            catch (Exception exception) when (!SavedFiles.IsHeld(exception))
            {
                ConsoleLog.Error($"The content file {path}{ending} cannot be read: {exception.Message}");
                return null;
            }
        }
        return null;
    }

    static string ReadText(byte[] bytes)
    {
        var start = bytes is [0xEF, 0xBB, 0xBF, ..] ? 3 : 0;
        return Encoding.UTF8.GetString(bytes, start, bytes.Length - start);
    }
}
