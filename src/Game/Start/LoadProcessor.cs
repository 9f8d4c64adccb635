using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Core.Internal;
using Tervin.Trellan.General;
using Velk.Title;

namespace Velk.Start;

/// <summary>Waits until the game is ready, and then for the logo to have been seen.</summary>
public sealed class LoadProcessor : IInitializable, IRefreshable
{
    const float MIN_WAIT_TIME = 2;

    [Resolve] readonly SceneLoader _sceneLoader = null!;
    float _timePassed;
    bool _completed;

    public void Initialize() => TitleScreen.Template.Instantiate();

    public void Refresh()
    {
        if (_completed)
            return;
        _timePassed += Clock.Delta;
        if (Initializer.LoaderHoldRequired() || _timePassed < MIN_WAIT_TIME)
            return;
        _completed = true;
        _sceneLoader.Load(Tervin.Trellan.General.Scene.Menu, skipTransition: true);
    }
}
