using System;
using System.Collections.Generic;
using System.Globalization;
using Tervin.Engine;

namespace Velk.Board.Levels;

/// <summary>Finds a level by its number across section files, and reads no more files than it needs.</summary>
public abstract class SectionedLevelRepository<TLevel> : ILevelDataLoader<TLevel>
{
    readonly Dictionary<string, IReadOnlyList<TLevel>> _cache = [];

    /// <summary>How many levels there are up to and with each section.</summary>
    readonly List<int> _offsets = [];

    string? _offsetsLang;
    int _totalLevels = -1;

    public virtual string EffectiveLevelTableKey => ResolveEffectiveLang();

    /// <summary>The path of a section file, with the language folder and the section's number to fill in.</summary>
    protected abstract string ResourcePathFormat { get; }

    /// <summary>Whether the levels begin again after the last one.</summary>
    protected abstract bool WrapOnExhaustion { get; }

    /// <summary>The level, from 0, with which they begin again.</summary>
    protected virtual int WrapLoopOffset => 0;

    public abstract TLevel GetCurrentLevel();

    /// <summary>A level by its number, counted from 1 across all sections.</summary>
    public virtual TLevel GetLevel(int globalLevel)
    {
        if (globalLevel <= 0)
            throw new LevelDataParseException($"Global level must be 1 or greater (got {globalLevel}).");
        var number = MapGlobalLevel(globalLevel);
        var lang = ResolveEffectiveLang();
        if (lang != _offsetsLang)
        {
            _offsets.Clear();
            _totalLevels = -1;
            _offsetsLang = lang;
        }
        var index = WrapIndex(number - 1);
        while (_offsets.Count == 0 || index >= _offsets[^1])
        {
            if (GetSectionOrNull(lang, _offsets.Count + 1) is { } section)
            {
                _offsets.Add((_offsets.Count > 0 ? _offsets[^1] : 0) + section.Count);
                continue;
            }
            if (!WrapOnExhaustion || _offsets is not [.., > 0])
                throw OnDataExhausted(lang, number, _offsets.Count);
            _totalLevels = _offsets[^1];
            index = WrapIndex(index);
        }
        var place = FindSection(index);
        var before = place > 0 ? _offsets[place - 1] : 0;
        return GetSectionOrNull(lang, place + 1)![index - before];
    }

    protected abstract string ResolveEffectiveLang();

    protected abstract IReadOnlyList<TLevel> ParseSection(string text, int sectionId);

    /// <summary>The error for a level beyond the last section.</summary>
    protected abstract LevelDataParseException OnDataExhausted(string lang, int globalLevel, int loadedSections);

    protected virtual string? LoadSectionText(string effectiveLang, int sectionId) =>
        LoadText(PathOf(effectiveLang, sectionId));

    protected virtual int MapGlobalLevel(int globalLevel) => globalLevel;

    protected IReadOnlyList<TLevel>? GetSectionOrNull(string effectiveLang, int sectionId)
    {
        var key = $"{effectiveLang}/{sectionId}";
        if (_cache.TryGetValue(key, out var known))
            return known;
        if (LoadSectionText(effectiveLang, sectionId) is not { } text)
            return null;
        try
        {
            return _cache[key] = ParseSection(text, sectionId);
        }
        catch (LevelDataParseException exception)
        {
            Resources.TellSpoiled(PathOf(effectiveLang, sectionId), exception.Message);
            throw;
        }
    }

    protected static string? LoadText(string path) => Resources.Text(path);

    string PathOf(string lang, int sectionId) => string.Format(CultureInfo.InvariantCulture, ResourcePathFormat, lang, sectionId);

    int WrapIndex(int index)
    {
        if (_totalLevels <= 0 || index < _totalLevels)
            return index;
        var first = Math.Clamp(WrapLoopOffset, 0, _totalLevels - 1);
        return first + (index - first) % (_totalLevels - first);
    }

    int FindSection(int index)
    {
        var low = 0;
        var high = _offsets.Count - 1;
        while (low < high)
        {
            var middle = (low + high) / 2;
            if (_offsets[middle] > index)
                high = middle;
            else
                low = middle + 1;
        }
        return low;
    }
}
