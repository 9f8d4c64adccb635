using Tervin.Quassel.Tools;

namespace Tervin.Quassel.GameData.Internal;

/// <summary>The share of players that sends an event when one of its values fits.</summary>
[JsonSerializable]
sealed class ParamRate
{
    public string value = "";
    public int rate;
}
