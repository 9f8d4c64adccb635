using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Tervin.Trellan.Backgrounds;

/// <summary>The place behind a scene.</summary>
public sealed class BackgroundView : Component
{
    public static readonly Template<BackgroundView> Template = new(nameof(BackgroundView), static (view, _) => view.Transform.Fill());

    public Place? Place { get; private set; }

    /// <summary>Shows a scenery by its name.</summary>
    public void SetBackground(string scenery)
    {
        Place?.Object.DestroyNow();
        Place = new Ui(Object).Place(scenery);
    }
}
