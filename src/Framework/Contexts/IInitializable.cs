namespace Tervin.Palvo.ServiceLocator;

/// <summary>Called once, when the object has been given what it depends on.</summary>
public interface IInitializable
{
    void Initialize();
}
