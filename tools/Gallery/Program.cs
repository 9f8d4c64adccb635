/*
 * Reads the options, picks the specimens whose names match, and either writes their pictures or
 * opens the window. Options that are not understood and a name that matches nothing both end with
 * exit code 2.
 */
using System;
using System.Linq;
using Tervin.Engine;

namespace Velk.Gallery;

static class Program
{
    static int Main(string[] arguments)
    {
        if (Options.Read(arguments) is not { } options)
        {
            Console.Error.WriteLine(Options.Help);
            return 2;
        }
        var specimens = Specimen.FindAll().Where(s => s.Name.Contains(options.Only, StringComparison.OrdinalIgnoreCase)).ToList();
        if (specimens.Count == 0)
        {
            Console.Error.WriteLine($"No specimen is called \"{options.Only}\". There are: {string.Join(", ", Specimen.FindAll().Select(static s => s.Name))}.");
            return 2;
        }
        // Place and language are static and are read while specimens are being built, so they must
        // be set before either way of showing them begins.
        Journey.Here = options.Place ?? Journey.Here;
        Speech.Language = options.Language;
        if (options.Shots is { } folder)
            return Shots.Write(specimens, options, folder);
        return WindowHost.Run(Showroom.Create(specimens), new AppOptions());
    }
}
