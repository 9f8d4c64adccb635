namespace Tervin.Quassel.Native;

/// <summary>Knows whether the device currently lets the screen turn.</summary>
abstract class BaseAutoRotationDetector
{
    public abstract bool AutoRotationEnabled { get; }
}
