namespace Tervin.Palvo.ServiceLocator;

/// <summary>Called every frame, for the services of a context.</summary>
public interface IRefreshable
{
    void Refresh();
}
