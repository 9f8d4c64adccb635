namespace Tervin.Quassel.GameData;

/// <summary>Sorts players early by what they do and buy.</summary>
public static class UserClassification
{
    public static EarlyUserClass EarlyClass => EarlyUserClass.None;

    internal static string GetServiceLog() => $"early class: {EarlyClass}";

    internal static void Init()
    {
    }
}
