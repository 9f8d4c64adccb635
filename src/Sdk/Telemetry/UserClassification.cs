namespace Tervin.Quassel.GameData;

/// <summary>Sorts players early by what they do and buy.</summary>
public static class UserClassification
{
    internal static void Init()
    {
    }
}
