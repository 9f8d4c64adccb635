using Tervin.Palvo.ServiceLocator;

namespace Tervin.Trellan.General.LanguageSelection;

/// <summary>Asks for the screen with the languages.</summary>
public sealed class LanguageSelectionOpenCommand(LanguageSelectionMode mode) : Event
{
    public LanguageSelectionMode Mode => mode;
}
