using System.Collections.Generic;
using System.Linq;
using Tervin.Quassel.GameData;

namespace Tervin.Trellan.General.LanguageSelection;

/// <summary>Spares a new player the question for a language when the answer is plain.</summary>
public sealed class LanguageSelectionAutoSkipPolicy
{
    /// <summary>Whether the computer speaks a language of the country that the player is known to be in, and the game speaks it too.</summary>
    public bool ShouldSkip(SkipInput input) =>
        !input.HasSelectedLanguageBefore
        && input.GeoIsIpBased
        && Contains(input.SupportedLanguages, input.PhoneLanguage)
        && Contains(input.CountryLanguages, input.PhoneLanguage);

    public static bool Contains(IReadOnlyList<Language>? list, Language value) => list != null && list.Contains(value);

    /// <summary>What the decision rests on.</summary>
    /// <param name="HasSelectedLanguageBefore">The player has answered the question already.</param>
    /// <param name="GeoIsIpBased">The place was looked up and is no mere guess.</param>
    /// <param name="PhoneLanguage">The language that the game speaks now.</param>
    /// <param name="CountryLanguages">Those of the player's country.</param>
    /// <param name="SupportedLanguages">Those that the game offers.</param>
    public readonly record struct SkipInput(
        bool HasSelectedLanguageBefore,
        bool GeoIsIpBased,
        Language PhoneLanguage,
        IReadOnlyList<Language> CountryLanguages,
        IReadOnlyList<Language> SupportedLanguages);
}
