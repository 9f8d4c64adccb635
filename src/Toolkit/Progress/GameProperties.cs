using System.Collections.Generic;
using System.Globalization;
using Tervin.Quassel.Tools;

namespace Tervin.Trellan.Progress;

/// <summary>The journey as it is written in the content: sections of sets, in the order in which they are played.</summary>
[JsonSerializable]
public sealed class GamePropertiesRoot
{
    public List<SectionProperties> Sections = [];
}

[JsonSerializable]
public sealed class SectionProperties
{
    public string SectionID = "";
    public string MenuButtonColor = "";
    public List<SetProperties> Sets = [];

    internal int Id => int.Parse(SectionID, CultureInfo.InvariantCulture);
}

[JsonSerializable]
public sealed class SetProperties
{
    public string SetID = "";
    public string SectionID = "";
    public string GameCount = "";
    public string BackgroundImage = "";

    internal int Id => int.Parse(SetID, CultureInfo.InvariantCulture);

    /// <summary>What is no number is no level.</summary>
    internal int Levels => int.TryParse(GameCount, NumberStyles.Integer, CultureInfo.InvariantCulture, out var count) ? count : 0;
}
