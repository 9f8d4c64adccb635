using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Core;
using Tervin.Trellan.Items;
using Tervin.Trellan.Levels;
using Tervin.Trellan.Progress;

namespace Velk.Board.Session;

/// <summary>Ends a level of the journey: what it earned and the way to the next one are safe before anything is shown.</summary>
public sealed class LevelCompletionHandler : IInitializable, IDismissible
{
    const string VOYAGE_SOURCE = "level_end";

    [Resolve] readonly ILevelSessionSummary _summary = null!;
    [Resolve] readonly ImmediateInventory _immediateInventory = null!;
    [Resolve] readonly ProgressAdvanceService _advance = null!;

    public void Initialize() => this.FollowEvent<AllWordsFoundEvent>(Complete);

    public void Dismiss() => this.UnfollowEvent<AllWordsFoundEvent>(Complete);

    // All or nothing: a power cut in between must not cost the level, nor give its points twice.
    void Complete() => PersistentData.SaveTogether(End);

    void End()
    {
        _immediateInventory.Add<VoyageInventoryItem>(_summary.FoundWordsCount, VOYAGE_SOURCE);
        // The first to follow still see the progress of this level; the others go on after all this.
        this.PlayStream(new LevelCompletedStream());
        _advance.AdvanceCurrentLevel();
        _summary.Clear();
    }
}
