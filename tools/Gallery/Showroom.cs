using System.Collections.Generic;
using Tervin.Engine;

namespace Velk.Gallery;

/// <summary>The gallery's window.</summary>
static class Showroom
{
    public static AppDefinition Create(IReadOnlyList<Specimen> specimens) => new()
    {
        Name = "Gallery",
        Scenes = [new SceneDefinition("Showroom", _ => Stage(specimens[0]))],
    };

    /// <summary>Gives a specimen the whole screen.</summary>
    public static void Stage(Specimen specimen)
    {
        var stage = new SceneObject("Stage");
        stage.Add<Canvas>().Reference = specimen.Size;
        specimen.Build(new Ui(stage));
    }
}
