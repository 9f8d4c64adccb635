using System;
using Tervin.Engine;

namespace Tervin.Quassel.Tools;

/// <summary>Measures once for everyone who shows it, and only while somebody does.</summary>
static class DevelopmentMonitoringTelemetryCoordinator
{
    const double RefreshInterval = 0.5;
    const double EnvironmentRefreshInterval = 2;

    static DevelopmentMonitoringTelemetrySource? _source;
    static DevelopmentMonitoringTelemetrySnapshot _latestSnapshot;
    static int _consumerCount;
    static int _version;
    static long _lastCapturedFrameCount;
    static double _nextRefreshTime;
    static double _nextEnvironmentRefreshTime;

    static DevelopmentMonitoringTelemetryCoordinator() => App.Ended += static () =>
    {
        _consumerCount = 0;
        Stop();
    };

    public static void AcquireConsumer()
    {
        if (_consumerCount++ == 0)
            _source = new DevelopmentMonitoringTelemetrySource();
    }

    public static void ReleaseConsumer()
    {
        if (_consumerCount > 0 && --_consumerCount == 0)
            Stop();
    }

    /// <summary>To be called in every frame, by everyone; each frame counts once.</summary>
    public static void CaptureFrameTimingsForCurrentFrame()
    {
        if (_source == null || _lastCapturedFrameCount == Clock.Frame)
            return;
        _lastCapturedFrameCount = Clock.Frame;
        _source.RecordFrame();
    }

    /// <summary>The snapshot that all share; its version tells when there is a new one.</summary>
    public static DevelopmentMonitoringTelemetrySnapshot GetLatestSnapshot(out int version)
    {
        if (_source != null && Clock.RealTime >= _nextRefreshTime)
        {
            var refreshEnvironment = Clock.RealTime >= _nextEnvironmentRefreshTime;
            // On the beat of half seconds, as whatever else follows the game: so that one picture serves all.
            _nextRefreshTime = (Math.Floor(Clock.RealTime / RefreshInterval) + 1) * RefreshInterval;
            if (refreshEnvironment)
                _nextEnvironmentRefreshTime = Clock.RealTime + EnvironmentRefreshInterval;
            _latestSnapshot = _source.CaptureSnapshot(refreshEnvironment);
            _version++;
        }
        version = _version;
        return _latestSnapshot;
    }

    /// <summary>This very frame, for a recording.</summary>
    public static DevelopmentMonitoringTelemetrySnapshot CaptureImmediateSnapshot() =>
        _source?.CaptureSnapshot(refreshEnvironment: false) ?? _latestSnapshot;

    static void Stop()
    {
        _source?.Dispose();
        _source = null;
        _latestSnapshot = default;
        _version = 0;
        _lastCapturedFrameCount = -1;
        _nextRefreshTime = _nextEnvironmentRefreshTime = 0;
    }
}
