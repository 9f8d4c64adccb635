using System;
using System.IO;
using System.Linq;

namespace Velk.Tests.Sdk;

/// <summary>What a program has written for its makers.</summary>
static class Reports
{
    /// <summary>Closes the program and gives a report's lines without their times, as they stand on the disk.</summary>
    /// <param name="start">How the lines begin that count.</param>
    public static string[] Of(HeadlessProgram run, string name, string start = "")
    {
        run.Host.Close();
        var file = Path.Combine(run.Folder, name);
        return File.Exists(file)
            ? [.. File.ReadAllLines(file).Select(static line => line[(line.IndexOf(' ') + 1)..]).Where(line => line.StartsWith(start, StringComparison.Ordinal))]
            : [];
    }
}
