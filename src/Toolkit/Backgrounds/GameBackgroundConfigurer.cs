using Tervin.Palvo.ServiceLocator;

namespace Tervin.Trellan.Backgrounds;

/// <summary>Puts the player's place behind the scene.</summary>
/// <param name="rise">How far its distance rises, from 0 to 1, to be seen above a board.</param>
public sealed class GameBackgroundConfigurer(float rise) : IInitializable
{
    [Resolve] readonly BackgroundViewController _background = null!;
    [Resolve] readonly BackgroundProvider _bgProvider = null!;
    [Resolve] readonly LastPlace _lastPlace = null!;

    public void Initialize()
    {
        if (_bgProvider.GetCurrent() is { } scenery)
            _lastPlace.Scenery = scenery;
        _background.SetBackground(_lastPlace.Scenery);
        _background.RiseTo(rise);
    }
}
