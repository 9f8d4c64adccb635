using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Tervin.Trellan.Backgrounds;

/// <summary>What a scene lays over its place, such as the season; all controls lie above it.</summary>
public sealed class BackgroundView : Component
{
    public static readonly Template<BackgroundView> Template = new(nameof(BackgroundView), static (view, _) => view.Transform.Fill());

    /// <summary>Lays cut paper around the place.</summary>
    public void SetSeason(VectorPicture paper) => new Ui(Object).Corners(paper);

    public void FadeSeason(float duration) => Object.Add<Group>().FadeTo(0, duration).InRealTime();
}
