using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Progress;

namespace Tervin.Trellan.Backgrounds;

/// <summary>Puts the player's place behind the scene.</summary>
/// <param name="rise">How far its distance rises, from 0 to 1, to be seen above a board.</param>
public sealed class GameBackgroundConfigurer(float rise) : IInitializable, IDismissible
{
    [Resolve] readonly BackgroundViewController _background = null!;
    [Resolve] readonly BackgroundProvider _bgProvider = null!;
    [Resolve] readonly LastPlace _lastPlace = null!;
    [Resolve] readonly ProgressAdvanceService _advance = null!;

    public void Initialize()
    {
        Remember();
        _background.SetBackground(_lastPlace.Scenery);
        _background.RiseTo(rise);
        // A new place is announced before its first scene begins, and the player may leave there.
        _advance.Advanced += Remember;
    }

    public void Dismiss() => _advance.Advanced -= Remember;

    void Remember()
    {
        if (_bgProvider.GetCurrent() is { } scenery)
            _lastPlace.Scenery = scenery;
    }
}
