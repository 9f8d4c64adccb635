/*
 * Steers the price ceiling of ad requests by what recent loads were worth. Each load is kept by
 * its ID until it is shown; the best one kept sets the reference, from which SetCeilingECPM works
 * out the ceiling and passes it to the setter. A failed load, or too long a session, lifts the
 * reference to the reset value. Beside this, Register keeps the best fill of each period, and
 * their average is the reference with which a new period starts. Pausing saves this history, the
 * last load time and the reference; the constructor and each resume read them back through
 * Restore.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Monetization;

/// <summary>Asks the network for ads at a price that follows from what the last ones brought in; that is remembered between runs.</summary>
sealed class FlowController
{
    /// <summary>In effect no ceiling.</summary>
    public const double CEILING_ECPM_RESET_VALUE = 1000;

    /// <summary>
    /// The average runs over at most this many periods, the current one included.
    /// </summary>
    const int KeptPeriods = 11;

    readonly AdType _adType;
    readonly Action<double> _ceilingSetter;
    readonly string _logTag;
    readonly string _ecpmPrefKey;
    readonly string _timePrefKey;
    readonly string _maxFillDataPrefKey;
    /// <summary>
    /// Ads loaded but not yet shown, by ID; they live only in memory, so a new run starts with
    /// none.
    /// </summary>
    readonly Dictionary<string, FlowFillData> _filledAdData = [];
    FlowConfig _flowConfig;
    /// <summary>
    /// Best eCPM of each period, the oldest first.
    /// </summary>
    List<double> _maxFillData = [];
    /// <summary>
    /// True while the last entry of _maxFillData belongs to the running period and may still be
    /// raised.
    /// </summary>
    bool _firstFillRegistered;
    /// <summary>
    /// Unix seconds of the last load, not of the last view.
    /// </summary>
    long _timeStamp;
    /// <summary>
    /// Unix seconds from which the in-session limit is counted.
    /// </summary>
    long _initTime;
    double _averageMaxFillECPM = CEILING_ECPM_RESET_VALUE;

    /// <summary>
    /// The keys and the config must be set before Restore, which reads both. Restore also calls
    /// ceilingSetter, so the setter must be ready to work before this constructor returns.
    /// </summary>
    public FlowController(AdType adType, Action<double> ceilingSetter)
    {
        (_adType, _ceilingSetter) = (adType, ceilingSetter);
        _logTag = "ADS_FLOW_" + adType;
        _ecpmPrefKey = "QZL.FlowECPM." + adType;
        _timePrefKey = "QZL.FlowTime." + adType;
        _maxFillDataPrefKey = "QZL.FlowFillData." + adType;
        _flowConfig = FlowConfig.Read(adType);
        RemoteConfigManager.AddFetchListener(Configure);
        RemoteConfigManager.AddPeriodicFetchListener(Configure);
        Restore();
        BaseMonoManager.AddPauseListener(OnPause);
    }

    /// <summary>What a thousand views bring in, as far as the last ads tell.</summary>
    public double CeilingReferenceECPM { get; private set; } = CEILING_ECPM_RESET_VALUE;

    static long Now => new DateTimeOffset(Clock.UtcNow).ToUnixTimeSeconds();

    public void SetCeilingECPM(double ecpm)
    {
        // The reference is kept as given, and only the ceiling is scaled. With the default factor
        // 5 and minimum 0.25, an eCPM of 12 gives 60, while 0.02 gives 0.1, which is raised to
        // 0.25.
        CeilingReferenceECPM = ecpm;
        var ceiling = Math.Max(_flowConfig.ceilingFactor * ecpm, _flowConfig.minimumCeiling);
        _ceilingSetter.SafeInvoke(ceiling);
        Log.Info(_logTag, $"ECPM ceiling is set to {ceiling}");
    }

    /// <summary>
    /// Lifting the reference keeps a ceiling that was too low from failing the next request as
    /// well.
    /// </summary>
    public void OnAdFailedToLoad() => SetCeilingECPM(CEILING_ECPM_RESET_VALUE);

    public void OnAdLoaded(string adId, string network, double revenue)
    {
        // Revenue is for one view and eCPM for a thousand, so 0.012 becomes 12.
        var fill = new FlowFillData(adId, network, revenue * 1000);
        _filledAdData[adId] = fill;
        _timeStamp = Now;
        // With the default 60 minutes this holds from 3601 seconds after _initTime. The new ad
        // then doesn't set the reference, but it stays in the dictionary and counts at the next
        // load.
        if (_timeStamp - _initTime > (int)(_flowConfig.inSessionTimeLimit * 60))
        {
            _initTime = _timeStamp;
            Log.Info(_logTag, "Reset max ecpm limits due to in session time limit.");
            SetCeilingECPM(CEILING_ECPM_RESET_VALUE);
        }
        else
        {
            // The fill was added just above, so there is always one to find; on an empty
            // dictionary best would have no value.
            var best = _filledAdData.Values.MaxBy(static data => data.ECPM);
            Log.Info(_logTag, $"Filled max ecpm is: {best.ECPM} ({best.Network})");
            SetCeilingECPM(best.ECPM);
        }
        Register(fill.ECPM);
    }

    public void OnAdShown(string adId)
    {
        // A shown ad must leave the dictionary, or its price would go on holding up the ceiling.
        if (!_filledAdData.Remove(adId))
            Log.Error(_logTag, $"An ad with unregistered ID is being shown: {adId}. Registered ad data: {string.Join(", ", _filledAdData.Values)}");
    }

    void Configure() => _flowConfig = FlowConfig.Read(_adType);

    /// <summary>Keeps the best of each period.</summary>
    void Register(double ecpm)
    {
        if (_firstFillRegistered && _maxFillData.Count > 0)
        {
            var old = _maxFillData[^1];
            // Within a period the entry only rises: after 12, a fill of 8 changes nothing and one
            // of 15 replaces it.
            if (ecpm < old)
                return;
            _maxFillData[^1] = ecpm;
            Log.Info(_logTag, $"Updated latest max fill ecpm: {ecpm} vs {old}");
        }
        else
        {
            _firstFillRegistered = true;
            // Makes room before adding: 11 entries lose the oldest and are 11 again afterwards,
            // and a longer stored list is cut down too.
            _maxFillData.RemoveRange(0, Math.Max(0, _maxFillData.Count - KeptPeriods + 1));
            _maxFillData.Add(ecpm);
            Log.Info(_logTag, $"Registered a new max fill ecpm: {ecpm}");
            Log.Info(_logTag, $"New max fill ecpm array length: {_maxFillData.Count}");
        }
        _averageMaxFillECPM = _maxFillData.Average();
        Log.Info(_logTag, $"New average ecpm of max fills: {_averageMaxFillECPM}");
    }

    void OnPause(bool paused)
    {
        if (paused)
            Save();
        else
            Restore();
    }

    void Restore()
    {
        var stored = Preferences.GetText(_maxFillDataPrefKey);
        // Parts that can't be read become null and are dropped by OfType, as is the single empty
        // part that an empty text yields.
        _maxFillData = [.. stored.Split(',').Select(ReadNumber).OfType<double>()];
        if (_maxFillData.Count > 0)
            _averageMaxFillECPM = _maxFillData.Average();

        // A run without any ad must not forget when the last one came.
        _timeStamp = Math.Max(_timeStamp, (long)(ReadNumber(Preferences.GetText(_timePrefKey)) ?? 0));
        var away = Now - _timeStamp;
        // With the default 120 minutes, a last load 5400 seconds ago continues the old period, and
        // one 7200 seconds ago starts a new one.
        _firstFillRegistered = away < _flowConfig.outSessionTimeLimit * 60;
        if (!_firstFillRegistered)
        {
            // A new period starts from the average of the best fills, or from the reset value
            // where there is no history.
            _initTime = Now;
            SetCeilingECPM(_averageMaxFillECPM);
        }
        else if (CeilingReferenceECPM >= CEILING_ECPM_RESET_VALUE)
        {
            // Only a reference at the reset value is replaced by the stored one, as after a
            // restart; a resume with a lower one keeps it, and its _initTime too.
            _initTime = Now;
            SetCeilingECPM(ReadNumber(Preferences.GetText(_ecpmPrefKey)) ?? CEILING_ECPM_RESET_VALUE);
        }
        Log.Info(_logTag, $"Time passed after last impression: {away / 60}mins");
        Log.Info(_logTag, $"Max fill ecpms loaded: {stored}(avg={_averageMaxFillECPM})");
        Log.Info(_logTag, $"Highest fill ecpm loaded: {CeilingReferenceECPM}");
    }

    void Save()
    {
        // An empty list isn't written, so a history stored earlier stays.
        if (_maxFillData.Count > 0)
            Preferences.Set(_maxFillDataPrefKey, string.Join(',', _maxFillData.Select(WriteNumber)));
        Preferences.Set(_timePrefKey, _timeStamp.ToString(CultureInfo.InvariantCulture));
        Preferences.Set(_ecpmPrefKey, WriteNumber(CeilingReferenceECPM));
        Log.Info(_logTag, "Latest impression data is saved.");
    }

    /// <summary>
    /// The invariant culture is needed because the list is joined by commas, and a decimal comma
    /// would split one number into two.
    /// </summary>
    static string WriteNumber(double number) => number.ToString(CultureInfo.InvariantCulture);

    static double? ReadNumber(string text) => double.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : null;
}
