using System;
using System.IO;
using Tervin.Engine;
using Tervin.Platform.Notices;

namespace Velk.Desktop;

static class Program
{
    static readonly LinkScheme Links = new("velk", "Velk");

    static int Main(string[] arguments)
    {
        switch (arguments)
        {
            case ["--help"]:
                Console.WriteLine(Options.Help);
                return 0;
            case ["--keys"]:
                Console.WriteLine(GameKeys.Describe());
                return 0;
            case ["--register"]:
                return Links.Register() ? 0 : 1;
            case ["--unregister"]:
                Links.Unregister();
                return 0;
            case [ReminderTimer.Option]:
                ReminderTimer.Remind("Velk");
                return 0;
        }
        if (Options.Read(arguments) is not { } options)
            return 2;
        if (options.CloudFolder is { Length: > 0 } folder && !Directory.Exists(folder))
        {
            Console.Error.WriteLine($"There is no folder {folder}.");
            return 2;
        }
        var result = WindowHost.Run(Composition.Create(options.Phone, options.CloudFolder), options.Program);
        while (result == 0 && App.StartsAnew)
            result = WindowHost.Run(Composition.Create(options.Phone), options.Program with { Request = "" });
        return result;
    }
}
