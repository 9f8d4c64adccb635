/*
 * Reads the system setting accelerometer_rotation afresh at every call; only 1 counts as on, and a
 * missing setting gives the default 0, so off.
 */
namespace Tervin.Quassel.Native;

/// <summary>Asks a phone whether its screen is locked.</summary>
sealed class AutoRotationDetectorAndroid : BaseAutoRotationDetector
{
    public override bool AutoRotationEnabled
    {
        get
        {
            using var resolver = NativeBridgeAndroid.Context.Call<Platform.Android.JavaObject>("getContentResolver");
            return NativeBridgeAndroid.CallStaticMethod<int>("android.provider.Settings$System", "getInt", resolver, "accelerometer_rotation", 0) == 1;
        }
    }
}
