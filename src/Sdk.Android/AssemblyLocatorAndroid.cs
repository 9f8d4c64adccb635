namespace Tervin.Quassel.Core.Internal;

/// <summary>Names the classes that ask a phone; where there is none yet, the placeholder stays.</summary>
sealed class AssemblyLocatorAndroid : BaseAssemblyLocator;
