using Tervin.Engine;
using Tervin.Trellan.General;
using Tervin.Trellan.Look;

namespace Tervin.Trellan.Backgrounds;

/// <summary>
/// Where the place stands that lies behind the scenes. It outlives them: the next scene before the same place finds it as it
/// was, drifting on, and nothing has to be drawn anew.
/// </summary>
public sealed class PlaceStage : Component
{
    const double RiseTime = 0.6;

    public static readonly Template<PlaceStage> Template = new(nameof(PlaceStage), static (stage, _) =>
    {
        var canvas = stage.Add<Canvas>();
        canvas.Order = DrawingOrders.Place;
        canvas.IsHittable = false;
    });

    string _scenery = "";
    bool _isLent;

    /// <summary>Seen only on the sheet between two scenes, until that has faded.</summary>
    Place? _former;

    float _rise;
    Tween? _rising;

    /// <summary>None before the first scene has asked for one.</summary>
    public Place? Place { get; private set; }

    public void Show(string scenery)
    {
        if (scenery == _scenery)
            return;
        _scenery = scenery;
        if (_isLent && _former == null && Place != null)
        {
            _former = Place;
            _former.Add<Group>().Alpha = 0;
        }
        else
        {
            Place?.Object.DestroyNow();
        }
        Place = new Ui(Object).Place(scenery);
        Place.Rise = _rise;
    }

    /// <summary>Lends the place's picture to the sheet between two scenes, until it is returned.</summary>
    public Backdrop? Lend()
    {
        _isLent = true;
        return Place?.Get<Backdrop>();
    }

    public void Return()
    {
        _isLent = false;
        _former?.Object.DestroyNow();
        _former = null;
    }

    /// <summary>Lets the distance rise, from 0 to 1, or sink again.</summary>
    public void RiseTo(float rise)
    {
        _rising?.Kill();
        if (rise != _rise)
            _rising = Tweens.Number(_rise, rise, RiseTime, SetRise).With(Eases.InOutSine).InRealTime();
    }

    void SetRise(float rise)
    {
        _rise = rise;
        Place!.Rise = rise;
    }
}
