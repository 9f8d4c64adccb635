using Tervin.Quassel.Core.Internal;

namespace Tervin.Quassel.Tools;

/// <summary>The hidden administration mode; always on in development builds.</summary>
public static class SuperUser
{
    public static bool IsActive() => Initializer.IsDebug;

    public static bool VerboseModeActive() => false;
}
