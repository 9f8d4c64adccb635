using System;
using System.Collections.Generic;
using System.IO;
using SDL;
using static SDL.SDL3;

namespace Tervin.Engine;

/// <summary>The program's icon, which the content holds in several sizes.</summary>
public static unsafe class ProgramIcon
{
    /// <summary>In pixels. Where a desktop takes only one, it gets the first: large enough for a taskbar, and still clear when a title bar reduces it.</summary>
    public static readonly IReadOnlyList<int> Sizes = [64, 16, 24, 32, 48, 128, 256];

    /// <summary>Where one of its sizes stands in the content.</summary>
    public static string PathOf(int size) => $"icon/{size}.png";

    /// <summary>Shows it wherever the desktop shows the window's.</summary>
    internal static void GiveTo(SDL_Window* window)
    {
        // There a window has that of the program's file, sharp in both sizes.
        if (OperatingSystem.IsWindows())
            return;
        SDL_Surface* icon = null;
        foreach (var size in Sizes)
        {
            var picture = SDL_LoadPNG(Path.Combine(Resources.Folder, PathOf(size)));
            if (picture == null)
                continue;
            if (icon == null)
            {
                icon = picture;
                continue;
            }
            SDL_AddSurfaceAlternateImage(icon, picture);
            SDL_DestroySurface(picture);
        }
        if (icon == null)
            return;
        SDL_SetWindowIcon(window, icon);
        SDL_DestroySurface(icon);
    }
}
