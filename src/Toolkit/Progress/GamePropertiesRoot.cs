using System.Collections.Generic;
using Tervin.Quassel.Tools;

namespace Tervin.Trellan.Progress;

/// <summary>The journey as it is written in the content: sections of sets, in the order in which they are played.</summary>
[JsonSerializable]
public sealed class GamePropertiesRoot
{
    public List<SectionProperties> Sections = [];

    /// <summary>The section with which a second lap begins.</summary>
    public string SecondLap = "1";
}
