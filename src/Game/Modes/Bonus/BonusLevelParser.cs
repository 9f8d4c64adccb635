/*
 * Turns the JSON of one chunk file into BonusLevelEntry records, and tells which file and position
 * belong to a level number. Parse deserializes the whole file, and MapLevel converts each record
 * with the help of ReadStage. A file that cannot be read, or lacks its list, ends in a
 * LevelDataParseException; a faulty record is logged and skipped.
 */
using System;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Quassel.Tools;
using Velk.Board.Levels;

namespace Velk.Modes.Bonus;

/// <summary>Reads a file of bonus levels; a faulty level is reported and left out.</summary>
public static class BonusLevelParser
{
    /// <summary>
    /// Levels 1 to 50 belong to file 0 at positions 0 to 49, level 51 to file 1 at position 0.
    /// Another size means dividing the level files anew.
    /// </summary>
    public const int LevelsPerChunk = 50;

    /// <summary>The file in which a bonus level, counted from 1, stands.</summary>
    public static int ChunkIndexFor(int levelIndex) => (levelIndex - 1) / LevelsPerChunk;

    public static int IndexInChunk(int levelIndex) => (levelIndex - 1) % LevelsPerChunk;

    public static List<BonusLevelEntry> Parse(string json)
    {
        BonusLevelFileDto? file;
        try
        {
            file = QuasselJson.Deserialize<BonusLevelFileDto>(json);
        }
        catch (Exception exception)
        {
            // HasDataFor catches this one type, so a deserializer error has to be turned into it.
            throw new LevelDataParseException(
                "BonusLevelParser: QuasselJson failed to deserialize the bonus level file: " + exception.Message);
        }
        if (file?.BonusLevels is not { } records)
            throw new LevelDataParseException("BonusLevelParser: 'BonusLevels' is missing or the file failed to parse.");
        var levels = new List<BonusLevelEntry>();
        foreach (var record in records)
        {
            if (MapLevel(record) is { } level)
                levels.Add(level);
        }
        return levels;
    }

    static BonusLevelEntry? MapLevel(BonusLevelDto? record)
    {
        if (record == null)
            return Skip("null bonus level entry skipped.");
        if (!SectionEnvelopeParser.TryParseInt(record.l, out var index))
            return Skip($"bonus level index 'l'='{record.l}' is not an int; entry skipped.");
        if (record.Stages is not { Count: > 0 })
            return Skip($"bonus level {index} has no stages; entry skipped.");
        var stages = new List<BonusStageData>();
        foreach (var stage in record.Stages)
        {
            // One bad stage drops the whole level, along with the stages already read.
            if (ReadStage(stage, stages) is { } problem)
                return Skip($"bonus level {index} {problem}; entry skipped.");
        }
        return new(index, record.w ?? "", stages);
    }

    /// <summary>
    /// Gives null when the stage was added to the list, else the part of the sentence that MapLevel
    /// puts into its report.
    /// </summary>
    static string? ReadStage(BonusStageDto? stage, List<BonusStageData> stages)
    {
        if (stage == null)
            return "has a null stage";
        if (!SectionEnvelopeParser.TryParseInt(stage.t, out var target))
            return $"stage target 't'='{stage.t}' is not an int";
        if (!SectionEnvelopeParser.TryParseInt(stage.s, out var seed))
            return $"stage seed 's'='{stage.s}' is not an int";
        // The text puts columns first: 6x8 means 6 columns and 8 rows, whereas BonusStageData
        // takes rows before columns. A missing text or a third part fails the pattern.
        if (stage.g?.Split('x') is not [var columns, var rows]
            || !SectionEnvelopeParser.TryParseInt(columns, out var cols) || !SectionEnvelopeParser.TryParseInt(rows, out var rowCount))
            return $"stage grid 'g'='{stage.g}' is not in 'CxR' form";
        stages.Add(new(target, seed, rowCount, cols));
        return null;
    }

    static BonusLevelEntry? Skip(string problem)
    {
        ConsoleLog.Error("BonusLevelParser: " + problem);
        return null;
    }
}
