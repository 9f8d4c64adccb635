namespace Tervin.Palvo.Tools;

/// <summary>Makes a number out of a text that is the same on every computer and in every run, as a seed has to be.</summary>
public static class LastingHash
{
    public const uint Start = 2166136261;

    public static uint Of(string text)
    {
        var hash = Start;
        foreach (var letter in text)
            hash = Add(hash, letter);
        return hash;
    }

    public static uint Add(uint hash, int value) => unchecked((hash ^ (uint)value) * 16777619);
}
