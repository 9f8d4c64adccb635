/*
 * Checks which folder of level data the loader picks and how it puts a level together from that
 * folder. One test feeds a language, a configured variant and a player group through the overlay
 * and reads the resulting folder key. The other registers small section texts as resources, so
 * that GetLevel, GetCurrentLevel and GetSection run through lookup, parsing and their error
 * messages.
 */
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.GameData;
using Velk.Board.Levels;
using Xunit;

namespace Velk.Tests.Game.Board;

public sealed class LevelDataLoaderTests
{
    [Theory]
    [InlineData("klingon", null, 73, "klingon")]
    [InlineData("english", null, 73, "english_030626")]
    [InlineData("english", null, 12, "english")]
    [InlineData("english", "", 73, "english")]   // the configuration turns the test off
    [InlineData("english", "x1", 12, "english_x1")]
    public void The_folder_depends_on_language_configuration_and_player_group(string language, string? configured, int group, string folder)
    {
        // A null row leaves the dictionary without an entry for the language, which is a different
        // case from an entry with an empty text. Without an entry, group 73 gets "english_030626"
        // and group 12 plain "english".
        var config = new LevelDataVariantConfig { Variants = configured == null ? [] : new() { ["english"] = configured } };
        LevelDataVariantTestOverlay.Apply(config, group);

        Assert.Equal(folder, new LevelDataLoader().WithServices(new OneLanguage(Language.English, language), config).EffectiveLevelTableKey);
    }

    [Fact]
    public void A_variant_holds_only_the_sections_that_differ()
    {
        Resources.Register("LevelData/testish/section_1", Section(1, "base"));
        Resources.Register("LevelData/testish/section_2", Section(2, "base"));
        // Section 1 exists only in the base folder, so level 1 can come only from there; section 2
        // exists in both, and the variant has to win.
        Resources.Register("LevelData/testish_x/section_2", Section(2, "variant"));
        var config = new LevelDataVariantConfig { Variants = new() { ["testish"] = "x" } };
        var loader = new LevelDataLoader().WithServices(new OneLanguage(Language.English, "testish"), new AtLevel(2), config);

        Assert.Equal("base", loader.GetLevel(1).CategoryName);
        Assert.Equal("variant", loader.GetCurrentLevel().CategoryName);
        Assert.Same(loader.GetCurrentLevel(), loader.GetLevel(sectionId: 2, levelIndexInSection: 0));

        // Two sections of one level each make two levels in all, so number 3 lies just behind the
        // end.
        Assert.Equal(
            "Internal invariant violated: GamePropertiesService.TotalLevelCount disagrees with on-disk section count. Requested global level 3.",
            Assert.Throws<LevelDataParseException>(() => loader.GetLevel(3)).Message);
        Assert.Equal(
            "Level data file not found at Resources/LevelData/testish/section_9.txt (variant 'testish_x' also missing).",
            Assert.Throws<LevelDataParseException>(() => loader.GetSection(9)).Message);
    }

    static string Section(int id, string category) =>
        $$"""{"Sections":[{"s":"{{id}}","Sets":[{"t":"1","Levels":[{"l":"{{id}}","t":"1","w":"CAT|0,0|E","s":"3x3","c":"{{category}}","p":"0"}]}]}]}""";
}
