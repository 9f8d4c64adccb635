namespace Tervin.Palvo.ServiceLocator;

/// <summary>An installer with settings of its own, made once and shared by every context that lists it.</summary>
public abstract class ScriptableObjectInstaller : IInstaller
{
    public abstract void Install(Context context);
}
