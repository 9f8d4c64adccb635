/*
 * Treats the law as never applicable, so GdprManager opens its popup only when forced.
 */
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.Monetization;

/// <summary>Asks nobody.</summary>
sealed class GdprManagerPlaceholder : BaseGdprManager
{
    public override bool IsGDPRApplicable(LocationData locationData) => false;
}
