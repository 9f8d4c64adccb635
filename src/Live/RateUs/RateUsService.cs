using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Native;
using Tervin.Trellan.General;
using Tervin.Trellan.Progress;

namespace Velk.RateUs;

/// <summary>Remembers when the player was asked last, and what the answer was.</summary>
public sealed class RateUsService
{
    const string Domain = "RateUs";
    const string LastShownKey = "LastShownUtcTicks";
    const string LastVotedKey = "LastVotedStars";

    [Resolve] readonly RateUsConfig _config = null!;
    [Resolve] readonly ProgressTracker _progress = null!;
    [Resolve] readonly PersistentDataManager _data = null!;

    public bool ShouldAutoOpen => RateUsStateMachine.ShouldShow(
        JustCompletedLevel, _data.Get(LastShownKey, Domain, 0L), _data.Get(LastVotedKey, Domain, 0), _config, Clock.UtcNow);

    internal int JustCompletedLevel => _progress.CurrentLevel - 1;

    /// <summary>Keeps the answer. Whoever gives five stars may tell the store as well.</summary>
    public void Submit(int stars)
    {
        PersistResult(stars);
        if (stars == RateUsStateMachine.MostStars)
            InAppRating.Request(null);
    }

    public void PersistResult(int stars)
    {
        _data.Set(LastShownKey, Domain, Clock.UtcNow.Ticks);
        _data.Set(LastVotedKey, Domain, stars);
    }

    /// <summary>The player would rather not say.</summary>
    public void Dismiss() => PersistResult(0);
}
