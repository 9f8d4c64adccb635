using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Velk.LevelEnd;

/// <summary>A place as a print: small on its paper, or as large as the window, where it is the background itself.</summary>
public sealed class Poster : Component
{
    Transform _room = null!;
    Place? _place;

    /// <summary>How far the landmark has risen; in a level it has all the way.</summary>
    public float Rise
    {
        get => _place?.Rise ?? 0;
        set
        {
            if (_place != null)
                _place.Rise = value;
        }
    }

    public static Poster Add(Ui ui)
    {
        var poster = ui.Add<Poster>();
        poster.Transform.Fill();
        poster._room = ui.In(poster).Inside("Room").Parent.Transform;
        return poster;
    }

    public void Show(string scenery)
    {
        Fit();
        _place?.Object.Destroy();
        _place = new Ui(_room.Object).Place(scenery);
        _place.ComeByLayers();
    }

    protected override void OnResized() => Fit();

    // Seen through a smaller window the place is smaller too, but never of another shape.
    void Fit()
    {
        var share = Transform.Size / Screen.Reference;
        var scale = MathF.Min(share.X, share.Y);
        _room.Scale = new Vector3(scale, scale, 1);
        _room.SizeDelta = Transform.Size / scale;
    }
}
