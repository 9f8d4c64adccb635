using System;
using System.Collections.Generic;
using System.Numerics;
using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>The place behind a screen: a scenery whose layers drift past each other. It fills a room of any shape.</summary>
public sealed class Place : Component
{
    /// <summary>How much room a scenery fills in its own size.</summary>
    static readonly Vector2 Room = new(1210, 800);

    /// <summary>Where landmarks stand, above the middle of the screen. They stay there when a large room enlarges the scenery.</summary>
    const float LandmarkHeight = 178;

    /// <summary>Where the top of a landmark stands when its place has risen behind a board, from the upper edge of the reference screen.</summary>
    const float BoardCrown = 140;

    /// <summary>The time in which the layers drift to one side.</summary>
    const double DriftTime = 40;

    const float FarDrift = 2;
    const float NearDrift = 12;

    /// <summary>Movements below this part of a pixel are not worth a new picture.</summary>
    const float Step = 1 / 8f;

    Transform _scenery = null!;

    /// <summary>How far the distance rises until the landmark stands beside the word that is drawn on the board.</summary>
    float _fullRise;

    float _rise;
    float _crown = BoardCrown;
    float _shown = float.NaN;
    float _size;
    bool _isGrowing;

    /// <summary>How many of the layers are still to come.</summary>
    int _missing;

    /// <summary>How far the distance has risen, from 0 to 1. In a level the landmark stands beside the word being drawn.</summary>
    public float Rise
    {
        get => _rise;
        set
        {
            _rise = value;
            Arrange(_shown);
        }
    }

    /// <summary>How far below the upper edge of the reference screen the landmark's top ends when the distance has risen.</summary>
    public float Crown
    {
        get => _crown;
        set
        {
            _crown = value;
            Arrange(_shown);
        }
    }

    /// <summary>Lets the layers come one by one, each in its own frame: for a place that fades in while something else moves.</summary>
    public void ComeByLayers()
    {
        _missing = _scenery.Object.Children.Count;
        foreach (var layer in _scenery.Object.Children)
            layer.Active = false;
    }

    internal static Place Add(Ui ui, string scenery)
    {
        var place = ui.Add<Place>();
        place.Transform.Fill();
        place.Add<Backdrop>();
        var layers = new Ui(place.Object).Inside("Scenery");
        place._scenery = layers.Parent.Transform;
        place._scenery.Pivot = new Vector2(0.5f, 0.5f + LandmarkHeight / Screen.Reference.Y);
        place._scenery.Pin(new Vector2(0.5f), new Vector2(0, LandmarkHeight), Screen.Reference);
        if (Resources.Load<VectorPicture>($"pictures/places/{scenery}") is not { } drawing)
            return place;
        place._fullRise = drawing.Data.GetValueOrDefault("rise");
        foreach (var name in drawing.LayerNames)
        {
            var layer = layers.Add<Picture>(name);
            layer.Transform.SizeDelta = Screen.Reference;
            layer.Source = drawing.Layer(name);
            layer.KeepsImage = true;
            layer.IsHittable = false;
        }
        place.Arrange(0);
        return place;
    }

    protected override void OnResized()
    {
        var needed = Transform.Size / Room;
        var scale = MathF.Max(1, MathF.Max(needed.X, needed.Y));
        _scenery.Scale = new Vector3(scale, scale, 1);
    }

    protected override void OnUpdate()
    {
        if (_missing > 0)
            _scenery.Object.Children[^_missing--].Active = true;
        NoticeGrowth();
        // Told by the clock and not by steps, so that the next screen goes on where this one was.
        var share = (1 - MathF.Cos((float)((Clock.Time - Dim.TimeInTheDark) / DriftTime % 2) * MathF.PI)) / 2;
        if (!(MathF.Abs(share - _shown) * NearDrift * _scenery.Scale.X * Screen.Scale < Step))
            Arrange(share);
    }

    // The poster of a new place grows until it fills the window. Drawing every layer anew on the way would be too slow.
    void NoticeGrowth()
    {
        var size = _scenery.ToWorldMatrix.M11;
        var isGrowing = size != _size && _size > 0;
        _size = size;
        if (isGrowing == _isGrowing)
            return;
        _isGrowing = isGrowing;
        foreach (var layer in _scenery.Object.Children)
            layer.Get<Picture>()!.IsGrowing = isGrowing;
    }

    void Arrange(float drift)
    {
        _shown = drift;
        var layers = _scenery.Object.Children;
        for (var i = 0; i < layers.Count; i++)
        {
            var last = layers.Count - 1;
            var way = float.Lerp(FarDrift, NearDrift, (float)i / MathF.Max(1, last));
            // The front stays, what is just behind it rises half the way.
            var rise = _rise * (_fullRise + BoardCrown - _crown) * MathF.Min(1, (last - i) / 2f);
            layers[i].Transform.AnchoredPosition = new Vector2(drift * way, rise);
        }
    }
}
