using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Quassel.Tools;

namespace Velk.Board.Levels;

/// <summary>Tidies level files: takes out words that stand in a level twice, also when read backwards.</summary>
public static class WordListDeduper
{
    /// <param name="raw">The words as a level file writes them.</param>
    /// <param name="drops">Gets a line for each word that was taken out.</param>
    public static string DedupeWordString(string raw, ICollection<string>? drops)
    {
        var kept = new List<string>();
        var words = new HashSet<string>(StringComparer.Ordinal);
        var tokens = raw.Split('-');
        foreach (var token in tokens)
        {
            var end = token.IndexOf('|');
            if (end <= 0)
            {
                kept.Add(token);
                continue;
            }
            var word = token[end - 1] == '.' ? token[..(end - 1)] : token[..end];
            var reversed = WordListProblems.Reverse(word);
            if (words.Contains(word))
                drops?.Add($"dropped duplicate word '{word}'");
            else if (words.Contains(reversed))
                drops?.Add($"dropped word '{word}' (reverse of kept '{reversed}')");
            else
            {
                words.Add(word);
                kept.Add(token);
            }
        }
        return kept.Count == tokens.Length ? raw : string.Join('-', kept);
    }

    /// <summary>The section file with every level tidied; anything that is no section file comes back as it was.</summary>
    public static string DedupeSectionFileText(string sectionJson, ICollection<string>? drops)
    {
        JsonObject file;
        try
        {
            file = QuasselJson.Deserialize(sectionJson);
        }
        catch (Exception)
        {
            return sectionJson;
        }
        var changed = false;
        foreach (var section in Items(file, "Sections"))
        {
            foreach (var level in Items(section, "Sets").SelectMany(set => Items(set, "Levels")))
                changed |= Dedupe(level, $"Section {Text(section, "s")}, Level {Text(level, "l")}: ", drops);
        }
        return changed ? QuasselJson.Serialize(file) : sectionJson;
    }

    static bool Dedupe(JsonObject level, string place, ICollection<string>? drops)
    {
        if (Text(level, "w") is not { } raw)
            return false;
        var lines = new List<string>();
        var deduped = DedupeWordString(raw, lines);
        if (lines.Count == 0)
            return false;
        level.DictValue["w"] = new(deduped);
        foreach (var line in lines)
            drops?.Add(place + line);
        return true;
    }

    static JsonObject[] Items(JsonObject parent, string name) => parent.DictValue.GetValueOrDefault(name).ArrayValue;

    static string? Text(JsonObject parent, string name) => parent.DictValue.GetValueOrDefault(name).StringValue;
}
