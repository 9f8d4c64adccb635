using System;
using System.Collections;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.Core;

namespace Tervin.Quassel.Tools;

/// <summary>
/// Shows what the running game costs, as a page of the makers' tool and, pinned, above the game; and records it for a while.
/// Only the page has buttons for that.
/// </summary>
public sealed class DevelopmentMonitoringPanel : Component
{
    const string PINNED_PREFAB_PATH = "Prefabs/DevelopmentMonitoringPanelPinned";
    const float OrdinaryDuration = 30;

    static DevelopmentMonitoringPanel? _pinnedOverlay;

    static DevelopmentMonitoringPanel() => App.Ended += static () => _pinnedOverlay = null;

    readonly DevelopmentMonitoringRecorder _recorder = new();
    int _lastRenderedVersion = -1;

    /// <summary>What is left of the recording, as the button says; -1 without one.</summary>
    int? _shownSeconds;

    /// <summary>The platform, the seven values, the note; what a panel doesn't show is missing.</summary>
    public IReadOnlyList<Label?> Texts { get; set; } = [];

    public TextField? DurationInput { get; set; }

    public AdminButton? RecordButton { get; set; }

    public AdminButton? ViewRecordingButton { get; set; }

    public SceneObject? MainContent { get; set; }

    public SceneObject? RecordingDetailPanel { get; set; }

    /// <summary>Draws the summary: lines of a name and its values.</summary>
    public Action<IReadOnlyList<string[]>> ShowSummary { get; set; } = static _ => { };

    public void ToggleRecording()
    {
        if (_recorder.IsRecording)
        {
            _recorder.StopRecording();
        }
        else
        {
            _recorder.StartRecording(ReadDuration());
            CoroutineManager.Invoke(Record());
        }
        ShowRecording();
    }

    public void ViewRecording()
    {
        if (_recorder.LastResult is not { } result)
            return;
        ShowSummary([.. result.FormatSummary().Split(Environment.NewLine).Select(Cut)]);
        MainContent!.Active = false;
        RecordingDetailPanel!.Active = true;
    }

    public void CloseRecording()
    {
        RecordingDetailPanel!.Active = false;
        MainContent!.Active = true;
    }

    /// <summary>Keeps the numbers in sight while somebody plays.</summary>
    public void Pin()
    {
        if (!_pinnedOverlay.Exists() && Resources.Load<Template>(PINNED_PREFAB_PATH) is { } template)
            _pinnedOverlay = HeaderArea.AddItem(template).Get<DevelopmentMonitoringPanel>();
    }

    public void Unpin() => Object.Destroy();

    protected override void OnCreated()
    {
        if (RecordingDetailPanel != null)
            RecordingDetailPanel.Active = false;
        ShowRecording();
    }

    protected override void OnEnabled()
    {
        DevelopmentMonitoringTelemetryCoordinator.AcquireConsumer();
        _lastRenderedVersion = -1;
    }

    protected override void OnDisabled() => DevelopmentMonitoringTelemetryCoordinator.ReleaseConsumer();

    protected override void OnUpdate()
    {
        DevelopmentMonitoringTelemetryCoordinator.CaptureFrameTimingsForCurrentFrame();
        ShowRecording();
        var snapshot = DevelopmentMonitoringTelemetryCoordinator.GetLatestSnapshot(out var version);
        if (version == _lastRenderedVersion)
            return;
        _lastRenderedVersion = version;
        Render(DevelopmentMonitoringPanelPresenter.CreateRenderState(snapshot));
    }

    // Also while the panel is closed: what is to be measured is the game.
    IEnumerator Record()
    {
        DevelopmentMonitoringTelemetryCoordinator.AcquireConsumer();
        while (_recorder.IsRecording)
        {
            DevelopmentMonitoringTelemetryCoordinator.CaptureFrameTimingsForCurrentFrame();
            // Keeps the readings of the device fresh.
            DevelopmentMonitoringTelemetryCoordinator.GetLatestSnapshot(out _);
            _recorder.FeedSnapshot(DevelopmentMonitoringTelemetryCoordinator.CaptureImmediateSnapshot());
            yield return null;
        }
        DevelopmentMonitoringTelemetryCoordinator.ReleaseConsumer();
    }

    void Render(in DevelopmentMonitoringPanelRenderState state)
    {
        string[] texts =
        [
            state.PlatformText, state.CpuText, state.GpuText, state.DrawCallsText, state.FrameText,
            state.PowerText, state.BatteryText, state.ThermalText, state.NoteText,
        ];
        for (var i = 0; i < Texts.Count; i++)
        {
            // The name before the colon stands beside the value already.
            if (Texts[i] is { } label)
                label.Text = texts[i][(texts[i].IndexOf(": ", StringComparison.Ordinal) is >= 0 and var colon ? colon + 2 : 0)..];
        }
    }

    void ShowRecording()
    {
        if (RecordButton == null)
            return;
        var seconds = _recorder.IsRecording ? (int)MathF.Ceiling(_recorder.RemainingSeconds) : -1;
        if (seconds == _shownSeconds)
            return;
        _shownSeconds = seconds;
        RecordButton.IsChosen = _recorder.IsRecording;
        RecordButton.Text = _recorder.IsRecording ? $"STOP ({seconds}s)" : "RECORD";
        DurationInput!.Interactable = !_recorder.IsRecording;
        ViewRecordingButton!.Interactable = !_recorder.IsRecording && _recorder.LastResult != null;
    }

    float ReadDuration() =>
        float.TryParse(DurationInput!.Text, CultureInfo.CurrentCulture, out var seconds) && seconds > 0 && float.IsFinite(seconds) ? seconds : OrdinaryDuration;

    static string[] Cut(string line)
    {
        var colon = line.IndexOf(':');
        return [line[..colon], .. line[(colon + 1)..].Split("  ", StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)];
    }
}
