/*
 * Texts for one section and its sets, found by the number in SectionID.
 */
using System.Collections.Generic;
using Tervin.Quassel.Tools;

namespace Tervin.Trellan.Progress;

[JsonSerializable]
public sealed class SectionLocalization
{
    public string SectionID = "";
    public string Title = "";
    public List<SetLocalization> Sets = [];
}
