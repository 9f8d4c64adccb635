using Tervin.Palvo.ServiceLocator;

namespace Velk.Menu;

/// <summary>Decides what stands at the head of the menu.</summary>
public sealed class HeaderHeadlineCoordinator : IInitializable
{
    [Resolve] readonly AnimatedLogoViewController _logo = null!;

    public void Initialize() => _logo.Open();
}
