namespace Tervin.Engine;

/// <summary>Whether the internet counts as reachable: a setting, on by default.</summary>
public static class Network
{
    public static bool IsReachable { get; set; } = true;
}
