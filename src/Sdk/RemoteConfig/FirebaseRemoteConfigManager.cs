/*
 * Runs a fetch as a coroutine and turns its outcome into FetchStatus, which the base class reads
 * to choose between the service's values and the stored ones. Init starts the first fetch,
 * WaitForFetch tells the listeners once the status is set, and PeriodicFetch may repeat the fetch
 * when the player leaves. Succeed also stores the values for later starts.
 */
using System.Collections;
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.GameData.Internal;

namespace Tervin.Quassel.Data;

/// <summary>Fetches the values from the online service: at the start, and when the player leaves after a while.</summary>
sealed class FirebaseRemoteConfigManager : BaseRemoteConfigManager
{
    readonly RemoteValues _service = new();
    Routine? _coroutine;

    public override void Init()
    {
        Fetch();
        CoroutineManager.Invoke(WaitForFetch());
        // If the first fetch takes longer than 60 seconds, listeners are told while FetchStatus is
        // still null, which counts as no success. FetchAndActivate stops this timer when the fetch
        // ends sooner.
        _coroutine = CoroutineManager.InvokeAfterSecondsRealtime(InvokeCallbacks, TIMEOUT_DURATION_SEC);
        BaseMonoManager.AddPauseListener(PeriodicFetch);
    }

    public override void Fetch() => CoroutineManager.Invoke(FetchAndActivate());

    public override string GetValueInternal(string key) => _service.GetValue(key);

    public override string SerializeLastFetchedValues() => KeyValueText.Write(_service.Active);

    public override void PeriodicFetch(bool status)
    {
        if (!status)
            return;
        var interval = RemoteConfigManager.GetIntValue(FETCH_PERIOD_KEY, 0);
        // Hours are cut to whole ones: with an interval of 2, 2 h 59 min gives 2 and is too soon,
        // while 3 h fetches. Duration drops the sign, so a clock set back counts too.
        if ((int)(Clock.UtcNow - _service.LastFetch).Duration().TotalHours <= interval)
            return;
        Fetch();
        CoroutineManager.Invoke(WaitForFetch());
        CoroutineManager.InvokeAfterSecondsRealtime(InvokePeriodicFetchCallbacks, TIMEOUT_DURATION_SEC);
    }

    IEnumerator FetchAndActivate()
    {
        yield return _service.Fetch();
        CoroutineManager.Stop(_coroutine);
        if (_service.LastOutcome == FetchOutcome.Failure)
            Fail();
        else
            Succeed();
    }

    void Fail()
    {
        FetchStatus = false;
        Log.Info(Tag.DATA, "Remote config fetch failed");
        Analytics.SetCustomKey("last_rc_fetch", _service.FailureReason);
        Analytics.SetCustomKey("last_rc_fetch_version", RemoteConfigManager.LastSuccessfulFetchVersion);
    }

    void Succeed()
    {
        Log.InfoSilent(Tag.DATA, "Remote config fetch completed");
        Preferences.Set(RemoteConfigManager.LAST_SUCCESSFUL_FETCH_VERSION, App.Version);
        Analytics.SetCustomKey("last_rc_fetch", "success");
        Analytics.SetCustomKey("last_rc_fetch_version", App.Version);
        // A fetch that brings nothing but empty values counts as unsuccessful, so look-ups fall
        // back to the stored values and those are not overwritten.
        FetchStatus = HasValues();
        if (FetchStatus == true)
            SaveLastFetchedValues(SerializeLastFetchedValues());
        Analytics.SetCustomKey("rc_fetch_empty", FetchStatus == true ? "false" : "true");
    }

    bool HasValues()
    {
        foreach (var (_, value) in _service.Active)
        {
            if (value.Length > 0)
                return true;
        }
        return false;
    }
}
