using System.Collections.Generic;
using Tervin.Quassel.Tools;

namespace Tervin.Trellan.Progress;

/// <summary>What a player reads about the journey, in one language.</summary>
[JsonSerializable]
public sealed class GameDataRoot
{
    public List<SectionLocalization> Sections = [];
}
