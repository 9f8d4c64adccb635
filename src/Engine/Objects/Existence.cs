using System.Diagnostics.CodeAnalysis;

namespace Tervin.Engine;

/// <summary>The one test for "is it still there": a destroyed object counts as absent.</summary>
public static class Existence
{
    public static bool Exists([NotNullWhen(true)] this SceneObject? value) => value is { IsDestroyed: false };

    public static bool Exists([NotNullWhen(true)] this Component? value) => value is { Object.IsDestroyed: false, IsRemoved: false };
}
