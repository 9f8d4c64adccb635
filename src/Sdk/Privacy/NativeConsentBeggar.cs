namespace Tervin.Quassel.Monetization;

/// <summary>Asks again for the permission to track.</summary>
public static class NativeConsentBeggar
{
    internal static void Init()
    {
    }
}
