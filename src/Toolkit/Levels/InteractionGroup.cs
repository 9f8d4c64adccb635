namespace Tervin.Trellan.Levels;

/// <summary>What the player touches in a level.</summary>
public enum InteractionGroup
{
    /// <summary>Buttons and boosters.</summary>
    UI = 0,

    /// <summary>The board.</summary>
    Game = 1,
}
