using Tervin.Palvo.ServiceLocator;

namespace Tervin.Trellan.General.LanguageSelection;

public enum LanguageSelectionMode
{
    /// <summary>The player is asked before the first level.</summary>
    FirstLaunch = 0,

    FromSettings = 1,
}

/// <summary>Asks for the screen with the languages.</summary>
public sealed class LanguageSelectionOpenCommand(LanguageSelectionMode mode) : Event
{
    public LanguageSelectionMode Mode => mode;
}
