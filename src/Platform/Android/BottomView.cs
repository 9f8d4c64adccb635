using System.Numerics;
using Tervin.Engine;

namespace Tervin.Platform.Android;

/// <summary>An invisible strip along the lower edge that takes all touches.</summary>
sealed class BottomView
{
    /// <summary>Above the game, below a banner and its button.</summary>
    const int Layer = 48;

    SceneObject? _view;

    /// <param name="owner">There is only one window to cover.</param>
    public BottomView(Activity owner)
    {
    }

    /// <param name="height">In pixels.</param>
    public void CreateView(int height)
    {
        var canvas = new SceneObject("BottomView");
        canvas.Persist();
        canvas.Add<Canvas>().Layer = Layer;
        var strip = new SceneObject("Strip", canvas).Add<HitArea>();
        strip.Transform.AnchorMin = Vector2.Zero;
        strip.Transform.AnchorMax = new Vector2(1, (float)height / Screen.Pixels.Y);
        strip.Transform.SizeDelta = Vector2.Zero;
        _view = canvas;
    }

    public void DestroyView() => _view?.Destroy();

    public void ShowView() => SetActive(true);

    public void HideView() => SetActive(false);

    void SetActive(bool isActive)
    {
        if (_view != null)
            _view.Active = isActive;
    }
}
