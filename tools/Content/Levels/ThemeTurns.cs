using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Palvo.Tools;

namespace Velk.Content.Levels;

/// <summary>
/// Gives each level of a country its theme. The places share all themes of their country, so that none returns soon and none in a
/// regular order; each begins with the one that stands first in its line, and prefers its own. The country ends with the last of all.
/// </summary>
static class ThemeTurns
{
    /// <summary>For how many levels a theme rests.</summary>
    const int Rest = 8;

    public static IReadOnlyList<Place> Share(int country, IReadOnlyList<Place> places)
    {
        var dice = new PCGRandom(country);
        var themes = places.SelectMany(static place => place.Themes).Distinct().ToList();
        var last = new Dictionary<string, int>();
        var end = places[^1].FirstLevel + places[^1].Levels - 1;
        var farewell = places[^1].Themes[^1];
        var uses = themes.ToDictionary(static theme => theme, static _ => 0);
        return [.. places.Select(place => place with { Turns = [.. Enumerable.Range(0, place.Levels).Select(i => Next(place, i))] })];

        string Next(Place place, int i)
        {
            var level = place.FirstLevel + i;
            var next = level == end ? farewell : themes
                .OrderBy(theme => Math.Max(-1, Rest - Distance(theme, level)))
                .ThenByDescending(theme => i == 0 && theme == place.Themes[0])
                .ThenBy(theme => uses[theme] - (place.Themes.Contains(theme) ? 1 : 0))
                .ThenBy(_ => dice.NextInt(0, 1000))
                .First();
            last[next] = level;
            uses[next]++;
            return next;
        }

        int Distance(string theme, int level) => Math.Min(
            last.TryGetValue(theme, out var before) ? level - before : int.MaxValue,
            theme == farewell ? end - level : int.MaxValue);
    }
}
