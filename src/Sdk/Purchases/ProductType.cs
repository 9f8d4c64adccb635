namespace Tervin.Quassel.Monetization;

/// <summary>How long a product is owned: until it is used up, for good, or as long as it is paid for.</summary>
public enum ProductType
{
    Consumable = 0,
    NonConsumable = 1,
    Subscription = 2,
}
