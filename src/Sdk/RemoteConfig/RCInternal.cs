namespace Tervin.Quassel.GameData;

/// <summary>The key of a value that can be changed without a new version of the program.</summary>
public class RCInternal(string value, string category, bool isUsed)
{
    public bool IsUsed() => isUsed;

    /// <summary>Where the administration panel lists it.</summary>
    public string GetCategory() => category;

    public override string ToString() => value;
}
