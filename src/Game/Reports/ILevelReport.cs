using System.Collections.Generic;
using Tervin.Quassel.GameData;

namespace Velk.Reports;

/// <summary>What a mode adds to the reports about its levels. Levels of the journey need none.</summary>
public interface ILevelReport
{
    /// <summary>Names the mode, also where the time in its levels is kept.</summary>
    string Mode { get; }

    /// <summary>The number by which reports know the level.</summary>
    int Level { get; }

    /// <summary>What is told at its end.</summary>
    IEnumerable<EventParam> GetEndParams();
}
