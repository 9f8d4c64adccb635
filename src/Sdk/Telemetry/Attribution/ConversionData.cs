using Tervin.Quassel.Tools;

namespace Tervin.Quassel.GameData;

/// <summary>The campaign that has brought a player. What is not known is missing.</summary>
[JsonSerializable]
public sealed class ConversionData
{
    [JsonAlias("ref"), JsonIgnoreIfDefaultValue]
    public string? ReferrerID;

    [JsonAlias("cp"), JsonIgnoreIfDefaultValue]
    public string? CampaignName;

    [JsonAlias("ms"), JsonIgnoreIfDefaultValue]
    public string? MediaSource;

    [JsonAlias("st"), JsonIgnoreIfDefaultValue]
    public string? SiteId;

    [JsonAlias("rt"), JsonIgnoreIfDefaultValue]
    public string? RetargetingType;

    [JsonAlias("ag"), JsonIgnoreIfDefaultValue]
    public string? Agency;

    /// <summary>Such as "Organic" for whoever found the game without a campaign.</summary>
    [JsonAlias("s"), JsonIgnoreIfDefaultValue]
    public string? AFStatus;

    [JsonAlias("int"), JsonIgnoreIfDefaultValue]
    public string? InstallTime;

    [JsonAlias("clt"), JsonIgnoreIfDefaultValue]
    public string? ClickTime;

    /// <summary>What the campaign has paid for the player.</summary>
    [JsonAlias("cpi")]
    public double CPI;

    [JsonAlias("ch"), JsonIgnoreIfDefaultValue]
    public string? Channel;
}
