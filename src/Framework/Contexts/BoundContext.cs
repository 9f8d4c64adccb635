namespace Tervin.Palvo.ServiceLocator;

/// <summary>Which root context stands above the context of a scene.</summary>
public enum BoundContext
{
    None = 0,
    Bootstrap = 1,
    Project = 2,
}
