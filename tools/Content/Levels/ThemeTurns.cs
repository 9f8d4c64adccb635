using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Palvo.Tools;

namespace Velk.Content.Levels;

/// <summary>The theme of a level.</summary>
/// <param name="Before">How many levels had it before: this one has the next title.</param>
readonly record struct ThemeTurn(string Theme, int Before);

/// <summary>
/// Gives each level of a country its theme. The places share all themes of their country, so that none returns soon and none in a
/// regular order; each begins with the one that stands first in its line, and prefers its own. The country ends with the last one of all.
/// </summary>
static class ThemeTurns
{
    /// <summary>For how many levels a theme rests.</summary>
    const int Rest = 8;

    /// <param name="turns">How many levels of the countries before had each theme, and of this one afterwards.</param>
    public static IReadOnlyList<Place> Share(int country, IReadOnlyList<Place> places, Dictionary<string, int> turns)
    {
        var dice = new PCGRandom(country);
        var themes = places.SelectMany(static place => place.Themes).Distinct().ToList();
        var last = new Dictionary<string, int>();
        var fixedTurns = places.ToDictionary(static place => place.FirstLevel, static place => place.Themes[0]);
        fixedTurns[places[^1].FirstLevel + places[^1].Levels - 1] = places[^1].Themes[^1];
        var uses = themes.ToDictionary(static theme => theme, static _ => 0);
        return [.. places.Select(place => place with { Turns = [.. Enumerable.Range(0, place.Levels).Select(i => Next(place, place.FirstLevel + i))] })];

        ThemeTurn Next(Place place, int level)
        {
            var next = fixedTurns.GetValueOrDefault(level) ?? themes
                .OrderBy(theme => Math.Max(-1, Rest - Distance(theme, level)))
                .ThenBy(theme => uses[theme] - (place.Themes.Contains(theme) ? 1 : 0))
                .ThenBy(_ => dice.NextInt(0, 1000))
                .First();
            last[next] = level;
            uses[next]++;
            var before = turns.GetValueOrDefault(next);
            turns[next] = before + 1;
            return new(next, before);
        }

        // Nor does it come shortly before a place that begins with it.
        int Distance(string theme, int level) => fixedTurns.Where(turn => turn.Key > level && turn.Value == theme).Select(turn => turn.Key - level)
            .Append(last.TryGetValue(theme, out var before) ? level - before : int.MaxValue).Min();
    }
}
