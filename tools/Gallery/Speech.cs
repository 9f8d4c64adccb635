using System;
using System.Collections.Generic;
using System.Linq;
using System.Text;
using System.Text.Json;
using System.Text.RegularExpressions;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Tervin.Trellan.General.LanguageSelection;
using Tervin.Trellan.Texts;

namespace Velk.Gallery;

/// <summary>The language that specimens speak, also one that is only begun: what it lacks is made up out of the English texts.</summary>
static class Speech
{
    /// <summary>Nobody writes texts for it, so all of them are made up.</summary>
    const Language Long = Language.Icelandic;

    const string Latin = "abcdefghijklmnopqrstuvwxyz";
    const string Arabic = "ابتدهفجحيخكلمنوعقرسطثشصغزض";
    const string Hebrew = "אבגדהוזחטיכלמנסעפצקרשתןםףץ";

    public static Language Language { get; set; } = Language.English;

    /// <summary>A language by its code, such as "ar".</summary>
    public static Language? Find(string code) =>
        code == "long" ? Long : CountryLanguageMap.ShortCodeToLanguage.TryGetValue(code.ToUpperInvariant(), out var language) ? language : null;

    /// <summary>Gives the next specimen its texts.</summary>
    public static void Begin()
    {
        var tables = LanguageCatalogProvider.Load().TextTables();
        if (!tables.ContainsKey(Language))
        {
            var path = "texts/" + Language.ToString().ToLowerInvariant();
            Resources.Register(path, Complete(path));
            tables[Language] = new(path);
        }
        DeveloperData.Instance.LocalizationData = tables;
        Screen.ReadsFromRight = Language.IsRtl();
        if (Localization.GetLanguage() != Language)
            Localization.SetLanguage(Language);
    }

    /// <summary>Says in the other language what a specimen wrote in English, where the game has a text for it.</summary>
    public static void Translate(SceneObject specimen)
    {
        if (Language == Language.English)
            return;
        var english = Read("texts/english").Where(static text => text.Value.Any(char.IsLetter))
            .Select(static text => (text.Key, Pattern: new Regex("^" + Regex.Escape(text.Value).Replace("%@", "(.+)") + "$"))).ToList();
        foreach (var label in specimen.AllInChildren<Label>())
        {
            // Shaping a Latin text for Arabic once more turns it back to how it was written.
            var written = LabelLocalizationExtensions.Shape(label.Text);
            foreach (var (key, pattern) in english)
            {
                if (pattern.Match(written) is not { Success: true } match)
                    continue;
                label.SetTextRtl(Localization.GetText(key).Replace("%@", match.Groups[^1].Value));
                break;
            }
        }
    }

    static string Complete(string path)
    {
        var own = Read(path);
        return JsonSerializer.Serialize(Read("texts/english").ToDictionary(text => text.Key, text => own.GetValueOrDefault(text.Key) ?? MakeUp(text.Value)));
    }

    static Dictionary<string, string> Read(string path) => QuasselJson.Deserialize<Dictionary<string, string>>(Resources.Text(path)) ?? [];

    static string MakeUp(string text)
    {
        var letters = Language switch
        {
            Language.Arabic => Arabic,
            Language.Hebrew => Hebrew,
            _ => null,
        };
        var made = new StringBuilder();
        var isTag = false;
        foreach (var (i, letter) in text.Index())
        {
            isTag |= letter == '<';
            var place = isTag ? -1 : Latin.IndexOf(char.ToLowerInvariant(letter), StringComparison.Ordinal);
            made.Append(letters != null && place >= 0 ? letters[place] : letter);
            // Every third letter is drawn out.
            if (letters == null && place >= 0 && i % 3 == 2)
                made.Append(char.ToLowerInvariant(letter));
            isTag &= letter != '>';
        }
        return made.ToString();
    }
}
