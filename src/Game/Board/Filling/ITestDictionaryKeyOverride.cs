namespace Velk.Board.Filling;

/// <summary>Names the dictionary where a language service has no catalogue to name it.</summary>
public interface ITestDictionaryKeyOverride
{
    string? DictionaryKey { get; }
}
