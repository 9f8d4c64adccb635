/*
 * Fills a context while it is being registered. RegisterItems runs the four kinds of installers in
 * a fixed order, adds the viewer if wanted and lets the locator process the result.
 * RegisterContexts follows and builds the declared sub-contexts, whose exposed services this
 * locator adopts.
 */
using System;
using Tervin.Engine;
using Tervin.Palvo.View;

namespace Tervin.Palvo.ServiceLocator;

public partial class Context
{
    void RegisterItems()
    {
        foreach (var type in Installers)
            ((Installer)Activator.CreateInstance(type)!).Install(this);
        foreach (var installer in MonoInstallers)
            installer.Install(this);
        foreach (var prefab in PrefabInstallers)
            ((MonoInstaller)prefab.InstantiateRoot(Object)).Install(this);
        foreach (var installer in ScriptableObjectInstallers)
            installer.Install(this);
        if (HasViewer)
            RegisterViewer();
        _serviceLocator!.ProcessInstalls();
    }

    void RegisterViewer()
    {
        var viewer = new SceneObject("Viewer", Object).Add<Viewer>();
        Register<ViewerProperties>().FromInstance(ViewerProperties).NonLazy();
        Register<Viewer>().FromInstance(viewer).NonLazy();
        RegisterStream<ViewStream>();
    }

    void RegisterContexts()
    {
        // By index: an installer of a sub-context may declare another one here.
        for (var i = 0; i < _contextInitializers.Count; i++)
        {
            var child = _contextInitializers[i].CreateInstance();
            _childContexts.Add(child);
            // Must come before the adoption below, because Register creates the child's locator
            // and runs the installers that fill it.
            child.Register(this);
            _serviceLocator!.AdoptServices(child._serviceLocator!, _contextInitializers[i].ExposedServiceTypes);
        }
    }
}
