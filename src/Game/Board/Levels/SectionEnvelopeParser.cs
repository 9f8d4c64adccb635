using System;
using System.Collections.Generic;
using System.Globalization;
using Tervin.Quassel.Tools;

namespace Velk.Board.Levels;

/// <summary>Checks that a section file holds the section it should, and hands on its levels one by one.</summary>
public static class SectionEnvelopeParser
{
    /// <param name="text">The section file.</param>
    /// <param name="expectedSectionId">The number in the file's name.</param>
    /// <param name="mapLevel">Makes a level from its record, its section and its set.</param>
    public static List<TLevel> Parse<TLevelDto, TLevel>(
        string text, int expectedSectionId, Func<TLevelDto, int, int, TLevel> mapLevel)
    {
        var sections = Read<TLevelDto>(text, expectedSectionId).Sections;
        if (sections is not [var section])
        {
            throw new LevelDataParseException(
                $"Section {expectedSectionId}: expected exactly 1 entry in 'Sections', got {sections?.Length ?? 0}.");
        }
        var sectionId = ParseInt(section?.Id, $"Section.s (file expected sectionId={expectedSectionId})");
        if (sectionId != expectedSectionId)
        {
            throw new LevelDataParseException(
                $"Section id mismatch: file claims '{sectionId}' but caller expected '{expectedSectionId}'.");
        }
        if (section?.Sets is not { Length: > 0 } sets)
            throw new LevelDataParseException($"Section {expectedSectionId}: 'Sets' is missing or empty.");

        var levels = new List<TLevel>();
        foreach (var set in sets)
        {
            var setId = ParseInt(set?.Id, $"Section {expectedSectionId}: Set.t");
            foreach (var level in set?.Levels ?? [])
                levels.Add(mapLevel(level, expectedSectionId, setId));
        }
        return levels;
    }

    /// <summary>A whole number, or an error that begins with the context.</summary>
    public static int ParseInt(string? raw, string context)
    {
        if (TryParseInt(raw, out var number))
            return number;
        throw new LevelDataParseException($"{context}: cannot parse '{raw}' as int.");
    }

    internal static bool TryParseInt(string? raw, out int number) =>
        int.TryParse(raw, NumberStyles.Integer, CultureInfo.InvariantCulture, out number);

    static SectionFileDto<TLevelDto> Read<TLevelDto>(string text, int expectedSectionId)
    {
        string problem;
        try
        {
            if (QuasselJson.Deserialize<SectionFileDto<TLevelDto>>(text) is { } file)
                return file;
            problem = "returned null.";
        }
        catch (Exception exception)
        {
            problem = exception.Message;
        }
        throw new LevelDataParseException($"Section {expectedSectionId}: QuasselJson failed to deserialize the section file: {problem}");
    }
}
