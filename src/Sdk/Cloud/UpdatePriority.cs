namespace Tervin.Quassel.Tools;

/// <summary>How soon a change of a stored key goes up.</summary>
public enum UpdatePriority
{
    Secondary = 0,
    Primary = 1,
}
