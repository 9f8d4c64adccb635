using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Palvo.Tools;
using Tervin.Trellan.Levels;

namespace Velk.Content.Levels;

/// <summary>
/// Chooses the words of all levels, from the first to the last: they grow longer as the journey goes on, and a word
/// that was played rests for a while, whatever themes it belongs to.
/// </summary>
sealed class WordChoice
{
    /// <summary>For how many levels a word rests.</summary>
    const int Rest = 45;

    const int NoRestCost = 100;
    const int RepeatCost = 2;
    const double LengthCost = 2;

    /// <summary>How much longer the longest word of a level should be than its shortest.</summary>
    const double Spread = 4;

    const int SeedStep = 1000;

    /// <summary>How far the dice may go beyond what fits best: more with every try at a board that found no room.</summary>
    const int Chance = 3;

    readonly Language _language;
    readonly Dictionary<string, List<int>> _uses = [];
    readonly Dictionary<int, IReadOnlyList<string>> _chosen = [];

    WordChoice(Language language) => _language = language;

    /// <param name="themes">The words of a theme; nothing while its file has faults.</param>
    public static WordChoice ForJourney(IEnumerable<Country> countries, DifficultyService types, Language language, Func<string, Theme?> themes)
    {
        var choice = new WordChoice(language);
        foreach (var place in countries.SelectMany(country => country.Places))
        {
            for (var i = 0; i < place.Levels; i++)
            {
                var level = place.FirstLevel + i;
                if (themes(place.Turns[i]) is { } theme
                    && choice.Choose(level, BoardPlan.For(place, i, types.GetDifficulty(level).Letter), theme, tries: 0) is { } words)
                    choice.Remember(level, words);
            }
        }
        return choice;
    }

    /// <summary>Words for a level, none of which holds another, or nothing when too few of the theme fit its board.</summary>
    /// <param name="tries">How many choices for this level found no room on its board.</param>
    public IReadOnlyList<string>? For(int level, BoardPlan plan, Theme theme, int tries) =>
        tries == 0 ? _chosen.GetValueOrDefault(level) : Choose(level, plan, theme, tries);

    IReadOnlyList<string>? Choose(int level, BoardPlan plan, Theme theme, int tries)
    {
        var dice = new PCGRandom(level + tries * SeedStep);
        var chosen = new List<string>();
        var letters = plan.Letters;
        for (var left = plan.Words - 1; left >= 0; left--)
        {
            // Longer and shorter words around the average, the longest first, and always room for those still to come.
            var wanted = plan.AverageLength + Spread * (left / (plan.Words - 1.0) - 0.5);
            var free = theme.Words.Where(word => !chosen.Exists(other => Clash(word, other) || _language.AreForms(word, other))).ToList();
            var longest = Math.Min(plan.Longest, letters - free.Select(static word => word.Length).Order().Take(left).Sum());
            var best = free.Where(word => word.Length <= longest)
                .Select(word => (Word: word, Cost: Cost(word, level, wanted) + dice.NextInt(0, Chance + tries)))
                .DefaultIfEmpty().MinBy(candidate => candidate.Cost).Word;
            if (best == null)
                return null;
            chosen.Add(best);
            letters -= best.Length;
        }
        return chosen;
    }

    void Remember(int level, IReadOnlyList<string> words)
    {
        _chosen[level] = words;
        foreach (var word in words)
        {
            if (!_uses.TryGetValue(word, out var levels))
                _uses[word] = levels = [];
            levels.Add(level);
        }
    }

    /// <summary>Whether one of two words can be read in the other.</summary>
    public static bool Clash(string one, string other)
    {
        var (part, whole) = one.Length <= other.Length ? (one, other) : (other, one);
        return whole.Contains(part, StringComparison.Ordinal) || whole.Contains(string.Concat(part.Reverse()), StringComparison.Ordinal);
    }

    double Cost(string word, int level, double wantedLength)
    {
        var cost = LengthCost * Math.Abs(word.Length - wantedLength);
        foreach (var other in _uses.GetValueOrDefault(word) ?? [])
        {
            if (other == level)
                continue;
            cost += RepeatCost;
            if (Math.Abs(level - other) < Rest)
                cost += NoRestCost + Rest - Math.Abs(level - other);
        }
        return cost;
    }
}
