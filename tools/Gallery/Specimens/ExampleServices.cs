using Tervin.Engine;
using Tervin.Palvo.Example;

namespace Velk.Gallery.Specimens;

/// <summary>The small game that shows how services, events, timers and views work together.</summary>
sealed class ExampleServices : Specimen
{
    public override void Build(Ui ui)
    {
        // Objects begin in the order in which they were made: the contexts of the program before that of the scene.
        ui.Add<ContextLoader>();
        ExampleGame.Scene.Build(Scenes.Active);
    }

    sealed class ContextLoader : Component
    {
        protected override void OnCreated() => ExampleGame.LoadContexts();
    }
}
