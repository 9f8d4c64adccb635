using System;
using System.Collections.Generic;
using System.Diagnostics;

namespace Velk.Commands;

/// <summary>Runs what a developer's tools need besides the program. Arguments are handed over one by one, so that a text stays a text.</summary>
public static class CommandExecutor
{
    static readonly TimeSpan LongestCommand = TimeSpan.FromSeconds(5);

    /// <summary>What the command has written, without blanks around it.</summary>
    /// <exception cref="TimeoutException">It was not done after five seconds, and has been stopped.</exception>
    public static string ExecuteBashCommand(string command) => Run("/bin/bash", ["-c", command], LongestCommand).Output.Trim();

    /// <summary>What the script has written; when it fails, what it says about that.</summary>
    public static string RunPythonScript(string scriptPath, params string[] args)
    {
        var (exitCode, output, errors) = Run("/usr/bin/python3", [scriptPath, .. args], limit: null);
        return exitCode == 0 ? output : errors;
    }

    static (int ExitCode, string Output, string Errors) Run(string program, IEnumerable<string> arguments, TimeSpan? limit)
    {
        var start = new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true, RedirectStandardError = true, CreateNoWindow = true };
        using var process = Process.Start(start)!;
        // Both at once: who waits for one alone may wait for ever.
        var output = process.StandardOutput.ReadToEndAsync();
        var errors = process.StandardError.ReadToEndAsync();
        if (limit is { } time && !process.WaitForExit(time))
        {
            process.Kill(entireProcessTree: true);
            throw new TimeoutException($"\"{string.Join(' ', start.ArgumentList)}\" takes too long.");
        }
        process.WaitForExit();
        return (process.ExitCode, output.GetAwaiter().GetResult(), errors.GetAwaiter().GetResult());
    }
}
