using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.GameData;

namespace Tervin.Quassel.Tools;

/// <summary>The language of the player's computer, as one of ours.</summary>
static class DeviceLanguage
{
    static readonly Dictionary<string, Language> Codes = new()
    {
        ["af"] = Language.Afrikaans,
        ["ar"] = Language.Arabic,
        ["az"] = Language.Azerbaijani,
        ["bg"] = Language.Bulgarian,
        ["bs"] = Language.SerboCroatian,
        ["cs"] = Language.Czech,
        ["da"] = Language.Danish,
        ["de"] = Language.German,
        ["el"] = Language.Greek,
        ["en"] = Language.English,
        ["es"] = Language.Spanish,
        ["fa"] = Language.Persian,
        ["fi"] = Language.Finnish,
        ["fr"] = Language.French,
        ["he"] = Language.Hebrew,
        ["hr"] = Language.SerboCroatian,
        ["hu"] = Language.Hungarian,
        ["id"] = Language.Indonesian,
        ["is"] = Language.Icelandic,
        ["it"] = Language.Italian,
        ["iw"] = Language.Hebrew,
        ["ja"] = Language.Japanese,
        ["kk"] = Language.Kazakh,
        ["ko"] = Language.Korean,
        ["lt"] = Language.Lithuanian,
        ["lv"] = Language.Latvian,
        ["ms"] = Language.Malay,
        ["nb"] = Language.Norwegian,
        ["nl"] = Language.Dutch,
        ["nn"] = Language.Norwegian,
        ["no"] = Language.Norwegian,
        ["pl"] = Language.Polish,
        ["pt"] = Language.Portuguese,
        ["pt-PT"] = Language.PortuguesePortugal,
        ["ro"] = Language.Romanian,
        ["ru"] = Language.Russian,
        ["sk"] = Language.Slovak,
        ["sl"] = Language.Slovenian,
        ["sq"] = Language.Albanian,
        ["sr"] = Language.SerboCroatian,
        ["sv"] = Language.Swedish,
        ["th"] = Language.Thai,
        ["tr"] = Language.Turkish,
        ["uk"] = Language.Ukrainian,
        ["uz"] = Language.Uzbek,
        ["vi"] = Language.Vietnamese,
        ["zh"] = Language.Chinese,
    };

    static bool _isKnown;
    static Language? _current;

    static DeviceLanguage() => App.Ended += static () => _isKnown = false;

    /// <summary>
    /// The first of the player's languages that we know, so that a computer that speaks Catalan and Spanish is spoken to in Spanish;
    /// none when we know none. Asked once a run: the system takes its time to answer.
    /// </summary>
    public static Language? Current
    {
        get
        {
            if (!_isKnown)
                _current = Computer.Languages.Select(Find).FirstOrDefault(static language => language != null);
            _isKnown = true;
            return _current;
        }
    }

    /// <summary>The language of a code such as "pt-PT" or "de".</summary>
    static Language? Find(string code)
    {
        if (Codes.TryGetValue(code, out var exact))
            return exact;
        return Codes.TryGetValue(code.Split('-', '_')[0], out var language) ? language : null;
    }
}
