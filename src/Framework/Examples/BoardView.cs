using Tervin.Engine;
using Tervin.Palvo.View;

namespace Tervin.Palvo.Example;

/// <summary>A view only names its parts; its template makes them.</summary>
public sealed class BoardView : Component
{
    public Label Time { get; set; } = null!;

    public Label Coins { get; set; } = null!;

    public Button Find { get; set; } = null!;

    public Transform List { get; set; } = null!;
}
