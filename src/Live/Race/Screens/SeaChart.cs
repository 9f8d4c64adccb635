using System;
using System.Numerics;
using Tervin.Engine;

namespace Velk.Race.Screens;

/// <summary>Where things stand on the sea, in a window of some width. All is told from the middle of the screen.</summary>
/// <param name="HasWholeCards">Whether there is room for whole cards beside the lanes.</param>
/// <param name="Cards">The left edge of the window, or that of the whole cards.</param>
/// <param name="Start">Where a boat begins.</param>
/// <param name="Finish">Where its way ends.</param>
/// <param name="Buoy">The mark of the finish.</param>
/// <param name="Medal">The medal of the first.</param>
/// <param name="Stretch">How much wider than painted the waves are.</param>
readonly record struct SeaChart(bool HasWholeCards, float Cards, float Start, float Finish, float Buoy, float Medal, float Stretch)
{
    public const int Lanes = 5;

    const float WideWindow = 560;
    const float LaneHeight = 57;

    /// <summary>The picture reaches so far.</summary>
    const float PaintedWidth = 1235;

    public static SeaChart For(float width)
    {
        var (edge, stretch) = (width / 2, MathF.Max(1, width / PaintedWidth));
        if (width < WideWindow)
            return new(false, -edge, 104 - edge, edge - 79, edge - 57, edge - 29, stretch);
        var cards = MathF.Max(-363.5f, 14 - edge);
        var medal = MathF.Min(302.5f, edge - 34);
        return new(true, cards, cards + 238, medal - 60, medal - 34, medal, stretch);
    }

    /// <summary>The middle of a lane's card and medal.</summary>
    public static float MiddleOf(int lane) => FromTop(229 + LaneHeight * lane);

    /// <summary>The water on which a lane's boat floats.</summary>
    public static float WaterOf(int lane) => FromTop(242 + LaneHeight * lane);

    /// <summary>From a distance to the upper edge of the reference screen.</summary>
    public static float FromTop(float y) => Screen.Reference.Y / 2 - y;

    /// <summary>A part of the sea's picture, which fills the reference screen and reaches far beyond.</summary>
    public static Picture Paint(Ui ui, string layer)
    {
        var picture = ui.Add<Picture>(layer);
        picture.Transform.SizeDelta = Screen.Reference;
        picture.Source = Resources.Load<VectorPicture>("pictures/race/sea")?.Layer(layer);
        picture.IsHittable = false;
        return picture;
    }

    /// <summary>Another picture, tied to the point of the water that it floats on.</summary>
    public static Picture Float(Ui ui, string name, Vector2 waterline)
    {
        var picture = ui.Add<Picture>(name);
        picture.Source = Resources.Load<VectorPicture>("pictures/race/" + name);
        picture.IsHittable = false;
        if (picture.Source is not { } source)
            return picture;
        picture.Transform.SizeDelta = source.Size;
        picture.Transform.Pivot = waterline / source.Size;
        return picture;
    }
}
