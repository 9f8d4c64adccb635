using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.GameData;

namespace Tervin.Trellan.General;

/// <summary>The game speaks another language from now on, with that language's levels and progress.</summary>
public sealed class LanguageChangedEvent(Language newLanguage) : Event
{
    public Language NewLanguage => newLanguage;
}
