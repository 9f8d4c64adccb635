using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Core;
using Tervin.Quassel.Core.Internal;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Bars;
using Tervin.Trellan.General;

namespace Velk.Start;

/// <summary>
/// Decides how long the loading screen stays: until the SDK and the first remote values are ready, but never so short that
/// nobody can read the game's name, and never longer than a player waits.
/// </summary>
public sealed class LoadProcessor : IInitializable, IRefreshable
{
    const float MIN_WAIT_TIME = 2;

    /// <summary>The first time there are no values from before to play with.</summary>
    const float FIRST_OPEN_MAX_WAIT_TIME = 10;

    const float HoldShare = 0.5f;
    const float FetchShare = 0.4f;
    const float EndShare = 0.1f;

    [Resolve] readonly LoaderUILayoutController _layout = null!;
    [Resolve] readonly ProgressBarViewController _progressBar = null!;
    [Resolve] readonly IDebugLogger _logger = null!;
    [Resolve] readonly PostLoadSceneSelector _selector = null!;
    bool _quasselProcessesCompleted;
    bool _rcFetchCompleted;
    double _previousTime;
    float _timePassed;
    bool _isWaitShown;
    bool _completed;

    public void Initialize()
    {
        _previousTime = Clock.RealTime;
        if (SessionTracker.IsFirstOpen)
            Initializer.MaxInitialWaitTime = FIRST_OPEN_MAX_WAIT_TIME;

        _quasselProcessesCompleted = !Initializer.LoaderHoldRequired();
        if (!_quasselProcessesCompleted)
            Initializer.AddLoaderHoldCompletedListener(OnHoldReleased);

        _rcFetchCompleted = RemoteConfigManager.FetchStatus.HasValue;
        if (!_rcFetchCompleted)
            RemoteConfigManager.AddFetchListener(OnFetched);
        // Nobody is kept from their very first word by a question.
        if (!SessionTracker.IsFirstOpen && ResourceData.GetStore() != Store.Ostrel)
            NotificationManager.RequestPermission(callback: null, openSettingsIfDeclined: false);
    }

    public void Refresh()
    {
        if (_completed)
            return;
        // Real time: the first frames of a start are long, and the player has waited through them too.
        if (!App.IsHeld)
            _timePassed += (float)(Clock.RealTime - _previousTime);
        _previousTime = Clock.RealTime;
        if (_quasselProcessesCompleted && IsWaitOver())
            Complete();
        else if (_timePassed > MIN_WAIT_TIME && !_isWaitShown)
            ShowWait();
    }

    bool IsWaitOver() =>
        _timePassed > Initializer.MaxInitialWaitTime
        || (_timePassed >= MIN_WAIT_TIME && (!ConnectionListener.Reachable || _rcFetchCompleted));

    void Complete()
    {
        _completed = true;
        _progressBar.AddProgress(EndShare);
        RemoteConfigManager.RemoveFetchListener(OnFetched);
        if (!_rcFetchCompleted)
            _logger.LogWarning("RC fetch process failed to complete in a timely manner");
        _selector.SelectPostLoadScene();
    }

    void ShowWait()
    {
        _isWaitShown = true;
        _layout.ShowWait();
    }

    void OnHoldReleased()
    {
        _progressBar.AddProgress(HoldShare);
        _quasselProcessesCompleted = true;
    }

    void OnFetched()
    {
        _progressBar.AddProgress(FetchShare);
        _rcFetchCompleted = true;
    }
}
