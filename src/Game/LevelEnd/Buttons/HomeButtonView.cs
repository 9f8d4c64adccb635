/*
 * Holds the button that HomeButtonViewController binds to the way to the menu.
 */
using Tervin.Engine;
using Tervin.Palvo.View;

namespace Velk.LevelEnd;

public sealed class HomeButtonView : Component
{
    public Button Button { get; set; } = null!;
}
