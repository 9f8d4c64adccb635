using Tervin.Engine;
using Tervin.Palvo.View;

namespace Tervin.Palvo.Example;

public sealed class PopupView : Component
{
    public Label Text { get; set; } = null!;

    public Button Close { get; set; } = null!;

    /// <summary>The part that grows when the popup opens.</summary>
    public Transform Card { get; set; } = null!;
}
