/*
 * One section of the journey with its sets in playing order; Id throws when SectionID is no
 * integer.
 */
using System.Collections.Generic;
using System.Globalization;
using Tervin.Quassel.Tools;

namespace Tervin.Trellan.Progress;

[JsonSerializable]
public sealed class SectionProperties
{
    public string SectionID = "";
    public string MenuButtonColor = "";
    public List<SetProperties> Sets = [];

    public int Id => int.Parse(SectionID, CultureInfo.InvariantCulture);
}
