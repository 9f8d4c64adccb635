/*
 * Holds the texts of sections and their sets as read from the content of one language;
 * GamePropertiesService indexes them by number and reads them anew when the language changes.
 */
using System.Collections.Generic;
using Tervin.Quassel.Tools;

namespace Tervin.Trellan.Progress;

/// <summary>What a player reads about the journey, in one language.</summary>
[JsonSerializable]
public sealed class GameDataRoot
{
    public List<SectionLocalization> Sections = [];
}

[JsonSerializable]
public sealed class SectionLocalization
{
    public string SectionID = "";
    public string Title = "";
    public List<SetLocalization> Sets = [];
}

[JsonSerializable]
public sealed class SetLocalization
{
    /// <summary>
    /// Has to be an integer, since LoadTexts parses it as key; a repeated number replaces the
    /// earlier set.
    /// </summary>
    public string SetID = "";
    public string SetName = "";
    public string SetFullName = "";
    public string TopText = "";
    public string BottomText = "";
    public string TotalLevelCount = "";
}
