/*
 * Defines the reports on opening the shop, opening one of its sections and buying an item.
 */
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;

public enum ShopSection
{
    /// <summary>
    /// None is -1, so Header is 0 and the count runs on to 7 for Extras. Reports carry the name,
    /// not the number.
    /// </summary>
    None = -1,
    Header,
    Offers,
    Bundles,
    BuyMorePayLess,
    DailyAvatar,
    Credits,
    Gems,
    Extras,
}

[JsonSerializable]
public sealed class ShopOpenedEvent(ScreenInternal screen, string buttonName) : CommonEventBase
{
    public string screen = screen.Name;
    /// <summary>
    /// The button that led to the shop is sent as "from".
    /// </summary>
    public string from = buttonName;

    public override string eventName => "shop_opened";
}

[JsonSerializable]
public sealed class ShopOpenSectionEvent(ShopSection sectionType) : CommonEventBase
{
    public string section = sectionType.ToString();

    public override string eventName => "shop_open_section";
}

[JsonSerializable]
public sealed class ShopPurchaseEvent(string shopItemId) : CommonEventBase
{
    public string itemId = shopItemId;

    public override string eventName => "shop_purchase";
}
