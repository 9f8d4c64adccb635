using System;
using System.IO;

namespace Tervin.Engine;

/// <summary>How the system starts this program again.</summary>
public static class OwnProgram
{
    /// <summary>The program, behind the runtime where that starts it.</summary>
    public static string[] Command { get; } = Find();

    static string[] Find()
    {
        var process = Environment.ProcessPath ?? "";
        return Path.GetFileNameWithoutExtension(process) == "dotnet" ? [process, Path.GetFullPath(Environment.GetCommandLineArgs()[0])] : [process];
    }
}
