using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;

namespace Velk.WeeklyEvent;

/// <summary>Shows the event to whoever comes into the menu, once in each of its phases.</summary>
public sealed class WeeklyEventAutoOpener : IInitializable
{
    [Resolve] readonly WeeklyEventController _event = null!;
    [Resolve] readonly ScreenTracker _screens = null!;

    public void Initialize()
    {
        if (_event.CanAutoOpen)
            this.SendEvent(new WeeklyEventOpenCommand("auto", _screens.GetEntryScreenName()));
    }
}
