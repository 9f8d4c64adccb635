/*
 * Asks the scene loader for the loader scene, without a transition, once it is initialized.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;

namespace Velk.Start;

/// <summary>Leads on to the loading screen.</summary>
public sealed class Splash : IInitializable
{
    [Resolve] readonly SceneLoader _sceneLoader = null!;

    public void Initialize() => _sceneLoader.Load(Scene.Loader, skipTransition: true);
}
