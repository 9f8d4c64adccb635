/*
 * Adds one to a statistic for each find, "word" for a found word and "extra_word" for a new bonus
 * word. A repeated bonus word has an event of its own, which is not followed here.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Statistics;

namespace Velk.Board.Session;

/// <summary>Counts the words that the player finds.</summary>
public sealed class SessionStatsRecorder : IInitializable, IDismissible
{
    [Resolve] readonly StatsService _stats = null!;

    public void Initialize()
    {
        this.FollowEvent<IWordFoundEvent>(CountWord);
        this.FollowEvent<BonusWordFoundEvent>(CountBonusWord);
    }

    public void Dismiss()
    {
        this.UnfollowEvent<IWordFoundEvent>(CountWord);
        this.UnfollowEvent<BonusWordFoundEvent>(CountBonusWord);
    }

    void CountWord() => _stats.Record("word", 1);

    void CountBonusWord() => _stats.Record("extra_word", 1);
}
