namespace Tervin.Quassel.Tools;

/// <summary>The monitor's texts. Each begins with its name and a colon, but for the first and the last.</summary>
record struct DevelopmentMonitoringPanelRenderState(
    string PlatformText,
    string CpuText,
    string GpuText,
    string DrawCallsText,
    string FrameText,
    string PowerText,
    string BatteryText,
    string ThermalText,
    string NoteText);
