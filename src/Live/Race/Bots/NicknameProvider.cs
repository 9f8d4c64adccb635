using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.Tools;
using Tervin.Trellan.General;
using Velk.Profile;

namespace Velk.Race.Bots;

public readonly record struct BotName(string Name, Gender Gender);

public interface INicknameProvider
{
    /// <summary>The name of an opponent, the same at every call.</summary>
    BotName GetBotName(int eventSeed, int index);
}

/// <summary>Names the opponents, two of three out of the list of the player's own language.</summary>
public sealed class NicknameProvider : INicknameProvider
{
    internal const uint SeedFactor = 0x9E3779B1;
    internal const uint IndexFactor = 0x85EBCA77;

    const string RESOURCE_FOLDER = "Nicks";
    const string FALLBACK_KEY = "english";
    const int LOCAL_SHARE = 2;
    const int FOREIGN_SHARE = 1;

    readonly Dictionary<string, IReadOnlyList<NameEntry>> _pools;

    [Resolve(false)] readonly ILanguageService? _languages;

    public NicknameProvider() : this(Resources.List(RESOURCE_FOLDER).ToDictionary(static path => path[(RESOURCE_FOLDER.Length + 1)..], static path => Resources.Text(path) ?? ""))
    {
    }

    /// <param name="lists">The text of each list, by its language.</param>
    internal NicknameProvider(IReadOnlyDictionary<string, string> lists) =>
        _pools = lists.ToDictionary(static list => list.Key, static list => NameEntry.ParseAll(list.Value));

    public BotName GetBotName(int eventSeed, int index)
    {
        var language = _languages.LevelFolder();
        if ((_pools.GetValueOrDefault(language) ?? _pools.GetValueOrDefault(FALLBACK_KEY)) is not { Count: > 0 } local)
            return new("", Gender.Male);
        var dice = new PCGRandom(Scramble(unchecked(((uint)eventSeed * SeedFactor) ^ ((uint)index * IndexFactor))));
        var foreign = _pools.Keys.Where(key => key != language).Order(StringComparer.Ordinal).ToArray();
        if (foreign.Length > 0 && dice.NextInt(0, LOCAL_SHARE + FOREIGN_SHARE) >= LOCAL_SHARE && _pools[foreign[dice.NextInt(0, foreign.Length)]] is { Count: > 0 } pool)
            return pool[dice.NextInt(0, pool.Count)].Draw(dice);

        // All opponents of an event share one order, so that no two have the same name of this list.
        int[] order = [.. Enumerable.Range(0, local.Count)];
        new PCGRandom(eventSeed).Shuffle(order);
        return local[order[index % order.Length]].Draw(dice);
    }

    /// <summary>Spreads what two neighbours have in common.</summary>
    internal static int Scramble(uint seed)
    {
        unchecked
        {
            seed = (seed ^ (seed >> 15)) * SeedFactor;
            return (int)(seed ^ (seed >> 13));
        }
    }

    readonly record struct NameEntry(string Name, Gender? Gender)
    {
        const int MAX_LENGTH = 16;

        /// <summary>Reads lines such as "Maria|f". What is no name is left out.</summary>
        public static IReadOnlyList<NameEntry> ParseAll(string text) =>
            [.. text.Split('\n').Select(Parse).Where(static entry => entry.Name.Length is > 0 and <= MAX_LENGTH)];

        public BotName Draw(PCGRandom dice) => new(Name, Gender ?? (dice.NextInt(0, 2) == 0 ? Profile.Gender.Male : Profile.Gender.Female));

        static NameEntry Parse(string line)
        {
            var parts = line.Split('|', 2, StringSplitOptions.TrimEntries);
            return new(parts[0], parts.ElementAtOrDefault(1)?.ToLowerInvariant() switch
            {
                "f" => Profile.Gender.Female,
                "m" => Profile.Gender.Male,
                _ => null,
            });
        }
    }
}
