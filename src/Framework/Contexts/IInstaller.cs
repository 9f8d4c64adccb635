namespace Tervin.Palvo.ServiceLocator;

/// <summary>Tells a context which services, events, streams and timers it has.</summary>
public interface IInstaller
{
    void Install(Context context);
}
