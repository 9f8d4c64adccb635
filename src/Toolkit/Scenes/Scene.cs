namespace Tervin.Trellan.General;

/// <summary>The places of a game, whatever its scenes are called.</summary>
public enum Scene
{
    Unknown = -1,
    Unloaded = 0,
    Loader = 1,
    Menu = 2,
    Game = 3,
    DailyGame = 4,
    BonusGame = 5,
}
