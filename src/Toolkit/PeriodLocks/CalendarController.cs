using System;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;

namespace Tervin.Trellan.PeriodLocks;

/// <summary>
/// Lives by the calendar of an event: everything is brought up to date when its next phase begins and when the language changes, and
/// everyone is told. The timer runs to the next phase; whoever shows the time that is left follows it.
/// </summary>
public abstract class CalendarController<TTimer> : IInitializable, IDismissible where TTimer : UpdatingTimer, new()
{
    DateTime _nextTransition;

    protected static DateTime Now => DateExtension.Now;

    /// <summary>When the next phase begins, as things are now.</summary>
    protected abstract DateTime NextTransition { get; }

    public virtual void Initialize()
    {
        this.FollowTimer<TTimer>(OnTick);
        this.FollowEvent<LanguageChangedEvent>(Renew);
        Renew();
    }

    public virtual void Dismiss()
    {
        this.UnfollowTimer<TTimer>(OnTick);
        this.UnfollowEvent<LanguageChangedEvent>(Renew);
        this.StopTimer<TTimer>();
    }

    /// <summary>Tells everyone to look again.</summary>
    public void RequestRefresh()
    {
        if (NextTransition == _nextTransition)
            Tell();
        else
            Renew();
    }

    /// <summary>Takes over the settings of the phase that begins, and gives what is owed from those that are over.</summary>
    protected abstract void BeginPhase();

    protected abstract void Tell();

    void Renew()
    {
        BeginPhase();
        _nextTransition = NextTransition;
        this.CountDownTo<TTimer>(_nextTransition);
        Tell();
    }

    // Also when the clock was set right and another phase runs than before.
    void OnTick()
    {
        if (NextTransition != _nextTransition)
            Renew();
    }
}
