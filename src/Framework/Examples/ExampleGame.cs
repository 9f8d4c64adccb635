using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;

namespace Tervin.Palvo.Example;

/// <summary>
/// A small game made with nothing but this framework: find words until the time is up. Begin here, with the three
/// contexts; their installers name the services, and each service shows one or two ideas.
/// </summary>
public static class ExampleGame
{
    /// <summary>Lives as long as the program, from before the first picture of a scene.</summary>
    static readonly Template<Context> Bootstrap = new("BootstrapContext", static (context, _) =>
        context.Installers.Add(typeof(ExampleBootstrapInstaller)));

    /// <summary>Lives as long as the program, from the end of the loading screen: whatever belongs to the player.</summary>
    static readonly Template<Context> Project = new("ProjectContext", static (context, _) =>
        context.Installers.Add(typeof(ExampleProjectInstaller)));

    /// <summary>Lives as long as the scene.</summary>
    static readonly Template<Context> Round = new("RoundContext", static (context, _) =>
    {
        context.HasViewer = true;
        context.ViewerProperties = new ViewerProperties { renderSpace = RenderSpace.Overlay };
        context.ScriptableObjectInstallers.Add(new ExampleRoundInstaller { Seconds = 20 });
    });

    public static SceneDefinition Scene { get; } = new("Example", static scene =>
        scene.Add("Contexts").Add<SceneContextCreator>().contextPrefab = Round);

    /// <summary>The step of the start that makes the first two contexts: add it to those before the first scene.</summary>
    public static void LoadContexts()
    {
        Resources.Register(Bootstrap.Name, Bootstrap);
        Resources.Register(Project.Name, Project);
        RootContextCreator.LoadContexts();
    }
}
