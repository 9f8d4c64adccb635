using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Palvo.Tools;
using Tervin.Trellan.Levels;

namespace Velk.Content.Levels;

/// <summary>
/// Chooses the words of all levels: they grow longer as the journey goes on, and a word that was played rests for a while, whatever
/// themes it belongs to. Each level begins with the shortest words of its theme. Then they are exchanged, one by one and a few
/// times over, for those that suit it best beside what all other levels have.
/// </summary>
sealed class WordChoice
{
    /// <summary>For how many levels a word rests.</summary>
    const int Rest = 45;

    /// <summary>For each level by which its rest is too short.</summary>
    const int RestCost = 10;

    /// <summary>For each level before: the words of many themes come early, and later ones surprise.</summary>
    const int RepeatCost = 2;

    /// <summary>For each other word that came together with it before: two such levels feel like one.</summary>
    const int CompanyCost = 20;

    const double LengthCost = 2;

    /// <summary>How much longer the longest word of a level should be than its shortest.</summary>
    const double Spread = 4;

    /// <summary>After these, hardly a word changes any more.</summary>
    const int Rounds = 4;

    const int SeedStep = 1000;

    /// <summary>How far the dice may go beyond what fits best: more with every try at a board that found no room.</summary>
    const int Chance = 3;

    readonly Language _language;

    /// <summary>What each level can choose from.</summary>
    readonly SortedDictionary<int, (BoardPlan Plan, IReadOnlyList<string> Words)> _levels = [];

    /// <summary>In which levels each word comes, in whatever form.</summary>
    readonly Dictionary<string, List<int>> _uses = [];

    readonly Dictionary<int, string[]> _chosen = [];

    WordChoice(Language language) => _language = language;

    /// <param name="themes">The words of a theme; nothing while its file has faults.</param>
    public static WordChoice ForJourney(IEnumerable<Country> countries, DifficultyService types, Language language, Func<string, Theme?> themes)
    {
        var choice = new WordChoice(language);
        foreach (var place in countries.SelectMany(country => country.Places))
        {
            for (var i = 0; i < place.Levels; i++)
            {
                var number = place.FirstLevel + i;
                var plan = BoardPlan.For(place, i, types.GetDifficulty(number).Letter);
                if (themes(place.Turns[i].Theme) is not { } theme)
                    continue;
                // What the title says needs no searching.
                var title = theme.TitleOf(place.Turns[i]);
                var words = theme.Words.Where(word => !language.GivesAway(title, word)).ToList();
                if (choice.Shortest(plan, words) is not { } shortest)
                    continue;
                choice._levels[number] = (plan, words);
                choice._chosen[number] = shortest;
            }
        }
        for (var round = 0; round < Rounds; round++)
        {
            foreach (var level in choice._levels.Keys)
                choice.Remember(level, choice.Exchange(level, round, tries: 0));
        }
        return choice;
    }

    /// <summary>Words for a level, none of which holds another, or nothing when too few of the theme fit its board.</summary>
    /// <param name="tries">How many choices for this level found no room on its board.</param>
    public IReadOnlyList<string>? For(int level, int tries) =>
        !_chosen.TryGetValue(level, out var words) ? null : PartTwins(level, tries > 0 ? Exchange(level, Rounds + tries, tries) : words);

    string[]? Shortest(BoardPlan plan, IReadOnlyList<string> all)
    {
        var words = new List<string>();
        foreach (var word in all.OrderBy(static word => word.Length))
        {
            if (words.Count < plan.Words && GoesWith(word, words))
                words.Add(word);
        }
        return words.Count == plan.Words && words[^1].Length <= plan.Longest && words.Sum(static word => word.Length) <= plan.Letters ? [.. words] : null;
    }

    string[] Exchange(int level, int round, int tries)
    {
        var (plan, all) = _levels[level];
        var dice = new PCGRandom(level + round * SeedStep);
        var words = _chosen[level].ToArray();
        // A theme of short words would give away its long ones at once, and have none left for its next levels.
        var average = Math.Min(plan.AverageLength, (plan.AverageLength + all.Average(static word => word.Length)) / 2);
        // The shortest has the first choice: there are few short words, and the long ones can share what room is left.
        for (var i = 0; i < words.Length; i++)
        {
            var others = words.Where((_, other) => other != i).ToList();
            // Words as long as the board leave little room for each other.
            var longest = Math.Min(plan.Longest - tries, plan.Letters - others.Sum(static word => word.Length));
            var wanted = average + Spread * (i / (plan.Words - 1.0) - 0.5);
            words[i] = all.Where(word => word.Length <= longest)
                .OrderBy(word => Cost(word, level, wanted, others) + dice.NextInt(0, Chance + tries))
                .FirstOrDefault(word => GoesWith(word, others)) ?? words[i];
        }
        return words;
    }

    // Who looks for one of two words a letter apart finds the other. This exchange is remembered by nobody, so that no other level chooses anew.
    string[] PartTwins(int level, string[] words)
    {
        var exchanges =
            from i in Enumerable.Range(0, words.Length)
            let others = words.Where((_, other) => other != i).ToList()
            where others.Exists(other => LettersApart(words[i], other) <= 1)
            from word in _levels[level].Words
            where word.Length <= words[i].Length && GoesWith(word, others) && others.TrueForAll(other => LettersApart(word, other) > 2)
            orderby Cost(word, level, words[i].Length, others)
            select words.Select((old, other) => other == i ? word : old).ToArray();
        return exchanges.FirstOrDefault() is { } parted ? PartTwins(level, parted) : words;
    }

    void Remember(int level, string[] words)
    {
        foreach (var word in _chosen[level])
            Uses(word).Remove(level);
        _chosen[level] = words;
        foreach (var word in words)
        {
            _uses.TryAdd(_language.Stem(word), []);
            Uses(word).Add(level);
        }
    }

    bool GoesWith(string word, IEnumerable<string> others) => !others.Any(other => Clash(word, other) || _language.AreForms(word, other));

    /// <summary>Whether one of two words can be read in the other.</summary>
    public static bool Clash(string one, string other)
    {
        var (part, whole) = one.Length <= other.Length ? (one, other) : (other, one);
        return whole.Contains(part, StringComparison.Ordinal) || whole.Contains(string.Concat(part.Reverse()), StringComparison.Ordinal);
    }

    /// <summary>How many letters two words differ by, from the first to the last that isn't the same.</summary>
    static int LettersApart(string one, string other) =>
        Math.Max(one.Length, other.Length) - CountSame(one, other) - CountSame(one.Reverse(), other.Reverse());

    static int CountSame(IEnumerable<char> one, IEnumerable<char> other) =>
        one.Zip(other).TakeWhile(static pair => pair.First == pair.Second).Count();

    double Cost(string word, int level, double wantedLength, List<string> others)
    {
        var cost = LengthCost * Math.Abs(word.Length - wantedLength);
        foreach (var use in Uses(word))
        {
            if (use != level)
                cost += (use < level ? RepeatCost : 0) + CompanyCost * others.Count(other => Uses(other).Contains(use)) + RestCost * Math.Max(0, Rest - Math.Abs(level - use));
        }
        return cost;
    }

    List<int> Uses(string word) => _uses.GetValueOrDefault(_language.Stem(word)) ?? [];
}
