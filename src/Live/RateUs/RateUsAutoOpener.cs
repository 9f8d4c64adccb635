using System.Collections;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Core;
using Tervin.Trellan.General;
using Velk.LevelEnd;

namespace Velk.RateUs;

/// <summary>Asks once the level's end has told all it has to tell: a popup sends the poster of the next place away.</summary>
public sealed class RateUsAutoOpener : IInitializable, IDismissible
{
    const int QueuePriority = 3;

    /// <summary>A look at the poster before the question comes.</summary>
    const float Pause = 1.2f;

    [Resolve] readonly RateUsService _service = null!;
    [Resolve] readonly RateUsViewController _question = null!;
    [Resolve] readonly NextVoyageViewController _poster = null!;
    [Resolve] readonly SceneLoader _scenes = null!;

    Routine? _waiting;

    public void Initialize()
    {
        if (_service.ShouldAutoOpen)
            _waiting = CoroutineManager.Invoke(Ask());
    }

    public void Dismiss() => CoroutineManager.Stop(_waiting);

    IEnumerator Ask()
    {
        yield return Wait.Until(() => _poster.HasShownProgress || !_poster.isOpen);
        yield return Wait.RealSeconds(Pause);
        // Whoever is leaving could not answer any more.
        if (!_scenes.TransitionPending)
            _question.Open(forceOpen: false, QueuePriority);
    }
}
