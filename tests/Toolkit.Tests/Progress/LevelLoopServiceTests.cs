/*
 * Checks how levels beyond the last one are mapped back into the journey, first with plain numbers
 * and then with the offset that the journey's own data yields.
 */
using Tervin.Engine;
using Tervin.Trellan.Progress;
using Xunit;

namespace Velk.Tests.Toolkit.Progress;

public sealed class LevelLoopServiceTests
{
    /// <summary>
    /// The stretch that repeats is total minus offset, 5000 - 1314 = 3686 levels, so 5001 and 5001
    /// + 3686 = 8687 both land on 1315.
    /// </summary>
    [Theory]
    [InlineData(5000, 1314, 5000, 5000)]
    [InlineData(5000, 1314, 5001, 1315)]
    [InlineData(5000, 1314, 8687, 1315)]
    [InlineData(1000, 100, 1900, 1000)]
    [InlineData(1000, 1000, 1001, 1001)]   // nothing is left to repeat
    [InlineData(0, 0, 7, 7)]
    public void After_the_last_level_play_goes_on_from_the_offset(int total, int offset, int playerLevel, int expected) =>
        Assert.Equal(expected, new LevelLoopService(new(offset), new Totals(total)).GetEffectiveLevel(playerLevel));

    [Fact]
    public void A_second_lap_begins_where_the_journey_says_however_many_places_come_before()
    {
        Resources.Register("GameData/gameproperties", """
            {"SecondLap":"2","Sections":[{"SectionID":"1","Sets":[{"GameCount":"3"},{"GameCount":"4"}]},{"SectionID":"2","Sets":[{"GameCount":"5"}]}]}
            """);
        // Section 1 lies before the lap's start and its sets hold 3 + 4 = 7 levels.
        Assert.Equal(7, LevelLoopConfig.OfJourney().LoopOffset);
    }

    sealed record Totals(int TotalLevelCount) : IGamePropertiesTotals;
}
