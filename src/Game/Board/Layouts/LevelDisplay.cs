/*
 * Holds the caption and number labels of the level display; the installer's template creates them
 * and the controller fills them.
 */
using Tervin.Engine;
using Tervin.Palvo.Factory;

namespace Velk.Board.Layouts;

/// <summary>The number of the level.</summary>
public sealed class LevelDisplay : Component
{
    public Label LevelText { get; internal set; } = null!;

    public Label LevelLabel { get; internal set; } = null!;

    public sealed class Factory : ObjectFactory<LevelDisplay>;
}
