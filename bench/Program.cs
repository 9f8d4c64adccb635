using System;
using System.Linq;
using System.Reflection;

namespace Velk.Bench;

/// <summary>Runs the command that is named first. A command is a class here with a Run method; the rest are its arguments.</summary>
static class Program
{
    static int Main(string[] arguments)
    {
        var commands = typeof(Program).Assembly.GetTypes()
            .Where(type => type.Namespace == typeof(Program).Namespace && type.GetMethod("Run", BindingFlags.Static | BindingFlags.Public) != null)
            .OrderBy(type => type.Name)
            .ToList();
        var command = commands.Find(type => type.Name.Equals(arguments.FirstOrDefault(), StringComparison.OrdinalIgnoreCase));
        if (command != null)
            return command.GetMethod("Run")!.CreateDelegate<Func<string[], int>>()(arguments[1..]);

        Console.Error.WriteLine($"Name a command: {string.Join(", ", commands.Select(type => type.Name))}");
        return 1;
    }
}
