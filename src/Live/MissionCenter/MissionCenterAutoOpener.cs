using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;

namespace Velk.MissionCenter;

/// <summary>Shows the city to whoever comes into the menu with a first mission done, once.</summary>
public sealed class MissionCenterAutoOpener : IInitializable
{
    [Resolve] readonly MissionCenterConfig _config = null!;
    [Resolve] readonly MissionCenterController _tour = null!;
    [Resolve] readonly MissionCenterDataManager _data = null!;
    [Resolve] readonly ScreenTracker _screens = null!;

    public void Initialize()
    {
        if (_config.AutoOpen && _tour.FirstStageObjectiveReached && !_data.HasOpened(_tour.Snapshot().EventKey))
            this.SendEvent(new MissionCenterOpenCommand(MissionCenterOpenCommand.Auto, _screens.GetEntryScreenName()));
    }
}
