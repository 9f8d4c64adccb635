using System;

namespace Tervin.Platform.Android;

/// <summary>Work for another thread of the Java side.</summary>
public sealed class JavaRunnable(Action action) : JavaProxy(Interface)
{
    internal const string Interface = "java.lang.Runnable";

    public void Run() => action();
}
