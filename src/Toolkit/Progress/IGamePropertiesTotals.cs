namespace Tervin.Trellan.Progress;

/// <summary>How much there is to play.</summary>
public interface IGamePropertiesTotals
{
    int TotalLevelCount { get; }
}
