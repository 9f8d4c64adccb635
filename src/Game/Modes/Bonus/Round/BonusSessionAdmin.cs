using System.Globalization;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Levels;

namespace Velk.Modes.Bonus;

/// <summary>Lets testers end a round, and turn its clock.</summary>
public sealed class BonusSessionAdmin
{
    const float Step = 10;

    [Resolve] readonly BonusTimerService _timer = null!;

    [AdminValue("Bonus/Remaining Seconds")]
    string RemainingSeconds => string.Create(CultureInfo.InvariantCulture, $"{_timer.Remaining:0}/{_timer.Allotted:0}");

    [AdminMethod("Bonus/Complete Level")]
    void CompleteLevel() => this.SendEvent(new BonusWordsFoundEvent());

    [AdminMethod("Bonus/Expire Timer")]
    void ExpireTimer() => _timer.Tick(_timer.Remaining);

    [AdminMethod("Bonus/+10 Seconds")]
    void AddSeconds() => _timer.Extend(Step);

    [AdminMethod("Bonus/-10 Seconds")]
    void TakeSeconds() => _timer.Tick(Step);
}
