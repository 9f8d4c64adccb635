using Tervin.Engine;

namespace Tervin.Quassel.Tools;

/// <summary>The SDK's own dice. They roll as the framework's do, which it cannot see.</summary>
public sealed class PCGRandom : SeededDice
{
    static PCGRandom? _DefaultInstance;

    public PCGRandom()
    {
    }

    public PCGRandom(int seed) : base(seed)
    {
    }

    /// <summary>For draws that nobody has to repeat.</summary>
    public static PCGRandom Default => _DefaultInstance ??= new PCGRandom();
}
