/*
 * Texts for one set, which GamePropertiesService finds by the number parsed from SetID.
 */
using Tervin.Quassel.Tools;

namespace Tervin.Trellan.Progress;

[JsonSerializable]
public sealed class SetLocalization
{
    public string SetID = "";
    public string SetName = "";
    public string SetFullName = "";
    public string TopText = "";
    public string BottomText = "";
    public string TotalLevelCount = "";
}
