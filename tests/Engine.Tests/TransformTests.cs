using System.Numerics;
using Tervin.Engine;
using Xunit;

namespace Velk.Tests.Engine;

public sealed class TransformTests
{
    [Fact]
    public void Anchors_follow_the_parent_and_places_convert_both_ways()
    {
        using var program = new HeadlessProgram();
        var parent = new SceneObject("Parent").Transform;
        parent.Size = new Vector2(200, 100);
        var child = new SceneObject("Child", parent.Object).Transform;
        child.AnchorMin = Vector2.Zero;
        child.AnchorMax = Vector2.One;
        child.OffsetMin = new Vector2(10, 20);
        child.OffsetMax = new Vector2(-30, -40);
        Assert.Equal(new Vector2(160, 40), child.Size);
        Assert.Equal(new Vector3(-10, -10, 0), child.Position);

        parent.Size = new Vector2(300, 100);
        parent.Angles = new Vector3(0, 0, 90);
        parent.Scale = new Vector3(2, 2, 1);
        Assert.Equal(new Vector2(260, 40), child.Size);
        AssertNear(new Vector2(20, -20), child.ToWorld(Vector2.Zero));
        AssertNear(new Vector2(7, 8), child.ToLocal(child.ToWorld(new Vector2(7, 8))));
    }

    [Fact]
    public void Layouts_that_turn_change_sides_where_one_reads_from_the_right()
    {
        using var program = new HeadlessProgram();
        var card = new SceneObject("Card").Transform;
        card.Size = new Vector2(200, 100);
        card.Turns = true;
        var row = new SceneObject("Row", card.Object).Transform;
        row.Pivot = new Vector2(0, 0.5f);
        row.Pin(new Vector2(0, 0.5f), new Vector2(10, 0), new Vector2(60, 20));
        var board = new SceneObject("Board", row.Object).Transform;
        board.Turns = false;
        var letter = new SceneObject("Letter", board.Object).Transform;
        letter.AnchoredPosition = new Vector2(5, 0);
        var icon = new SceneObject("Icon", row.Object).Transform;
        icon.AnchoredPosition = new Vector2(5, 0);
        Assert.Equal([-90, -60, -55, -55], Places());

        Screen.ReadsFromRight = true;
        Assert.Equal([90, 60, 65, 55], Places());
        Assert.Equal(new Rect(-60, -10, 60, 20), row.Rect);

        // Whoever places something in the world need not know.
        icon.Position = new Vector3(40, 7, 0);
        Assert.Equal(new Vector3(40, 7, 0), icon.Position);
        Assert.Equal(new Vector2(20, 7), icon.AnchoredPosition);

        float[] Places() => [row.Position.X, board.Position.X, letter.Position.X, icon.Position.X];
    }

    [Fact]
    public void An_object_keeps_its_place_on_screen_when_it_changes_its_parent()
    {
        using var program = new HeadlessProgram();
        var tilted = new SceneObject("Tilted").Transform;
        tilted.Angles = new Vector3(0, 0, 30);
        tilted.Scale = new Vector3(3, 3, 1);
        tilted.LocalPosition = new Vector3(50, 0, 0);
        var thing = new SceneObject("Thing").Transform;
        thing.Size = new Vector2(10, 20);
        thing.LocalPosition = new Vector3(-20, 5, 0);
        var corner = thing.ToWorld(new Vector2(5, 10));

        thing.Object.SetParent(tilted.Object);
        AssertNear(corner, thing.ToWorld(new Vector2(5, 10)));
        thing.Object.SetParent(null);
        AssertNear(corner, thing.ToWorld(new Vector2(5, 10)));
    }

    static void AssertNear(Vector2 expected, Vector2 actual) => Assert.True(Vector2.Distance(expected, actual) < 1e-3f, $"{actual} is not {expected}");
}
