/*
 * Shows testers how many registered tutorials are completed, and lets them delete or set the
 * stored marks. It works on the registry and the stored data; the service is asked only whether a
 * tutorial is running.
 */
using System.Linq;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;

namespace Tervin.Trellan.Tutorials;

/// <summary>Lets testers see the tutorials again, or spare themselves all of them.</summary>
public sealed class TutorialAdmin
{
    const string ROOT = "Tutorial/";

    [Resolve] readonly TutorialService _service = null!;
    [Resolve] readonly TutorialRegistry _registry = null!;
    [Resolve] readonly TutorialPersistence _persistence = null!;
    [Resolve] readonly PersistentDataManager _persistentData = null!;

    [AdminValue(ROOT + "Any Active")]
    public bool AnyActive => _service.IsAnyActive;

    [AdminValue(ROOT + "Registered Count")]
    public int RegisteredCount => _registry.All.Count;

    [AdminValue(ROOT + "Completed Count")]
    public int CompletedCount => _registry.All.Count(tutorial => _persistence.IsCompleted(tutorial.Key));

    [AdminValue(ROOT + "Keys")]
    public string Keys => string.Join(' ', _registry.All.Select(tutorial => $"{tutorial.Key}={(_persistence.IsCompleted(tutorial.Key) ? 1 : 0)}"));

    /// <summary>
    /// The started marks lie in the same domain and go too.
    /// </summary>
    [AdminMethod(ROOT + "Reset All")]
    public void ResetAll() => _persistentData.DeleteDomain(TutorialPersistence.DOMAIN);

    [AdminMethod(ROOT + "Mark All Completed")]
    public void MarkAllCompleted()
    {
        // Straight into the persistence, so no completion is reported and a running tutorial stays
        // open. Tutorials that are not registered at this moment are left out.
        foreach (var tutorial in _registry.All)
            _persistence.MarkCompleted(tutorial.Key);
    }
}
