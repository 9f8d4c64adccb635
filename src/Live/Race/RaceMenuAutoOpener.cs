using Tervin.Palvo.ServiceLocator;

namespace Velk.Race;

/// <summary>Shows whoever comes into the menu how their race has ended, and invites to one now and then.</summary>
public sealed class RaceMenuAutoOpener : IInitializable
{
    [Resolve] readonly RaceConfig _config = null!;
    [Resolve] readonly RaceController _race = null!;

    public void Initialize()
    {
        if (_config.AutoOpenResult && _race.ShouldAutoOpenResult)
        {
            _race.MarkAutoOpened();
            this.SendEvent(new RaceOpenViewCommand());
        }
        else if (_config.AutoOpen && _race is { ShouldShowButton: true, HasActiveRace: false, HasEnoughTimeToStart: true, CanAutoOpen: true })
        {
            this.SendEvent(new RaceOpenIntroCommand());
        }
    }
}
