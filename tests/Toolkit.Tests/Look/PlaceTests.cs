using System.IO;
using Tervin.Engine;
using Tervin.Trellan.Look;
using Xunit;

namespace Velk.Tests.Toolkit.Look;

public sealed class PlaceTests
{
    [Theory]
    [InlineData(Sceneries.Lake, 1800, 300)]
    [InlineData(Sceneries.Harbour, 1600, 900)]
    [InlineData(Sceneries.Canyon, 200, 900)]
    public void A_place_fills_a_window_of_any_shape_wherever_it_has_drifted(string scenery, int width, int height)
    {
        var folder = Directory.CreateTempSubdirectory("velk").FullName;
        using (var host = new HeadlessHost(new AppDefinition(), new AppOptions { DataFolder = folder }, width, height))
        {
            new SceneObject("Camera").Add<Camera>().Background = Color.Hex("FF00FF");
            var canvas = new SceneObject("Canvas");
            canvas.Add<Canvas>();
            new Ui(canvas).Place(scenery).Rise = 1;
            host.Run(40);

            using var picture = host.Picture();
            for (var x = 0; x < width; x++)
            {
                for (var y = 0; y < height; y++)
                    Assert.False(picture.GetPixel(x, y) is { Red: 255, Green: 0, Blue: 255 }, $"There is a hole at {x}, {y}.");
            }
        }
        Directory.Delete(folder, recursive: true);
    }
}
