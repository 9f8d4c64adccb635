namespace Velk.Board.Levels;

/// <summary>The test that is running now: the upper half of the player groups plays another set of levels.</summary>
public static class LevelDataVariantTestOverlay
{
    const int GROUP_THRESHOLD = 50;
    const string TEST_VARIANT_SUFFIX = "030626";

    static readonly string[] TestedLanguages = ["english", "russian"];

    public static void Apply(LevelDataVariantConfig? cfg, int group) =>
        HardcodedLevelVariantTest.Apply(cfg, group, GROUP_THRESHOLD, TEST_VARIANT_SUFFIX, TestedLanguages);
}
