using System.Numerics;

namespace Tervin.Engine;

/// <summary>One thing that the player did, as the window reports it. Places are pixels from the lower left.</summary>
public readonly record struct InputEvent(InputKind Kind)
{
    public int Pointer { get; init; }

    public PointerButton Button { get; init; }

    public Vector2 Position { get; init; }

    public Vector2 Scroll { get; init; }

    public Key Key { get; init; }

    /// <summary>It says nothing new: the key is being held, or it is Escape once more, so soon that both mean the same.</summary>
    public bool IsRepeat { get; init; }

    public bool Shift { get; init; }

    public bool Control { get; init; }

    public bool Alt { get; init; }

    public string? Text { get; init; }
}
