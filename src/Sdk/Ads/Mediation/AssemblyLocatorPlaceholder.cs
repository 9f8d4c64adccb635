namespace Tervin.Quassel.Monetization.Internal;

/// <summary>Serves every platform that has no such classes of its own.</summary>
sealed class AssemblyLocatorPlaceholder : BaseAssemblyLocator;
