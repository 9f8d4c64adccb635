namespace Tervin.Platform.Android;

/// <summary>From 28 on a phone knows what covers its screen.</summary>
sealed class SystemVersion
{
    public const int SDK_INT = 35;
}
