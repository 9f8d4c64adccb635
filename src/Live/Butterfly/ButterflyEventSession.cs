namespace Velk.Butterfly;

/// <summary>What of a butterfly outlives a scene but not the program: it rests only while the game is open.</summary>
public sealed class ButterflyEventSession
{
    public ButterflyColor? WaitingColor { get; set; }

    public float WaitingRemainingSeconds { get; set; }
}
