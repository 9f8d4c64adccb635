namespace Tervin.Engine;

/// <summary>Tells the group around an object how to treat it. An object without one gets the size it prefers, or keeps its own.</summary>
public sealed class LayoutItem : Component
{
    /// <summary>Leaves the object wherever it is.</summary>
    public bool IsIgnored { get; set; }

    /// <summary>Keeps the size that the object has, whatever it prefers.</summary>
    public bool KeepsSize { get; set; }

    /// <summary>Above 0, the object shares the room that the others leave with all those that grow too.</summary>
    public float Grow { get; set; }
}
