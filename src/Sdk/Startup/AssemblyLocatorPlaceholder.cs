namespace Tervin.Quassel.Core.Internal;

/// <summary>Serves every platform that has no services of its own.</summary>
sealed class AssemblyLocatorPlaceholder : BaseAssemblyLocator;
