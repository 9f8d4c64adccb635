using System;

namespace Tervin.Quassel.GameData;

/// <summary>What a login asks for beyond the player's name.</summary>
[Flags]
public enum FacebookLoginFlags
{
    None = 0,
    FriendList = 1,
}
