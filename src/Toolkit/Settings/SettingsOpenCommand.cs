using Tervin.Palvo.ServiceLocator;

namespace Tervin.Trellan.Settings;

/// <summary>Asks for the settings screen.</summary>
public sealed class SettingsOpenCommand : Event;
