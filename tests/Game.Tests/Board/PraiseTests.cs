using Tervin.Palvo.Tools;
using Velk.Board.Praise;
using Xunit;

namespace Velk.Tests.Game.Board;

public sealed class PraiseTests
{
    [Theory]
    [InlineData(2, 7, false, false, -1, true)]      // as long as the longest
    [InlineData(2, 3, true, false, -1, true)]       // the best word
    [InlineData(5, 7, true, false, -1, false)]      // the last word has a celebration of its own
    [InlineData(2, 7, true, false, 1, false)]       // right after a praise
    [InlineData(2, 7, true, true, -1, false)]       // while one is on the screen
    public void Praise_is_rare(int ordinal, int length, bool isBest, bool isOpen, int last, bool isPraised)
    {
        var decision = WonderfulBadgeDecisionEngine.Decide(new WonderfulBadgeDecisionInput
        {
            WordOrdinal = ordinal,
            TotalWordCount = 5,
            WordLength = length,
            LongestWordLength = 7,
            IsBestWord = isBest,
            BadgeAlreadyOpen = isOpen,
            LastTriggerOrdinal = last,
            ColorCount = 4,
            TextCount = 7,
            LastColorIndex = 2,
            LastTextIndex = -1,
            Rng = new PCGRandom(1),
        });

        Assert.Equal(isPraised, decision.ShouldFire);
        Assert.NotEqual(2, decision.ColorIndex);
    }
}
