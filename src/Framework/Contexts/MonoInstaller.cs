using Tervin.Engine;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>An installer that stands in the scene and can bind what stands beside it.</summary>
public abstract class MonoInstaller : Component, IInstaller
{
    public abstract void Install(Context context);
}
