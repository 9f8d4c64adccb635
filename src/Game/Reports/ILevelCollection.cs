namespace Velk.Reports;

/// <summary>Something that the words of a level carry besides their letters. A level without it has nobody who answers.</summary>
public interface ILevelCollection
{
    int CollectedThisLevel { get; }
}
