/*
 * Answers the engine's questions about the computer, mostly through SDL and the window it was
 * given, with the registry, /sys and the runtime for the rest. Only the model is kept after the
 * first reading. Texts for a message box live in unmanaged memory while it is open, and the folder
 * dialog answers later through a static callback that finds its task by a GCHandle. Raising the
 * window and showing notices try the helpers for the desktop at hand before they fall back to SDL
 * or the log.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using System.IO;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Security;
using System.Text.RegularExpressions;
using System.Threading.Tasks;
using Microsoft.Win32;
using SDL;
using static SDL.SDL3;

namespace Tervin.Engine;

/// <summary>The computer that the window stands on.</summary>
sealed unsafe class DesktopServices(SDL_Window* window) : IComputerServices
{
    /// <summary>
    /// Null until the model is first asked for. A failed reading leaves an empty text, which is
    /// kept too, so it is not tried again.
    /// </summary>
    string? _model;

    public string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    public float? Battery
    {
        get
        {
            int percent;
            SDL_GetPowerInfo(null, &percent);
            // SDL gives -1 when it cannot tell the charge or there is no battery, and that becomes
            // null; 57 becomes 0.57.
            return percent < 0 ? null : percent / 100f;
        }
    }

    public BatteryStatus BatteryStatus => SDL_GetPowerInfo(null, null) switch
    {
        SDL_PowerState.SDL_POWERSTATE_CHARGING => BatteryStatus.Charging,
        SDL_PowerState.SDL_POWERSTATE_ON_BATTERY => BatteryStatus.Discharging,
        SDL_PowerState.SDL_POWERSTATE_CHARGED => BatteryStatus.Full,
        _ => BatteryStatus.Unknown,
    };

    public IReadOnlyList<Vector2Int> Displays
    {
        get
        {
            var sizes = new List<Vector2Int>();
            using var displays = SDL_GetDisplays();
            // Without a list from SDL the count is null, the comparison is false and the result
            // stays empty.
            for (var i = 0; i < displays?.Count; i++)
            {
                var mode = SDL_GetCurrentDisplayMode(displays[i]);
                // A mode is measured in window units, and its density turns them into pixels: 1920
                // at 1.5 gives 2880. A display whose mode cannot be read is left out.
                if (mode != null)
                    sizes.Add(new Vector2Int((int)(mode->w * mode->pixel_density), (int)(mode->h * mode->pixel_density)));
            }
            return sizes;
        }
    }

    public IReadOnlyList<string> Languages
    {
        get
        {
            var languages = new List<string>();
            using var locales = SDL_GetPreferredLocales();
            for (var i = 0; i < locales?.Count; i++)
            {
                var language = Marshal.PtrToStringUTF8((IntPtr)locales[i].language) ?? "";
                var country = Marshal.PtrToStringUTF8((IntPtr)locales[i].country);
                languages.Add(string.IsNullOrEmpty(country) ? language : $"{language}-{country}");
            }
            return languages;
        }
    }

    public string Region => RegionInfo.CurrentRegion.TwoLetterISORegionName;

    public bool IsDark => SDL_GetSystemTheme() == SDL_SystemTheme.SDL_SYSTEM_THEME_DARK;

    /// <summary>
    /// SDL counts in MiB. The cast must come before the shift, as 8192 &lt;&lt; 20 is 8,589,934,592
    /// and does not fit an int.
    /// </summary>
    public long Memory => (long)SDL_GetSystemRAM() << 20;

    public string Model => _model ??= ReadModel();

    public GraphicsProcessor GraphicsProcessor => GlSurface.Processor;

    /// <summary>
    /// Unverified, the path comes back even when the folder does not exist yet; otherwise it would
    /// be empty.
    /// </summary>
    public string PicturesFolder => Environment.GetFolderPath(Environment.SpecialFolder.MyPictures, Environment.SpecialFolderOption.DoNotVerify);

    public bool OpenUrl(string url) => SDL_OpenURL(url);

    public int Ask(string title, string message, string[] buttons)
    {
        // Collects each unmanaged copy, because SDL reads these pointers while the box is open and
        // nothing else would free them.
        var texts = new List<IntPtr>();
        IntPtr Keep(string text)
        {
            texts.Add(Marshal.StringToCoTaskMemUTF8(text));
            return texts[^1];
        }

        // Linux shows a message as it stands, even far beyond the screen's edge: here no line is longer than 60 characters.
        if (OperatingSystem.IsLinux())
            message = Regex.Replace(message, "(?=.{61})(.{1,60}) ", "$1\n");
        var choices = stackalloc SDL_MessageBoxButtonData[buttons.Length];
        for (var i = 0; i < buttons.Length; i++)
        {
            // The ID is the index, so what SDL reports as chosen can be returned as it is. The
            // first button also answers to the Return key.
            choices[i] = new SDL_MessageBoxButtonData
            {
                buttonID = i,
                text = (byte*)Keep(buttons[i]),
                flags = i == 0 ? SDL_MessageBoxButtonFlags.SDL_MESSAGEBOX_BUTTON_RETURNKEY_DEFAULT : 0,
            };
        }
        var question = new SDL_MessageBoxData
        {
            window = window,
            title = (byte*)Keep(title),
            message = (byte*)Keep(message),
            numbuttons = buttons.Length,
            buttons = choices,
        };
        int chosen;
        // Blocks until the box is closed, so the texts may be freed right after it.
        var isShown = SDL_ShowMessageBox(&question, &chosen);
        texts.ForEach(Marshal.FreeCoTaskMem);
        return isShown ? chosen : -1;
    }

    public Task<string?> ChooseFolderAsync(string start)
    {
        // The answer may be set on a thread of the system; this keeps the awaiting code from
        // running inside the native callback.
        var answer = new TaskCompletionSource<string?>(TaskCreationOptions.RunContinuationsAsynchronously);
        // The handle keeps the task source alive and gives native code a value to carry; the
        // callback frees it.
        SDL_ShowOpenFolderDialog(&OnFolderChosen, (IntPtr)GCHandle.Alloc(answer), window, start == "" ? null : start, false);
        return answer.Task;
    }

    // From any thread: a list with the folder, an empty one when the player went without, or none when there is no such dialog.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void OnFolderChosen(IntPtr question, byte** folders, int filter)
    {
        var handle = GCHandle.FromIntPtr(question);
        var answer = (TaskCompletionSource<string?>)handle.Target!;
        handle.Free();
        // An empty list starts with a null pointer, which reads as null and so becomes an empty
        // text.
        answer.SetResult(folders == null ? null : Marshal.PtrToStringUTF8((IntPtr)folders[0]) ?? "");
    }

    public Task<byte[]> AskServerAsync(string host, int port, byte[] question, int milliseconds) =>
        PacketExchange.AskAsync(host, port, question, milliseconds);

    public void MinimizeWindow() => SDL_MinimizeWindow(window);

    public void RaiseWindow(string token)
    {
        if (WaylandCall.TryReach(window, token))
            return;
        // Only one that is minimised: a window that fills the screen would shrink.
        var isMinimized = (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0;
        // The order matters: the Windows call is tried only for a minimised window that X11 did
        // not reach, and SDL restores it only if that fails too.
        if (!X11Call.TryReach(window) && isMinimized && !WindowsCall.TryRestore(window))
            SDL_RestoreWindow(window);
        SDL_RaiseWindow(window);
    }

    /// <summary>
    /// Only the Linux branch passes the click on; elsewhere the action is not called.
    /// </summary>
    public void Notify(string title, string text, Action? clicked)
    {
        if (OperatingSystem.IsLinux())
            LinuxNotice.Show(title, text, clicked);
        else if (OperatingSystem.IsWindows() && window != null)
            TrayNotice.Show(window, title, text);
        else
            ConsoleLog.Write($"{title}: {text}");
    }

    public void TakeBackNotices()
    {
        if (OperatingSystem.IsLinux())
            LinuxNotice.TakeBack();
    }

    /// <summary>
    /// Empty on other systems, when the registry has no such value, and when reading is refused or
    /// fails.
    /// </summary>
    static string ReadModel()
    {
        try
        {
            if (OperatingSystem.IsWindows())
                return Registry.GetValue(@"HKEY_LOCAL_MACHINE\HARDWARE\DESCRIPTION\System\BIOS", "SystemProductName", null) as string ?? "";
            return OperatingSystem.IsLinux() ? File.ReadAllText("/sys/class/dmi/id/product_name").Trim() : "";
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or SecurityException)
        {
            return "";
        }
    }
}
