using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Velk.Expedition;

/// <summary>A view of a place through a frame of any shape: its landmark stays in the middle, and the sides give way.</summary>
public sealed class ExplorePoster : Component
{
    /// <summary>The frame in which the last one was printed. A poster is a whole place, however small: one in a frame is enough.</summary>
    static long _printedIn = -1;

    Clip _frame = null!;
    Picture _picture = null!;
    VectorPicture? _place;
    float _largest;

    /// <summary>The screen's scale for which the print is sharp.</summary>
    float _sharpFor;

    /// <summary>The place as an image; none until there has been time to make it.</summary>
    public IPictureSource? Print
    {
        get => _picture.Source;
        private set
        {
            _picture.Source = value;
            _picture.Object.Active = value != null;
        }
    }

    /// <summary>Shows a place.</summary>
    /// <param name="scenery">Its name.</param>
    /// <param name="largest">The length of the poster's longer side at which it is sharp.</param>
    /// <param name="meanwhile">What is seen until the place is printed.</param>
    public void Show(string scenery, float largest, IPictureSource? meanwhile = null)
    {
        (_place, _largest, _sharpFor) = (Sceneries.PosterOf(scenery), largest, 0);
        Print = meanwhile;
    }

    public void Fit(Vector2 size, float radius)
    {
        _frame.Radius = radius;
        Transform.SizeDelta = size;
        _picture.Transform.SizeDelta = new(MathF.Max(size.X, size.Y));
    }

    internal static ExplorePoster Add(Ui ui, Vector2 size, float radius)
    {
        var poster = ui.Add<ExplorePoster>();
        poster._frame = poster.Add<Clip>();
        poster._picture = ui.In(poster).Add<Picture>();
        poster._picture.IsHittable = false;
        poster.Fit(size, radius);
        poster.Print = null;
        return poster;
    }

    protected override void OnUpdate()
    {
        if (_place == null || _sharpFor == Screen.Scale || _printedIn == Clock.Frame)
            return;
        (_printedIn, _sharpFor) = (Clock.Frame, Screen.Scale);
        Print = Bitmap.Of(_place, new Vector2(_largest));
    }
}
