using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;

namespace Tervin.Trellan.Rewards;

/// <summary>A gift such as "rocket:3|coin:40", with anything in it that the game knows: nobody may be told of one and get none.</summary>
public sealed class GiftText : SettingRule
{
    public override bool Allows(JsonObject value) => RewardStringParser.Parse(value.StringValue).Count > 0;
}
