namespace Tervin.Palvo.ServiceLocator;

/// <summary>Called when the context of the service ends.</summary>
public interface IDismissible
{
    void Dismiss();
}
