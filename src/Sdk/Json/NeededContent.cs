using System;
using Tervin.Engine;

namespace Tervin.Quassel.Tools;

/// <summary>Reads those files of the content without which there is no game.</summary>
public static class NeededContent
{
    /// <summary>What a JSON file holds, read anew each time; when that is nothing, the program tells the player and ends.</summary>
    public static T? Read<T>(string path) where T : class
    {
        var reason = "it holds nothing";
        try
        {
            if (QuasselJson.Deserialize<T>(Resources.Text(path)) is { } content)
                return content;
        }
        catch (Exception exception) when (exception is FormatException or InvalidCastException)
        {
            reason = exception.Message;
        }
        finally
        {
            Resources.Unload<string>(path);
        }
        Resources.TellSpoiled(path, reason);
        return null;
    }
}
