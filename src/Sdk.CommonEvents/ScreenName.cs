/*
 * Holds the fixed set of screens whose names go into events such as GameCurrencyChangeEvent and
 * ShopOpenedEvent. Those events copy the text, not the object, so the text in quotes is what
 * reports see.
 */
using Tervin.Quassel.GameData;

/// <summary>The screens that reports know by the same name in every game.</summary>
public sealed class ScreenName : ScreenInternal
{
    public static readonly ScreenName Menu = new("Menu");
    public static readonly ScreenName Game = new("Game");
    public static readonly ScreenName GameOver = new("GameOver");
    public static readonly ScreenName QuitGame = new("QuitGame");
    public static readonly ScreenName SelectableGift = new("SelectableGift");
    public static readonly ScreenName LevelSuccess = new("LevelSuccess");
    public static readonly ScreenName FortuneWheel = new("FortuneWheel");
    public static readonly ScreenName ExtraWord = new("ExtraWord");
    public static readonly ScreenName Pause = new("Pause");
    public static readonly ScreenName Settings = new("Settings");
    public static readonly ScreenName Shop = new("Shop");
    public static readonly ScreenName Profile = new("Profile");
    public static readonly ScreenName Leaderboard = new("Leaderboard");
    public static readonly ScreenName Achievements = new("Achievements");
    /// <summary>
    /// The member and its text differ: reports receive "DailyMeta", the same word as the LevelMode
    /// member.
    /// </summary>
    public static readonly ScreenName DailyChallenge = new("DailyMeta");
    public static readonly ScreenName Tournament = new("Tournament");
    public static readonly ScreenName Tutorial = new("Tutorial");
    public static readonly ScreenName Background = new("Background");

    /// <summary>
    /// Being private, the constructor lets only this class create instances, so a new common screen
    /// needs a field above.
    /// </summary>
    ScreenName(string name) : base(name)
    {
    }
}
