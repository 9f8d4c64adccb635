namespace Tervin.Quassel.Monetization.Internal.Max;

/// <summary>A phone is served by the same classes as everybody.</summary>
sealed class AssemblyLocatorAndroid : BaseAssemblyLocator;
