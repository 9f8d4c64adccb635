/*
 * Checks three kinds of curve: a path through points given relative to its ends, the mesh of a
 * dashed line and text bent into an arch. The first two are pure calculation; the text needs a
 * headless program, whose frames lay it out.
 */
using System.Linq;
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Curves;
using Xunit;

namespace Velk.Tests.Toolkit.Curves;

public sealed class CurveTests
{
    /// <summary>
    /// The point (0.5, 0.25) means half way along the line between the ends and a quarter of its
    /// length to the side. Towards (0, 100) the side is that of negative X, hence (-25, 50).
    /// </summary>
    [Theory]
    [InlineData(100, 0, 50, 25)]
    [InlineData(0, 100, -25, 50)]
    public void A_path_turns_and_grows_with_its_ends(float x, float y, float throughX, float throughY)
    {
        var path = CurvePathMath.GetPath([new Vector2(0.5f, 0.25f)], Vector2.Zero, new Vector2(x, y), 16);

        // Two spans of 16 steps make 33 points, and the given point sits where they meet, at index
        // 16.
        Assert.Equal((33, Vector2.Zero, new Vector2(x, y)), (path.Length, path[0], path[^1]));
        Assert.True(Vector2.Distance(path[16], new Vector2(throughX, throughY)) < 0.001f);
        Assert.True(path.Zip(path.Skip(1)).All(static pair => Vector2.Distance(pair.First, pair.Second) < 8));
        Assert.Equal(new Vector2(0.5f, 0.25f), CurvePathMath.WorldToNormalized(new Vector2(throughX, throughY), Vector2.Zero, new Vector2(x, y)));
    }

    /// <summary>
    /// A dash of 24 and a gap of 16 repeat every 40, so a line of 100 has dashes at 0, 40 and 80,
    /// the last one cut off at 100. At half progress the line ends at 50, within the second dash.
    /// </summary>
    [Theory]
    [InlineData(1, 3, 100)]
    [InlineData(0.5f, 2, 50)]
    [InlineData(0, 0, 0)]
    public void A_dashed_line_grows_from_its_beginning(float progress, int dashes, float end)
    {
        var mesh = new Mesh();
        DashedLineMesh.Build([Vector2.Zero, new(60, 0), new(100, 0)], 6, 24, 16, progress, mesh);

        // Only points on a multiple of 40 are beginnings of dashes; one side of the line is looked
        // at and equal places count once. Without any points the greatest X falls back to 0.
        var starts = mesh.Points.Where(static p => p.X % 40 == 0 && p.Y > 0).Select(static p => p.X).Distinct().Count();
        Assert.Equal((dashes, end), (starts, mesh.Points.Select(static p => p.X).DefaultIfEmpty().Max()));
    }

    [Fact]
    public void A_curved_text_stands_on_an_arch()
    {
        using var program = new HeadlessProgram();
        var label = new SceneObject("Title").Add<Label>();
        label.Transform.Size = new Vector2(200, 40);
        label.Text = "OOO OOO OOO";
        label.Object.Add<CurvedText>();
        program.Host.Frames();

        var layout = label.Layout;
        // Letter 5 is the middle one of eleven, so it stands highest and upright, while those on
        // either side lean in opposite directions.
        Assert.Equal(20, layout.Pose(5).Offset.Y, 0.001f);
        Assert.Equal(0, layout.Pose(5).Angle, 0.001f);
        Assert.True(layout.Pose(0).Offset.Y < layout.Pose(4).Offset.Y && layout.Pose(0).Angle > 0 && layout.Pose(10).Angle < 0);

        // A new text gets a new layout, which has to be bent again.
        label.Text = "OOO";
        program.Host.Frames();
        Assert.NotEqual(0, label.Layout.Pose(0).Angle);
    }
}
