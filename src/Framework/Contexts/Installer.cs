namespace Tervin.Palvo.ServiceLocator;

/// <summary>An installer without settings, named by its class.</summary>
public abstract class Installer : IInstaller
{
    public abstract void Install(Context context);
}
