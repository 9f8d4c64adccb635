/*
 * Turns the text of a section file into levels. SectionEnvelopeParser checks the section and its
 * sets and calls MapLevel for each record, which reads the fields, size and words and then checks
 * the word list. The first failure throws, so a section is returned whole or not at all.
 */
using System.Collections.Generic;

namespace Velk.Board.Levels;

/// <summary>Reads the regular levels of a section file.</summary>
public static class LevelDataParser
{
    public static List<LevelData> Parse(string sectionFileText, int expectedSectionId) =>
        SectionEnvelopeParser.Parse<LevelDto, LevelData>(sectionFileText, expectedSectionId, MapLevel);

    static LevelData MapLevel(LevelDto? dto, int sectionId, int setId)
    {
        // Must come first: a null record fails to parse here, which is why the record can be used
        // without a check below.
        var levelId = SectionEnvelopeParser.ParseInt(dto?.Id, $"Section {sectionId}, Level.l");
        var place = $"Section {sectionId}, Level {levelId}";
        var levelSetId = SectionEnvelopeParser.ParseInt(dto!.SetId, $"{place}: Level.t");
        if (levelSetId != setId)
            throw new LevelDataParseException($"{place}: Level.t='{levelSetId}' does not match parent Set.t='{setId}'.");
        var categoryType = SectionEnvelopeParser.ParseInt(dto.CategoryType, $"{place}: Level.p");
        // A trailing dot marks a best word: "CAT.|0,2|SE" gives CAT at column 2, row 0.
        var reader = new LevelTextReader(place, marksBestWords: true);
        var (width, height) = reader.ParseSize(dto.Size);
        var words = reader.ParseWords(dto.WordsRaw);
        ValidateNoDuplicateWords(words, place);
        return new(sectionId, setId, levelId, width, height, dto.Category, categoryType, words);
    }

    static void ValidateNoDuplicateWords(List<WordPlacement> words, string place)
    {
        // Joins the problems found into one message, so they can be corrected together.
        var problems = WordListProblems.Find(words);
        if (problems.Count > 0)
            throw new LevelDataParseException($"{place}: {string.Join("; ", problems)}");
    }
}
