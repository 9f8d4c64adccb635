/*
 * Compares how long the program and a bare SDL and Skia window take from process start to their
 * first picture. Run without a known first argument is the parent: Measure starts this executable
 * again as "bare" or "ours", reads one line from it and kills it. The child measures itself in
 * TellTime and prints the milliseconds, so the first line of its output must be that number and
 * nothing else.
 */
using System;
using System.Collections.Generic;
using System.Diagnostics;
using System.Globalization;
using System.IO;
using SDL;
using SkiaSharp;
using Tervin.Engine;
using static SDL.SDL3;

namespace Velk.Bench;

/// <summary>Measures how soon after the process's start the window shows a picture, beside a bare window of the same libraries.</summary>
static unsafe class Window
{
    const int Times = 15;
    const double Limit = 1.3;

    public static bool HasScreen()
    {
        var hasScreen = SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO);
        SDL_Quit();
        return hasScreen;
    }

    public static int Run(string[] arguments)
    {
        switch (arguments)
        {
            case ["bare"]:
                ShowBare();
                return 0;
            case ["ours", var folder]:
                // Silences the log, as a log line ahead of the time would make the parent's
                // parsing throw.
                ConsoleLog.Output = TextWriter.Null;
                return WindowHost.Run(new AppDefinition(), new AppOptions { DataFolder = folder }, TellTime);
        }

        var data = Directory.CreateTempSubdirectory("velk");
        List<double> bare = [], ours = [];
        // The two kinds take turns, so a computer that grows slower or faster meanwhile affects
        // both alike.
        for (var i = 0; i < Times; i++)
        {
            bare.Add(Measure("bare"));
            ours.Add(Measure("ours", data.FullName));
        }
        data.Delete(recursive: true);
        bare.Sort();
        ours.Sort();
        // With 15 sorted times, index 7 is the exact middle. 260 ms against 200 ms gives 1.3,
        // which still passes.
        var ratio = ours[Times / 2] / bare[Times / 2];
        Console.WriteLine($"process start to first picture: {ours[Times / 2]:F0} ms, a bare window {bare[Times / 2]:F0} ms, ratio {ratio:F2} (goal {Limit})");
        return ratio <= Limit ? 0 : 1;
    }

    static double Measure(params string[] arguments)
    {
        using var process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, ["window", .. arguments]) { RedirectStandardOutput = true })!;
        var time = double.Parse(process.StandardOutput.ReadLine()!, CultureInfo.InvariantCulture);
        // Our window would stay open otherwise. Waiting for the end keeps the next start from
        // competing with a dying process, and the data folder from being deleted while in use.
        process.Kill();
        process.WaitForExit();
        return time;
    }

    static void TellTime()
    {
        // Counted from the system's start time of the process, so the loading of the runtime is
        // included. Both times are local.
        var time = DateTime.Now - Process.GetCurrentProcess().StartTime;
        Console.WriteLine(time.TotalMilliseconds.ToString(CultureInfo.InvariantCulture));
    }

    static void ShowBare()
    {
        SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO);
        // Must be set before the window is created, and the 8 bits must match the render target
        // below.
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        var window = SDL_CreateWindow("Bare", 483, 860, SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE);
        SDL_GL_CreateContext(window);
        // Needs the context made above to be current. Names that begin with "egl" are answered as
        // missing.
        using var gl = GRGlInterface.Create(static name => name.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL_GL_GetProcAddress(name));
        using var context = GRContext.CreateGl(gl);
        using var target = new GRBackendRenderTarget(483, 860, 0, 8, new GRGlFramebufferInfo(0, 0x8058));
        using var surface = SKSurface.Create(context, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
        surface.Canvas.Clear(SKColors.Orange);
        // Sends the recorded drawing to OpenGL; without it the swap could show a buffer that lacks
        // the colour.
        context.Flush();
        SDL_GL_SwapWindow(window);
        TellTime();
    }
}
