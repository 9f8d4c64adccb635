using Tervin.Engine;

namespace Velk.Desktop;

/// <summary>Puts the program together: its scenes and what starts with it.</summary>
static class Composition
{
    public static AppDefinition Create() => new()
    {
        Name = "Velk",
        Scenes = [new SceneDefinition("Loader", static _ => { })],
    };
}
