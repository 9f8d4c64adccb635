using System.Collections.Generic;
using System.Linq;
using Tervin.Palvo.Tools;

namespace Velk.Content.Levels;

/// <summary>
/// Gives each level of a country its theme. The places share all themes of their country, so that none returns soon and none in a
/// regular order; each begins with the one that stands first in its line, and prefers its own.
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
        var uses = themes.ToDictionary(static theme => theme, static _ => 0);
        return [.. places.Select(place => place with { Turns = [.. Enumerable.Range(0, place.Levels).Select(i => Next(place, i))] })];

        string Next(Place place, int i)
        {
            var level = place.FirstLevel + i;
            var next = themes
                .OrderBy(theme => last.TryGetValue(theme, out var before) && level - before <= Rest ? Rest - (level - before) : -1)
                .ThenByDescending(theme => i == 0 && theme == place.Themes[0])
                .ThenBy(theme => uses[theme] - (place.Themes.Contains(theme) ? 1 : 0))
                .ThenBy(_ => dice.NextInt(0, 1000))
                .First();
            last[next] = level;
            uses[next]++;
            return next;
        }
    }
}
