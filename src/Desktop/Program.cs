/*
 * Answers a command that stands alone, or else reads the options and runs the game, again for as
 * long as a run ends with 0 and App.StartsAnew is set. The exit code is 1 when registering the
 * link scheme fails, 2 when the options are refused, and otherwise 0 or what the last run
 * returned.
 */
using System;
using System.IO;
using Tervin.Engine;
using Tervin.Platform.Notices;
using Tervin.Quassel.Core.Internal;

namespace Velk.Desktop;

static class Program
{
    /// <summary>Seconds in which a folder that other computers share must answer.</summary>
    const float LongestFollowing = 60;

    static readonly LinkScheme Links = new("velk", "Velk");

    static int Main(string[] arguments)
    {
        // These patterns match a lone argument: "--keys --offline" goes on to Options.Read, which
        // refuses "--keys".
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
        // Null and "" both pass as not missing, because "" is the way to ask for no folder.
        var isFolderMissing = options.CloudFolder is { Length: > 0 } folder && !Directory.Exists(folder);
        var result = WindowHost.Run(
            isFolderMissing ? Composition.Refuse(options.CloudFolder!) : Composition.Create(options.Phone, options.CloudFolder), options.Program);
        while (result == 0 && App.StartsAnew)
        {
            var program = Composition.Create(options.Phone);
            // Whoever starts anew follows another computer: without its journey, a slow folder would send them back here again and again.
            program.BeforeFirstScene.Add(static () => Initializer.MaxInitialWaitTime = LongestFollowing);
            // The request is emptied so that a link given at the start is not followed again.
            result = WindowHost.Run(program, options.Program with { Request = "" });
        }
        return result;
    }
}
