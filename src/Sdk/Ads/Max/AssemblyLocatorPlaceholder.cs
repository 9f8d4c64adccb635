namespace Tervin.Quassel.Monetization.Internal.Max;

/// <summary>Serves every platform without an ad network of its own.</summary>
sealed class AssemblyLocatorPlaceholder : BaseAssemblyLocator;
