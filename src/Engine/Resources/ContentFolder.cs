using System;
using System.IO;

namespace Tervin.Engine;

/// <summary>Where the built content lies.</summary>
public static class ContentFolder
{
    /// <summary>Beside an installed program, else where the checkout that the program was built in keeps its artifacts.</summary>
    public static string Find()
    {
        var beside = Path.Combine(AppContext.BaseDirectory, "content");
        if (Directory.Exists(beside))
            return beside;
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
        {
            var built = Path.Combine(folder.FullName, "artifacts", "content");
            if (Directory.Exists(built))
                return built;
        }
        return beside;
    }
}
