using Tervin.Palvo.ServiceLocator;

namespace Velk.Redeem;

/// <summary>Opens the card for gift codes.</summary>
public sealed class RedeemOpenCommand : Event;
