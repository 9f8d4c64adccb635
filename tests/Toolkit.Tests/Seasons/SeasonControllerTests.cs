/*
 * Checks which theme a period of dates gets and whether the pictures for the seasons are complete.
 * The first test hands start and end to ResolveTheme on a fresh controller and compares the whole
 * SeasonTheme. The second turns each season into a file name with SeasonToKey and reads that
 * picture from the content folder.
 */
using System;
using System.Globalization;
using System.IO;
using Tervin.Engine;
using Tervin.Trellan.Seasons;
using Xunit;

namespace Velk.Tests.Toolkit.Seasons;

public sealed class SeasonControllerTests
{
    /// <summary>
    /// The first day decides the season: 31 August to 2 September is still summer, 1 to 2 September
    /// is autumn. A celebration wins only if its day is inside: 12 to 16 February gives valentines,
    /// 15 to 18 February gives winter.
    /// </summary>
    [Theory]
    [InlineData("2026-06-09", "2026-06-10", "worldCup", true)]
    [InlineData("2026-07-21", "2026-07-25", "summer", false)]
    [InlineData("2026-02-12", "2026-02-16", "valentines", true)]
    [InlineData("2026-02-15", "2026-02-18", "winter", false)]
    [InlineData("2025-12-30", "2026-01-02", "winter", false)]
    [InlineData("2025-12-30", "2026-02-14", "valentines", true)]   // the day lies in the second of two years
    [InlineData("2026-12-25T18:00", "2026-12-25T20:00", "christmas", true)]
    [InlineData("2026-08-31", "2026-09-02", "summer", false)]
    [InlineData("2026-09-01", "2026-09-02", "autumn", false)]
    [InlineData("2026-11-30", "2026-12-01", "autumn", false)]
    [InlineData("2026-03-01", "2026-03-08", "spring", false)]
    public void A_period_looks_like_its_celebration_or_like_the_season_it_begins_in(string start, string end, string key, bool special) =>
        Assert.Equal(new SeasonTheme(key, special), new SeasonController().ResolveTheme(Date(start), Date(end)));

    [Fact]
    public void Every_season_has_paper_for_each_corner_of_the_window()
    {
        // Going through the enum makes a newly added season fail here until it has its picture.
        foreach (var season in Enum.GetValues<Season>())
        {
            var paper = VectorPicture.Read(File.ReadAllBytes(Path.Combine(ContentFolder.Find(), "pictures", "seasons", SeasonController.SeasonToKey(season) + ".picture")));
            // The list is compared in order, so the layers must also be stored in this order.
            Assert.Equal(["top-left", "top-right", "bottom-left", "bottom-right"], paper.LayerNames);
        }
    }

    static DateTime Date(string text) => DateTime.Parse(text, CultureInfo.InvariantCulture);
}
