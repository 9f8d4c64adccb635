namespace Tervin.Quassel.GameData;

/// <summary>The keys that games use, each spelled here and nowhere else.</summary>
public sealed class RC : RCInternal
{
    public static readonly RC level_type_config = new(nameof(level_type_config), "Others", isUsed: true);
    public static readonly RC settings_config = new(nameof(settings_config), "Others", isUsed: true);

    RC(string value, string category, bool isUsed) : base(value, category, isUsed)
    {
    }
}
