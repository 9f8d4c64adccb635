using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;

namespace Velk.WordTrail;

/// <summary>Shows each new trail to whoever comes into the menu, once.</summary>
public sealed class WordTrailAutoOpener : IInitializable
{
    [Resolve] readonly WordTrailController _trail = null!;
    [Resolve] readonly ScreenTracker _screens = null!;

    public void Initialize()
    {
        if (_trail.CanAutoOpen)
            this.SendEvent(new WordTrailOpenCommand(WordTrailOpenCommand.Auto, _screens.GetEntryScreenName()));
    }
}
