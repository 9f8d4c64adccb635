using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.InteropServices.Marshalling;
using SDL;
using static SDL.SDL3;

namespace Tervin.Engine;

/// <summary>
/// Calls a window of a Wayland desktop to the front, from wherever it is. The desktop lets only those through who show that the player
/// meant it, and SDL has no way to hand on what another program was given for that.
/// </summary>
static unsafe partial class WaylandCall
{
    const string Library = "libwayland-client.so.0";
    const string Service = "xdg_activation_v1";
    const int GetRegistry = 1;
    const int Bind = 0;
    const int Leave = 0;
    const int Activate = 2;

    /// <summary>What the library must know of the service: the forms of its requests, by their numbers. It is read for as long as the program runs.</summary>
    static readonly Interface* Activation = Describe("", "n", "so");

    static readonly nint* Listener = Listen();

    /// <param name="window">The window that is called.</param>
    /// <param name="token">What the desktop gave to whoever the player clicked.</param>
    /// <returns>False where the desktop is another one, or knows no such calls.</returns>
    public static bool TryReach(SDL_Window* window, string token)
    {
        var properties = SDL_GetWindowProperties(window);
        var display = SDL_GetPointerProperty(properties, "SDL.window.wayland.display", 0);
        if (display == 0 || token == "")
            return false;

        var ask = stackalloc nint[4];
        var registry = Create(display, GetRegistry, ask, (Interface*)NativeLibrary.GetExport(NativeLibrary.Load(Library), "wl_registry_interface"), 1);
        uint number = 0;
        AddListener(registry, Listener, &number);
        Roundtrip(display);
        if (number != 0)
        {
            (ask[0], ask[1], ask[2]) = ((nint)number, (nint)Activation->Name, 1);
            var service = Create(registry, Bind, ask, Activation, 1);
            var text = Utf8StringMarshaller.ConvertToUnmanaged(token);
            (ask[0], ask[1]) = ((nint)text, SDL_GetPointerProperty(properties, "SDL.window.wayland.surface", 0));
            Send(service, Activate, ask);
            Utf8StringMarshaller.Free(text);
            Send(service, Leave, ask);
            Destroy(service);
        }
        Destroy(registry);
        return number != 0;
    }

    static Interface* Describe(params string[] requests)
    {
        var forms = (Form*)NativeMemory.AllocZeroed((nuint)requests.Length, (nuint)sizeof(Form));
        // Nothing here is an object whose kind would have to be told.
        var kinds = (nint*)NativeMemory.AllocZeroed(2, (nuint)sizeof(nint));
        for (var i = 0; i < requests.Length; i++)
            forms[i] = new Form { Name = Text(Service), Signature = Text(requests[i]), Kinds = kinds };
        var description = (Interface*)NativeMemory.AllocZeroed((nuint)sizeof(Interface));
        *description = new Interface { Name = Text(Service), Version = 1, RequestCount = requests.Length, Requests = forms };
        return description;

        static byte* Text(string text) => Utf8StringMarshaller.ConvertToUnmanaged(text);
    }

    static nint* Listen()
    {
        var listener = (nint*)NativeMemory.Alloc(2, (nuint)sizeof(nint));
        listener[0] = (nint)(delegate* unmanaged[Cdecl]<uint*, nint, uint, byte*, uint, void>)&OnOffered;
        listener[1] = (nint)(delegate* unmanaged[Cdecl]<uint*, nint, uint, void>)&OnWithdrawn;
        return listener;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void OnOffered(uint* found, nint registry, uint number, byte* name, uint version)
    {
        if (Utf8StringMarshaller.ConvertToManaged(name) == Service)
            *found = number;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void OnWithdrawn(uint* found, nint registry, uint number)
    {
    }

    [LibraryImport(Library, EntryPoint = "wl_proxy_marshal_array_constructor_versioned")]
    private static partial nint Create(nint proxy, uint request, nint* values, Interface* kind, uint version);

    [LibraryImport(Library, EntryPoint = "wl_proxy_marshal_array")]
    private static partial void Send(nint proxy, uint request, nint* values);

    [LibraryImport(Library, EntryPoint = "wl_proxy_add_listener")]
    private static partial int AddListener(nint proxy, nint* listener, uint* found);

    [LibraryImport(Library, EntryPoint = "wl_proxy_destroy")]
    private static partial void Destroy(nint proxy);

    [LibraryImport(Library, EntryPoint = "wl_display_roundtrip")]
    private static partial int Roundtrip(nint display);

    [StructLayout(LayoutKind.Sequential)]
    struct Form
    {
        public byte* Name;
        public byte* Signature;
        public nint* Kinds;
    }

    [StructLayout(LayoutKind.Sequential)]
    struct Interface
    {
        public byte* Name;
        public int Version;
        public int RequestCount;
        public Form* Requests;
        public int EventCount;
        public Form* Events;
    }
}
