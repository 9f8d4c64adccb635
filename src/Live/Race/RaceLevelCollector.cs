using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Progress;

namespace Velk.Race;

/// <summary>Lets every level of the journey, and every bonus round, bring the player's boat nearer to the finish.</summary>
public sealed class RaceLevelCollector : IInitializable, IDismissible
{
    [Resolve] readonly RaceController _race = null!;
    [Resolve] readonly ProgressAdvanceService _advance = null!;

    public void Initialize() => _advance.Advanced += _race.RecordLevelProgress;

    public void Dismiss() => _advance.Advanced -= _race.RecordLevelProgress;
}
