/*
 * Defines the reports about currencies and boosters, with the enums that fill them. A caller
 * creates an event with typed values; the constructor copies them into public fields, turning
 * enums into their names, and eventName tells which report it is.
 */
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;

/// <summary>
/// The reports carry these names as text: Hint is sent as "Hint". Renaming a member therefore
/// changes the reported value, while reordering does not.
/// </summary>
public enum GameCurrencyType
{
    MainCurrency,
    SecondaryCurrency,
    Hint,
    Hammer,
    Rocket,
    MoveBack,
    TripleWildCard,
    Pinwheel,
    CandyCard,
}

/// <summary>Why the player has more or less of a currency.</summary>
public enum CurrencyChangeReason
{
    Booster,
    ProfileAvatar,
    MainCurrency,
    SecondaryCurrency,
    Redeem,
    ExtraWord,
    ExtraWordReward,
    LevelComplete,
    Hidden,
    InGameRewarded,
    MenuRewarded,
    Tutorial,
    ProPopup,
    CoinRefill,
    BonusWord,
    TournamentReward,
    FreeWheelSpin,
    SpecialWheel,
    DailyGift,
    WeeklyGift,
    WelcomeGift,
    CatchableGift,
    MonthlyOffer,
    ShopPurchase,
    ShopDailyFree,
    ShopDailyRewarded,
    DailyQuest,
    DailyMetaGift,
    WeeklyQuestGift,
}

public enum UserCoinSegment
{
    Poor,
    Normal,
    Rich,
}

[JsonSerializable]
public sealed class GameCurrencyChangeEvent(
    GameCurrencyType currency, int value, int final, CurrencyChangeReason reason, string reasonId, ScreenInternal screen) : CommonEventBase
{
    /// <summary>
    /// In these initializers the right-hand name is the constructor's parameter, not the field, so
    /// an enum comes in and a text is kept.
    /// </summary>
    [JsonAlias("cur")] public string currency = currency.ToString();
    public int value = value;
    public int final = final;
    public string reason = reason.ToString();
    public string reasonId = reasonId;
    /// <summary>
    /// Only the screen's name is kept. A null screen fails here, when the event is created.
    /// </summary>
    public string screen = screen.Name;

    public override string eventName => "game_currency_change";
}

[JsonSerializable]
public sealed class UserCoinSegmentationEvent(UserCoinSegment segment) : CommonEventBase
{
    public string segment = segment.ToString();

    public override string eventName => "user_coin_segmentation";
}

[JsonSerializable]
public sealed class BoosterUsedEvent(GameCurrencyType boosterId, LevelMode levelMode, int levelId) : CommonEventBase
{
    /// <summary>
    /// Boosters share the enum of the currencies, and nothing here turns away a member such as
    /// MainCurrency.
    /// </summary>
    public string boosterId = boosterId.ToString();
    public string levelMode = levelMode.ToString();
    public int levelId = levelId;

    public override string eventName => "booster_used";
}

[JsonSerializable]
public sealed class BoosterFirstPaidEvent(GameCurrencyType boosterId, LevelMode levelMode, int levelId) : CommonEventBase
{
    public string boosterId = boosterId.ToString();
    public string levelMode = levelMode.ToString();
    public int levelId = levelId;

    public override string eventName => "booster_first_paid";
}
