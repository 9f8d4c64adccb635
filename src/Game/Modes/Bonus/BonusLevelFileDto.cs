using System.Collections.Generic;
using Tervin.Quassel.Tools;

namespace Velk.Modes.Bonus;

/// <summary>A file of bonus levels.</summary>
[JsonSerializable]
public sealed class BonusLevelFileDto
{
    public List<BonusLevelDto?>? BonusLevels = [];
}
