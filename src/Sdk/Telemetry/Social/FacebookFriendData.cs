using Tervin.Quassel.Tools;

namespace Tervin.Quassel.GameData;

/// <summary>A friend in the social network who plays, too.</summary>
[JsonSerializable]
public sealed class FacebookFriendData
{
    public string Id = "";
    public string Name = "";
    public string PictureUrl = "";
}
