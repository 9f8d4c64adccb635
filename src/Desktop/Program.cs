using System;
using Tervin.Engine;

namespace Velk.Desktop;

static class Program
{
    static int Main(string[] arguments)
    {
        if (arguments is ["--help"])
        {
            Console.WriteLine(Options.Help);
            return 0;
        }
        if (Options.Read(arguments) is not { } options)
            return 2;
        return WindowHost.Run(Composition.Create(options.Phone), options.Program);
    }
}
