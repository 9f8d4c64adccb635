using System;
using System.Collections.Generic;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.GameData;
using Tervin.Trellan.Progress;
using Velk.Reports;

namespace Velk.Modes.Bonus;

/// <summary>Tells reports how a round went.</summary>
public sealed class BonusLevelReport : ILevelReport
{
    [Resolve] readonly ProgressTracker _progress = null!;
    [Resolve] readonly BonusLevelController _round = null!;

    public string Mode => "Bonus";

    public int Level => _progress.CurrentLevel;

    public IEnumerable<EventParam> GetEndParams() =>
    [
        new("target", _round.LastTarget),
        new("seconds_left", (int)MathF.Ceiling(_round.LastRemainingSeconds)),
        new("words_left", Math.Max(0, _round.LastTarget - _round.LastFoundCount)),
        new("bonus_level", _round.LastCompletedLevel),
    ];
}
