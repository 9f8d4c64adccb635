/*
 * One set of levels, whose numbers arrive as text and are parsed on each access.
 */
using System.Globalization;
using Tervin.Quassel.Tools;

namespace Tervin.Trellan.Progress;

[JsonSerializable]
public sealed class SetProperties
{
    public string SetID = "";
    public string SectionID = "";
    public string GameCount = "";
    public string BackgroundImage = "";

    /// <summary>
    /// Throws on text that is no integer, whereas Levels falls back to 0.
    /// </summary>
    public int Id => int.Parse(SetID, CultureInfo.InvariantCulture);

    /// <summary>What is no number is no level.</summary>
    public int Levels => int.TryParse(GameCount, NumberStyles.Integer, CultureInfo.InvariantCulture, out var count) ? count : 0;
}
