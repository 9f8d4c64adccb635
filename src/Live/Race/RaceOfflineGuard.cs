using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools;

namespace Velk.Race;

/// <summary>A race on the screen, which stands still while nobody knows the time.</summary>
public interface IRaceOfflineView
{
    /// <summary>The race is up to date again, or at least the network has come or gone.</summary>
    void OnRecovered();

    /// <summary>The next race, which was refused before, can begin.</summary>
    void OnRestartCleared();
}

/// <summary>Boats sail by the network's time: without it no race begins, and none goes on before the player's eyes.</summary>
public sealed class RaceOfflineGuard : IInitializable, IDismissible
{
    const int RequestTimeout = 4;

    [Resolve] readonly RaceController _race = null!;

    IRaceOfflineView? _view;
    bool _isRestartRefused;

    public bool CanStartRace => DateTimeAPI.IsServerBased && ConnectionListener.Reachable;

    /// <summary>Whether the network is there, and the time only on its way: in the first seconds of the program.</summary>
    public bool IsTimeComing => !DateTimeAPI.IsServerBased && ConnectionListener.Reachable;

    public bool ShouldFreezeView => _race.HasActiveRace && !DateTimeAPI.IsServerBased;

    public void Initialize()
    {
        DateTimeAPI.Trusted += Recover;
        ConnectionListener.AddPersistentListener(Recover);
        Recover();
    }

    public void Dismiss()
    {
        DateTimeAPI.Trusted -= Recover;
        ConnectionListener.RemovePersistentListener(Recover);
        _view = null;
    }

    public void RegisterOpenView(IRaceOfflineView view) => _view = view;

    /// <summary>The race has left the screen, and with it the wish for another one.</summary>
    public void UnregisterOpenView() => (_view, _isRestartRefused) = (null, false);

    /// <summary>Asks for the time, unless somebody does already. The request waits for the network.</summary>
    public void AskForTime() => DateTimeAPI.RequestDateTimeInfoAsync(callback: null, RequestTimeout);

    /// <summary>Whether another race can begin. If not, it does when the network is back, as long as the player waits for it.</summary>
    public bool TryRestart()
    {
        _isRestartRefused = !CanStartRace;
        if (_isRestartRefused)
            AskForTime();
        return !_isRestartRefused;
    }

    void Recover(bool isReachable) => Recover();

    void Recover()
    {
        if (!_race.HasActiveRace)
            return;
        _race.ReconcileWithTrustedTime();
        _race.RequestRefresh();
        _view?.OnRecovered();
        if (!_isRestartRefused || !CanStartRace)
            return;
        _isRestartRefused = false;
        _view?.OnRestartCleared();
    }
}
