namespace Tervin.Trellan.Levels;

/// <summary>The kind of a level, and how many levels of that kind came before it.</summary>
public readonly record struct DifficultyInfo(char Letter, int OccurrenceIndex);
