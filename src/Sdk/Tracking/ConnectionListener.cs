using Tervin.Engine;

namespace Tervin.Quassel.Core;

/// <summary>Watches whether the internet can be reached.</summary>
public static class ConnectionListener
{
    public static bool Reachable => Network.IsReachable;
}
