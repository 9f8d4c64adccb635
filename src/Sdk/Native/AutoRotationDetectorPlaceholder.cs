namespace Tervin.Quassel.Native;

/// <summary>The screen may always turn.</summary>
sealed class AutoRotationDetectorPlaceholder : BaseAutoRotationDetector
{
    public override bool AutoRotationEnabled => true;
}
