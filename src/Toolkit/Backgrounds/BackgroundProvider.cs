using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Progress;

namespace Tervin.Trellan.Backgrounds;

/// <summary>Knows which scenery belongs to which set of levels.</summary>
public sealed class BackgroundProvider
{
    [Resolve] readonly GamePropertiesService _gameProperties = null!;
    [Resolve] readonly ProgressTracker _progress = null!;
    [Resolve] readonly LevelLoopService _loop = null!;

    /// <summary>The scenery of the place where the player is.</summary>
    public string? GetCurrent() => GetBySetId(_progress.CurrentSetId);

    public string? GetNext() => GetBySetId(GetNextSetId(_progress.CurrentSetId));

    public string? GetBySetId(int setId) => GetByName(_gameProperties.GetSet(setId)?.BackgroundImage);

    /// <summary>The name itself if the content has such a scenery.</summary>
    public string? GetByName(string? name) =>
        string.IsNullOrEmpty(name) || Resources.Load<VectorPicture>($"pictures/places/{name}") == null ? null : name;

    int GetNextSetId(int current) => _gameProperties.GetSet(current + 1) != null
        ? current + 1
        : _gameProperties.ResolveLevelPosition(_loop.LoopOffset).SetId;
}
