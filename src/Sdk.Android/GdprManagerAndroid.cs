namespace Tervin.Quassel.Monetization;

/// <summary>Asks whom the law concerns.</summary>
sealed class GdprManagerAndroid : BaseGdprManager;
