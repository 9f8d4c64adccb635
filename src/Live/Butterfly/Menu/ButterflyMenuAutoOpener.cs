using Tervin.Palvo.ServiceLocator;

namespace Velk.Butterfly;

/// <summary>Shows a gift that waits to whoever comes into the menu, once.</summary>
public sealed class ButterflyMenuAutoOpener : IInitializable
{
    [Resolve] readonly ButterflyEventConfig _config = null!;
    [Resolve] readonly ButterflyEventController _butterfly = null!;
    [Resolve] readonly ButterflyEventDataManager _data = null!;

    public void Initialize()
    {
        if (_config.AutoOpen && _butterfly.State == ButterflyState.Ready && !_data.Data.AutoOpened)
            this.SendEvent(new ButterflyEventOpenCommand());
    }
}
