using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using System.Text;
using Tervin.Palvo.Tools;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Levels;
using Velk.Board.Levels;

namespace Velk.Content.Levels;

/// <summary>Makes the levels of the journey out of the themes of its places, one file for each country and language.</summary>
public sealed class LevelStep : IContentStep
{
    /// <summary>Which letters of a covered word stay open: the friendlier ones come first in the journey.</summary>
    static readonly int[] Covers = [1, 12, 0, 5, 3, 10, 4];

    public IEnumerable<Product> Plan(ContentSource source)
    {
        if (source.Files("journey", "route.txt") is not [var route] || source.Files("defaults", "levels.json") is not [var defaults])
            yield break;
        var countries = Journey.Read(route);
        var types = new DifficultyService(JsonEntries.Read(defaults).First(entry => entry.Key == "level_type_config").Value);
        foreach (var language in Language.All(source))
        {
            var themes = source.Files($"themes/{language.Key}", "*.txt").ToDictionary(file => file.Name.Split('/')[^1]);
            foreach (var country in countries)
            {
                var own = country.Places.SelectMany(place => place.Themes).Where(themes.ContainsKey).Select(theme => themes[theme]);
                yield return new(
                    $"LevelData/{language.Key}/section_{country.Number}.json",
                    [route, defaults, .. language.Files, .. own],
                    () => Section(country, themes, types, language));
            }

            var wanted = countries.SelectMany(country => country.Places).SelectMany(place => place.Themes).ToHashSet();
            // While one is missing, the name of this one may only be misspelt in the route, which says so itself.
            if (wanted.All(themes.ContainsKey))
                ContentException.ThrowIfAny([.. themes.Where(theme => !wanted.Contains(theme.Key)).Select(theme => theme.Value.Fault(1, 1, "no place in journey/route.txt has this theme yet."))]);
        }
    }

    static byte[] Section(Country country, Dictionary<string, SourceFile> themes, DifficultyService types, Language language)
    {
        var faults = new List<Fault>();
        var sets = country.Places.Select(place =>
        {
            try
            {
                return Set(place, [.. place.Themes.Select(name => Theme(place, name))], types, language);
            }
            catch (ContentException exception)
            {
                faults.AddRange(exception.Faults);
                return new();
            }
        }).ToArray();
        ContentException.ThrowIfAny(faults);
        var file = new SectionFileDto<LevelDto> { Sections = [new() { Id = Text(country.Number), Sets = sets }] };
        return Encoding.UTF8.GetBytes(QuasselJson.Serialize(file));

        Theme Theme(Place place, string name) => themes.TryGetValue(name, out var theme)
            ? Levels.Theme.Read(theme, language)
            : throw new ContentException(place.Line.Fault(
                $"there is no theme themes/{language.Key}/{name}.txt.", place.Line.Words().First(word => word.Word == name).Column));
    }

    static SetDto<LevelDto> Set(Place place, IReadOnlyList<Theme> themes, DifficultyService types, Language language)
    {
        var piles = themes.Select((theme, i) => new WordPile(theme.Words, new(place.Number * 100 + i))).ToList();
        var levels = new LevelDto[place.Levels];
        for (var i = 0; i < levels.Length; i++)
        {
            var number = place.FirstLevel + i;
            var theme = themes[i % themes.Count];
            var plan = BoardPlan.For(place, i, types.GetDifficulty(number).Letter);
            var words = Words(plan, piles[i % themes.Count], language, new(number))
                ?? throw new ContentException(theme.File.Fault(1, 1,
                    $"no {plan.Words} words go together on a board of {plan.Columns} by {plan.Rows}; add shorter or more different ones."));
            levels[i] = new()
            {
                Id = Text(number),
                SetId = Text(place.Number),
                WordsRaw = LevelTokens.Write(words, marksBestWord: true),
                Size = LevelTokens.Size(plan),
                Category = theme.Name,
                CategoryType = Text(Covers[number % Math.Min(place.Size, Covers.Length)]),
            };
        }
        return new() { Id = Text(place.Number), Levels = levels };
    }

    static IReadOnlyList<WordPlacement>? Words(BoardPlan plan, WordPile pile, Language language, PCGRandom dice)
    {
        for (var skipped = 0; skipped < pile.Count; skipped++)
        {
            if (pile.Take(plan, skipped) is not { } words || BoardMaker.Make(plan, words, language.Checker, dice) is not { } placed)
                continue;
            pile.PutBack(words.ToHashSet());
            return placed;
        }
        return null;
    }

    static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
