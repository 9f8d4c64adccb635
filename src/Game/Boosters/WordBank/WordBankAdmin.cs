/*
 * Offers testers the bank's progress to read, set, fill or empty. Each change goes through the
 * tracker's SetProgress, and filling uses the target that the tracker has at that moment.
 */
using Tervin.Palvo.ServiceLocator;

namespace Velk.Boosters.WordBank;

/// <summary>Lets testers fill the bank.</summary>
public sealed class WordBankAdmin
{
    [Resolve] readonly WordBankTracker _tracker = null!;

    [AdminValue("WordBank/Progress")]
    public int Progress
    {
        get => _tracker.Progress;
        set => _tracker.SetProgress(value);
    }

    [AdminMethod("WordBank/Mark Ready To Collect")]
    public void Fill() => _tracker.SetProgress(_tracker.ObjectiveTarget);

    [AdminMethod("WordBank/Reset")]
    public void Reset() => _tracker.SetProgress(0);
}
