/*
 * Checks how a running level number is turned into a section and a place in it when the sections
 * differ in length. A small repository stands on the real base class, makes up its levels as
 * "section.level" and notes each section it parses. From these notes the tests see that sections
 * are read one after another, only as far as needed.
 */
using System.Collections.Generic;
using System.Linq;
using Velk.Board.Levels;
using Xunit;

namespace Velk.Tests.Game.Board;

public sealed class SectionedLevelRepositoryTests
{
    [Theory]
    [InlineData(10, "1.10", 1)]
    [InlineData(11, "2.1", 2)]
    [InlineData(22, "2.12", 2)]
    [InlineData(23, "3.1", 3)]
    public void A_level_is_found_by_its_number_without_reading_further(int level, string expected, int sections)
    {
        var levels = new Levels(wraps: false);

        Assert.Equal(expected, levels.GetLevel(level));
        Assert.Equal(Enumerable.Range(1, sections), levels.Read);
        // Going back to level 1 must use the section that is already there; a second parse would
        // lengthen the list.
        Assert.Equal("1.1", levels.GetLevel(1));
        Assert.Equal(sections, levels.Read.Count);
    }

    [Fact]
    public void Beyond_the_last_level_the_levels_begin_again_or_the_error_is_raised()
    {
        // There are 30 levels, and after the first round only the 20 behind the offset repeat. So
        // 31 is level 11 again, which is 2.1, and 46 is level 26, which is 3.4.
        Assert.Equal("2.1", new Levels(wraps: true).GetLevel(31));
        Assert.Equal("3.4", new Levels(wraps: true).GetLevel(46));

        Assert.Equal("31 after 3", Error(new Levels(wraps: false), 31));
        // Numbers below 1 are refused even where the levels begin again.
        Assert.Equal("Global level must be 1 or greater (got 0).", Error(new Levels(wraps: true), 0));
    }

    static string Error(Levels levels, int level) => Assert.Throws<LevelDataParseException>(() => levels.GetLevel(level)).Message;

    // Sections of 10, 12 and 8 levels; the first ten are played once only.
    sealed class Levels(bool wraps) : SectionedLevelRepository<string>
    {
        public List<int> Read { get; } = [];

        protected override string ResourcePathFormat => "";

        protected override bool WrapOnExhaustion => wraps;

        protected override int WrapLoopOffset => 10;

        public override string GetCurrentLevel() => GetLevel(1);

        protected override string ResolveEffectiveLang() => "english";

        /// <summary>
        /// Null is the sign that no further section exists. The text itself may be empty, because
        /// ParseSection makes its levels from the id alone.
        /// </summary>
        protected override string? LoadSectionText(string effectiveLang, int sectionId) => sectionId <= 3 ? "" : null;

        protected override IReadOnlyList<string> ParseSection(string text, int sectionId)
        {
            Read.Add(sectionId);
            return [.. Enumerable.Range(1, new[] { 10, 12, 8 }[sectionId - 1]).Select(level => $"{sectionId}.{level}")];
        }

        protected override LevelDataParseException OnDataExhausted(string lang, int globalLevel, int loadedSections) =>
            new($"{globalLevel} after {loadedSections}");
    }
}
