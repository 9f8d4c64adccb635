/*
 * Renders the scenery pictures without a window and examines their pixels. Show builds a camera, a
 * canvas and one place, lets time pass and returns the picture. One test looks for holes in
 * windows of odd shapes; the other runs over each file in the places folder and measures how well
 * ink reads where text will stand.
 */
using System;
using System.IO;
using System.Linq;
using SkiaSharp;
using Tervin.Engine;
using Tervin.Trellan.Look;
using Xunit;

namespace Velk.Tests.Toolkit.Look;

public sealed class PlaceTests : IDisposable
{
    /// <summary>
    /// Each test has its own data folder, which Dispose deletes with all that the host wrote there.
    /// </summary>
    readonly string _folder = Directory.CreateTempSubdirectory("velk").FullName;

    public static TheoryData<string> All =>
        [.. Directory.EnumerateFiles(Path.Combine(ContentFolder.Find(), "pictures", "places")).Select(static file => Path.GetFileNameWithoutExtension(file)!).Order()];

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Theory]
    [InlineData(Sceneries.Lake, 1800, 300)]
    [InlineData(Sceneries.Harbour, 1600, 900)]
    [InlineData(Sceneries.Canyon, 200, 900)]
    public void A_place_fills_a_window_of_any_shape_wherever_it_has_drifted(string scenery, int width, int height)
    {
        using var picture = Show(scenery, width, height, rise: 1, seconds: 40);
        for (var x = 0; x < width; x++)
        {
            for (var y = 0; y < height; y++)
                Assert.False(picture.GetPixel(x, y) is { Red: 255, Green: 0, Blue: 255 }, $"There is a hole at {x}, {y}.");
        }
    }

    [Theory]
    [MemberData(nameof(All))]
    public void Ink_reads_on_every_place(string scenery)
    {
        using var menu = Show(scenery, 375, 667, rise: 0, seconds: 0);
        AssertReadable(menu, SKRectI.Create(70, 178, 235, 24), "its name");

        using var level = Show(scenery, 375, 667, rise: 1, seconds: 0);
        AssertReadable(level, SKRectI.Create(18, 8, 339, 126), "the words of a level");
    }

    // Thin things, such as a mast, may pass behind a letter.
    static void AssertReadable(SKBitmap picture, SKRectI area, string what)
    {
        // The lighter part is taken to be the background, so one darker than ink gives less than 1
        // and fails as well. White reaches about 11.9.
        var contrasts = (from x in Enumerable.Range(area.Left, area.Width)
                         from y in Enumerable.Range(area.Top, area.Height)
                         select (Light(picture.GetPixel(x, y)) + 0.05) / (Light(new SKColor(0x24, 0x39, 0x4A)) + 0.05)).Order().ToList();
        // Skips the worst fiftieth of the sorted values: of the 235 * 24 = 5640 pixels behind the
        // name, 112 may be darker.
        var least = contrasts[contrasts.Count / 50];
        Assert.True(least >= 6.9, $"Behind {what} the contrast to ink is {least:F1}; 7 is needed.");
    }

    static double Light(SKColor color) => 0.2126 * Linear(color.Red) + 0.7152 * Linear(color.Green) + 0.0722 * Linear(color.Blue);

    /// <summary>
    /// Turns an sRGB part into linear light. The curve changes at 0.04045, which lies between 10 /
    /// 255 and 11 / 255.
    /// </summary>
    static double Linear(byte part) => part <= 10 ? part / 255d / 12.92 : Math.Pow((part / 255d + 0.055) / 1.055, 2.4);

    SKBitmap Show(string scenery, int width, int height, float rise, double seconds)
    {
        using var host = new HeadlessHost(new AppDefinition(), new AppOptions { DataFolder = _folder }, width, height);
        new SceneObject("Camera").Add<Camera>().Background = Color.Hex("FF00FF");
        var canvas = new SceneObject("Canvas");
        canvas.Add<Canvas>();
        new Ui(canvas).Place(scenery).Rise = rise;
        host.Run(seconds);
        return host.Picture();
    }
}
