/*
 * Writes the preferences of an old save before the game starts and checks what the current game
 * makes of them. StartWith puts the old values in ahead of the other start steps, lets the game
 * run for a second, and the tests then read the new keys through Preferences, PersistentData and
 * UserData. Good and broken values are mixed on purpose, so that each broken one is seen to harm
 * nothing else. Two smaller tests check the counting of places passed and the key of an event
 * week.
 */
using System;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Velk.Desktop;
using Velk.Modes.Daily;
using Velk.OldSaves;
using Xunit;

namespace Velk.Tests.Game.Progression;

public sealed class LegacySaveTests
{
    [Fact]
    public void An_old_save_is_taken_over_once_and_a_bad_value_costs_only_itself()
    {
        using var program = StartWith(static () =>
        {
            Preferences.Set("coin", 1_200_730);
            Preferences.Set("hint_value", 3);
            Preferences.Set("freeze_hint_value", 2);
            // This is no number and adds nothing, so the hints come to 3 + 2 = 5.
            Preferences.Set("reveal_hint_value", "many");
            Preferences.Set("language", "JAPANASE");
            Preferences.Set("rocket_value", -4);
            Preferences.Set("level_English", 40);
            Preferences.Set("level_Dutch", int.MaxValue);
            Preferences.Set("level_Danish", int.MaxValue);
            // A level without a language in its key goes to the chosen language, here Japanese,
            // which is recognised despite its spelling.
            Preferences.Set("level", 15);
            Preferences.Set("music", 0);
            Preferences.Set("2023_5_7_v2", 2);
            Preferences.Set("daily_gift_status_2023_5", 2);
            Preferences.Set("extraword_progress", 9);
            // The empty entry, the unknown one and the repetition in other case fall away, which
            // leaves "English,Japanese".
            Preferences.Set("GMC.played_game_languages", "English,,Klingon,english,Japanase");
            Preferences.Set("GMC.daily_reset_time", "yesterday");
            Preferences.Set("firstrun", 1);
        });

        Assert.Equal(("0001200730", "0000000005"), (Preferences.GetText("FinalInventory.coin"), Preferences.GetText("FinalInventory.hint")));
        Assert.Equal((40, 15, 40), (Level("english"), Level("japanese"), UserData.GetProgress()));
        Assert.Equal((0, ""), (Level("dutch"), Preferences.GetText("FinalInventory.fireworks")));
        Assert.False(PersistentData.Get("Music", true, "Settings"));
        Assert.True(PersistentData.Get("word-bank", false, "Tutorial"));
        var may = PersistentData.Get<DailyPuzzleData>("Data", domain: "DailyPuzzle_japanese")!.M["2305"];
        // May has 31 days, and the day in 2023_5_7_v2 is found at index 7, so days count from 1
        // and the length is 32.
        Assert.Equal(('3', '7', 32), (may[0], may[7], may.Length));
        Assert.Contains("\"Progress\":9", PersistentData.Get<string>("state", domain: "WordBank_japanese"));
        Assert.Equal("English,Japanese", PersistentData.Get<string>("PlayedLanguages", domain: "GameCenterMetrics"));
        Assert.True(PersistentData.Get("HasSelectedLanguage", false, "LanguageSelection"));

        // 39 English levels and 14 Japanese ones lie behind the player.
        Assert.Equal((53, 451), (PersistentData.Get("level", 0, "UserStats"), PersistentData.Get("word", 0, "UserStats")));

        // An old key that changes after the takeover must have no effect, or each start would
        // overwrite what the player has since earned or spent.
        Preferences.Set("coin", 9999);
        program.Restart();
        program.Host.Run(1);
        Assert.Equal("0001200730", Preferences.GetText("FinalInventory.coin"));
    }

    [Theory]
    [InlineData(11, 0, 1)]
    [InlineData(31, 0, 2)]      // plays as level 1 again
    [InlineData(31, 1314, 1)]   // no loop without enough levels
    public void Each_new_place_on_the_way_counts_once(int level, int loopOffset, int expected) =>
        Assert.Equal(expected, StatsBackfillMigrator.CountCrossings(level, [10, 30], loopOffset));

    /// <summary>
    /// The key is the date of the Friday as yyMMdd. One minute before eleven still belongs to 12
    /// June, while Sunday at nine belongs to 19 June, because the hour matters only on the Friday
    /// itself.
    /// </summary>
    [Theory]
    [InlineData("2026-06-19T10:59:00", "260612")]
    [InlineData("2026-06-19T11:00:00", "260619")]
    [InlineData("2026-06-21T09:00:00", "260619")]
    public void A_week_begins_on_Friday_at_eleven(string now, string expected) =>
        Assert.Equal(expected, LegacyEvents.WeekKey(DateTime.Parse(now)));

    /// <summary>
    /// Gives 0 where nothing is stored, which is how a rejected level such as the Dutch one shows.
    /// </summary>
    static int Level(string language) => PersistentData.Get("Level", 0, "UserProgress_" + language);

    static HeadlessProgram StartWith(Action oldSave)
    {
        var definition = Composition.Create();
        definition.BeforeFirstPicture.Insert(0, () =>
        {
            // Restart runs this step again. Without the check it would put 1,200,730 back over the
            // 9999 and the test could no longer see a second takeover.
            if (!Preferences.Has("coin"))
                oldSave();
        });
        var program = new HeadlessProgram(definition);
        program.Host.Run(1);
        return program;
    }
}
