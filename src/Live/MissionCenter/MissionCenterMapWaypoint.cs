/*
 * Holds one landmark picture and its shadow on a spot of the map. Show sets it at once, while
 * Reveal turns it on with a short bounce; both switch the whole object, so the shadow comes and
 * goes with the landmark.
 */
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Velk.MissionCenter;

/// <summary>A spot of the city where a landmark can stand.</summary>
public sealed class MissionCenterMapWaypoint : Component
{
    Picture _landmark = null!;

    public Transform Landmark => _landmark.Transform;

    public void Show(IPictureSource? landmark, bool isRevealed)
    {
        _landmark.Source = landmark;
        Object.Active = isRevealed;
    }

    /// <summary>The landmark has arrived here.</summary>
    public void Reveal()
    {
        Object.Active = true;
        Landmark.PunchScale(0.12f, 0.25);
    }

    internal static MissionCenterMapWaypoint Add(Ui ui, Vector2 foot)
    {
        var waypoint = ui.Add<MissionCenterMapWaypoint>().At(foot.X, foot.Y);
        ui = new Ui(waypoint.Object);
        ui.Form(Palette.Ink.WithAlpha(0.2f), 57, 10, 5).At(0, 1);
        // Lifted by about 28, a little less than half of its 62, so that the picture rises from
        // the foot.
        waypoint._landmark = ui.Add<Picture>("Landmark").At(0, MissionCenterMap.LandmarkSize * 0.453f);
        waypoint._landmark.Transform.SizeDelta = new Vector2(MissionCenterMap.LandmarkSize);
        return waypoint;
    }
}
