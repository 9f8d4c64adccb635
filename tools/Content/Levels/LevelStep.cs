/*
 * Plans one JSON file for each country and language, and leaves the work of making it to the
 * lambda of the product. That lambda goes from Section through Set, which picks the words, the
 * board and the cover of each level. The words come from one WordChoice per language, made on
 * first use and shared by all its countries, because a level's choice depends on the levels before
 * it. Faults travel as ContentException: Section gathers those of all its places and throws them
 * together, so nothing is written for a country with a fault.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using System.Text;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Levels;
using Velk.Board.Covers;
using Velk.Board.Levels;
using Velk.Board.Mechanics;

namespace Velk.Content.Levels;

/// <summary>Makes the levels of the journey out of the themes of its places, one file for each country and language.</summary>
public sealed class LevelStep : IContentStep
{
    /// <summary>Which letters of a covered word stay open: the friendlier ones come first in the journey.</summary>
    static readonly int[] Covers = [1, 12, 0, 5, 3, 10, 4];

    /// <summary>
    /// Tries for one level, each with another choice of words, before its theme is blamed.
    /// </summary>
    const int MostTries = 20;

    /// <summary>
    /// An iterator: nothing is read until somebody enumerates it, and the check for unused themes
    /// comes only after the products of its language.
    /// </summary>
    public IEnumerable<Product> Plan(ContentSource source)
    {
        // Without exactly one route and one file of defaults there is nothing to plan.
        if (source.Files("journey", "route.txt") is not [var route] || source.Files("defaults", "levels.json") is not [var defaults])
            yield break;
        var countries = Journey.Read(route);
        var types = new DifficultyService(JsonEntries.Read(defaults).First(entry => entry.Key == "level_type_config").Value);
        foreach (var language in Language.All(source))
        {
            // The key is the last part of the name, as the route writes it: a name that ends in
            // /fog is found as fog.
            var themes = source.Files($"themes/{language.Key}", "*.txt").ToDictionary(file => file.Name.Split('/')[^1]);
            // A word rests after it was played, in whatever theme it comes next: every level depends on all themes.
            var words = new Lazy<WordChoice>(() => WordChoice.ForJourney(countries, types, language, name => Sound(themes, name, language)));
            foreach (var country in countries)
            {
                yield return new(
                    $"LevelData/{language.Key}/section_{country.Number}.json",
                    [route, defaults, .. language.Files, .. themes.Values],
                    () => Section(country, themes, types, language, words.Value));
            }

            // If the route wants fog and rain but the files are fog and rian, rain is missing, so
            // rian is not reported here; Section points at rain in the route instead.
            var wanted = countries.SelectMany(country => country.Places).SelectMany(place => place.Themes).ToHashSet();
            // While one is missing, the name of this one may only be misspelt in the route, which says so itself.
            if (wanted.All(themes.ContainsKey))
                ContentException.ThrowIfAny([.. themes.Where(theme => !wanted.Contains(theme.Key)).Select(theme => theme.Value.Fault(1, 1, "no place in journey/route.txt has this theme yet."))]);
        }
    }

    // A theme with faults is reported by the place it belongs to.
    static Theme? Sound(Dictionary<string, SourceFile> themes, string name, Language language)
    {
        // Null stands for a missing theme and for a faulty one alike. The exception must not get
        // out: this runs inside the Lazy of the words, which would keep it and throw it again for
        // every country of the language.
        try
        {
            return themes.TryGetValue(name, out var file) ? Theme.Read(file, language) : null;
        }
        catch (ContentException)
        {
            return null;
        }
    }

    static byte[] Section(
        Country country, Dictionary<string, SourceFile> themes, DifficultyService types, Language language, WordChoice words)
    {
        var faults = new List<Fault>();
        // ToArray makes the sets at once, so that the list of faults is complete when ThrowIfAny
        // looks at it.
        var sets = country.Places.Select(place =>
        {
            try
            {
                return Set(place, [.. place.Turns.Select(turn => Theme(turn.Theme))], types, language, words);
            }
            catch (ContentException exception)
            {
                faults.AddRange(exception.Faults);
                // Only fills the gap so that the other places are tried too; with a fault in the
                // list this set is not written.
                return new();
            }
        }).ToArray();
        ContentException.ThrowIfAny(faults);
        var file = new SectionFileDto<LevelDto> { Sections = [new() { Id = Text(country.Number), Sets = sets }] };
        return Encoding.UTF8.GetBytes(QuasselJson.Serialize(file));

        // Has the same name as the type, which is why the type is written Levels.Theme here.
        Theme Theme(string name)
        {
            if (themes.TryGetValue(name, out var theme))
                return Levels.Theme.Read(theme, language);
            // A turn may use a theme from another place of the country, so the fault points at the
            // first place whose line names it, not at the one being made.
            var line = country.Places.First(place => place.Themes.Contains(name)).Line;
            throw new ContentException(line.Fault($"there is no theme themes/{language.Key}/{name}.txt.", line.Words().First(word => word.Word == name).Column));
        }
    }

    static SetDto<LevelDto> Set(
        Place place, IReadOnlyList<Theme> themes, DifficultyService types, Language language, WordChoice choice)
    {
        var levels = new LevelDto[place.Levels];
        for (var i = 0; i < levels.Length; i++)
        {
            // Levels are numbered through the whole journey: with a FirstLevel of 11, index 2 is
            // level 13. The number decides the difficulty, the words and the cover, so moving a
            // place changes its levels.
            var number = place.FirstLevel + i;
            var theme = themes[i];
            var plan = BoardPlan.For(place, i, types.GetDifficulty(number).Letter);
            // Null means that all tries failed; the message goes to the theme, as other words
            // there can help.
            var words = Words(number, plan, language, choice)
                ?? throw new ContentException(theme.File.Fault(1, 1,
                    $"no {plan.Words} words go together on a board of {plan.Columns} by {plan.Rows}; add shorter or more different ones."));
            levels[i] = new()
            {
                Id = Text(number),
                SetId = Text(place.Number),
                WordsRaw = LevelTokens.Write(words, marksBestWord: true),
                Size = LevelTokens.Size(plan),
                Category = theme.TitleOf(place.Turns[i]),
                CategoryType = Text(Cover(number, place, words, language)),
            };
        }
        return new() { Id = Text(place.Number), Levels = levels };
    }

    static IReadOnlyList<WordPlacement>? Words(int level, BoardPlan plan, Language language, WordChoice choice)
    {
        // A choice without words and a board that cannot be made both just lead to the next try.
        // The last argument is made anew from the level each time, so tries differ only in their
        // words.
        for (var tries = 0; tries < MostTries; tries++)
        {
            if (choice.For(level, tries) is { } words
                && BoardMaker.Make(plan, words, language, new(level)) is { } placed)
                return placed;
        }
        return null;
    }

    // Where the vowels are covered, some words of Arabic would stand there in full: then the next kind has its turn.
    static int Cover(int level, Place place, IReadOnlyList<WordPlacement> words, Language language)
    {
        // A larger Size lets in more kinds, in the order of the list: 3 gives 1, 12 and 0.
        var kinds = Covers.Take(place.Size).ToList();
        // Half of the words, rounded down: 4 of 9.
        var covered = WordsToCoverPicker.Pick(words, words.Count / 2);
        // Starts at a kind that moves on with the level and goes once round: level 7 with three
        // kinds tries the indices 1, 2, 0, that is 12, 0, 1. It takes the first kind that leaves
        // at least one letter hidden in each covered word; if there is none, First throws.
        return Enumerable.Range(level, kinds.Count).Select(turn => kinds[turn % kinds.Count])
            .First(kind => covered.All(word => CoverPlanBuilder
                .Build(word.Word, HiddenStyle.FirstLetterOpenCovered, kind, language.Alphabet.Vowels).RevealMask.Contains(false)));
    }

    static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
