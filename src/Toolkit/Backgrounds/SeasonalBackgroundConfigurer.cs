using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Seasons;

namespace Tervin.Trellan.Backgrounds;

/// <summary>Decorates the place with the season: whoever comes home in March finds blossom there.</summary>
/// <param name="resourcePathTemplate">Where the drawings are; "{season}" stands for the season's name.</param>
public sealed class SeasonalBackgroundConfigurer(string resourcePathTemplate) : IInitializable
{
    [Resolve] readonly SeasonController _seasonController = null!;
    [Resolve] readonly BackgroundViewController _background = null!;

    public void Initialize()
    {
        var path = resourcePathTemplate.Replace("{season}", SeasonController.SeasonToKey(_seasonController.GetCurrentSeason()));
        if (Resources.Load<VectorPicture>(path) is { } paper)
            _background.SetSeason(paper);
        else
            ConsoleLog.Warning($"[SeasonalBackgroundConfigurer] Sprite not found at '{path}'");
    }
}
