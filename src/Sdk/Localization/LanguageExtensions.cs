namespace Tervin.Quassel.GameData;

public static class LanguageExtensions
{
    /// <summary>Whether lines begin at the right.</summary>
    public static bool IsRtl(this Language language) => language is Language.Arabic or Language.Hebrew;
}
