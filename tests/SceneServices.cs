using System;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;

namespace Velk.Tests;

/// <summary>A scene's context in a running program, filled by the installers that a test names.</summary>
sealed class SceneServices
{
    readonly SceneObject _scene;

    public SceneServices(params Type[] installers)
    {
        var context = new Template<Context>("SceneContext", (context, _) =>
        {
            context.HasViewer = true;
            context.ViewerProperties = new ViewerProperties { renderSpace = RenderSpace.Overlay };
            context.Installers.AddRange(installers);
            context.ScriptableObjectInstallers.Add(new Visitor(this));
        });
        _scene = new Template<SceneContextCreator>("Contexts", (creator, _) => creator.contextPrefab = context).Instantiate().Object;
    }

    public T Get<T>() => this.Resolve<T>();

    /// <summary>Ends the context, as a change of scenes does.</summary>
    public void End() => _scene.DestroyNow();

    sealed class Visitor(SceneServices services) : ScriptableObjectInstaller
    {
        public override void Install(Context context) => context.Register<SceneServices>().FromInstance(services).NonLazy();
    }
}
