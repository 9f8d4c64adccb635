using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Items;
using Tervin.Trellan.Levels;
using Tervin.Trellan.Progress;
using Velk.Board.Session;

namespace Velk.Modes.Bonus;

/// <summary>What the end of a bonus round means for the journey: it goes on behind the level whose place the round took.</summary>
public sealed class BonusLevelCompletionHandler : IInitializable, IDismissible
{
    const string VOYAGE_SOURCE = "level_end";

    [Resolve] readonly BonusLevelController _round = null!;
    [Resolve] readonly BonusScheduleService _schedule = null!;
    [Resolve] readonly ImmediateInventory _earned = null!;
    [Resolve] readonly ProgressAdvanceService _advance = null!;
    [Resolve] readonly LevelSessionTracker _session = null!;

    public void Initialize()
    {
        this.FollowEvent<BonusWordsFoundEvent>(Complete);
        _round.LevelEnded += End;
    }

    public void Dismiss()
    {
        this.UnfollowEvent<BonusWordsFoundEvent>(Complete);
        _round.LevelEnded -= End;
    }

    void Complete()
    {
        _round.CompleteLevel();
        this.SendEvent(new AllWordsFoundEvent());
    }

    void End(bool allCompleted)
    {
        _schedule.MarkConsumed();
        if (_round.LastFoundCount > 0)
            _earned.Add<VoyageInventoryItem>(_round.LastFoundCount, VOYAGE_SOURCE);
        this.PlayStream(new LevelCompletedStream());
        _advance.AdvanceCurrentLevel();
        _session.Clear();
        if (!allCompleted)
            this.SendEvent(new LevelTimedOutEvent());
    }
}
