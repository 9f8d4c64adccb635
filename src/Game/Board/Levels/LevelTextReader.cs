using System.Collections.Generic;

namespace Velk.Board.Levels;

/// <summary>Reads the size and the words of a level from their short texts; errors begin with the level's place.</summary>
readonly struct LevelTextReader(string place, bool marksBestWords)
{
    /// <summary>Reads "WxH": the number of columns, then of rows.</summary>
    public (int Width, int Height) ParseSize(string? size)
    {
        if (string.IsNullOrEmpty(size))
            throw Error("size string is null or empty.");
        if (size.Split('x') is not [var width, var height])
            throw Error($"size '{size}' must be in 'WxH' form.");
        return (Number(width, "size width"), Number(height, "size height"));
    }

    /// <summary>Reads words such as "CAT|0,2|SE", joined by dashes: row and column of the first letter, then the direction.</summary>
    public List<WordPlacement> ParseWords(string? raw)
    {
        if (string.IsNullOrEmpty(raw))
            throw Error("words string is null or empty.");
        var words = new List<WordPlacement>();
        foreach (var token in raw.Split('-'))
            words.Add(ParseWordToken(token));
        return words;
    }

    WordPlacement ParseWordToken(string token)
    {
        if (token.Length == 0)
            throw Error("empty word token.");
        if (token.Split('|') is not [var word, var cell, var directionName])
            throw Error($"word token '{token}' must have 3 parts separated by '|'.");
        var isBestWord = marksBestWords && word.EndsWith('.');
        if (isBestWord)
        {
            word = word[..^1];
            if (word.EndsWith('.'))
                throw Error($"word token '{token}' has more than one trailing '.'.");
        }
        if (cell.Split(',') is not [var row, var column])
            throw Error($"word token '{token}' position '{cell}' must be 'Y,X'.");
        // Thousands of cells are read before a level opens: where one stands is put into words only when it is wrong.
        if (!SectionEnvelopeParser.TryParseInt(row, out var y))
            Number(row, $"word '{word}' Y");
        if (!SectionEnvelopeParser.TryParseInt(column, out var x))
            Number(column, $"word '{word}' X");
        if (ParseDirection(directionName) is not { } direction)
            throw Error($"word token '{token}' has unknown direction '{directionName}'.");
        return new(word, x, y, direction, isBestWord);
    }

    static WordDirection? ParseDirection(string name) => name switch
    {
        "N" => WordDirection.N,
        "S" => WordDirection.S,
        "E" => WordDirection.E,
        "W" => WordDirection.W,
        "NE" => WordDirection.NE,
        "NW" => WordDirection.NW,
        "SE" => WordDirection.SE,
        "SW" => WordDirection.SW,
        _ => null,
    };

    int Number(string raw, string what) => SectionEnvelopeParser.ParseInt(raw, $"{place}: {what}");

    LevelDataParseException Error(string problem) => new($"{place}: {problem}");
}
