/*
 * Checks what is drawn by reading single pixels of pictures that the headless host renders. The
 * constructor sets up a canvas with a white camera background, Place and Square put graphics in
 * its middle, and At renders and samples one point. The small graphics and sources at the end
 * count presses or drawings, or fail on purpose. Coordinates start in the middle of the picture
 * with y pointing up, so a square of 100 reaches from -50 to 50.
 */
using System;
using System.IO;
using System.Linq;
using System.Numerics;
using SkiaSharp;
using Tervin.Engine;
using Xunit;

namespace Velk.Tests.Engine;

public sealed class DrawingTests : IDisposable
{
    readonly HeadlessProgram _program = new();
    readonly SceneObject _canvas;

    HeadlessHost Host => _program.Host;

    public DrawingTests()
    {
        _canvas = new SceneObject("Canvas");
        _canvas.Add<Canvas>();
        // White is the sign of "nothing drawn here" in these tests, since the background shows
        // wherever no graphic covers it.
        _canvas.Add<Camera>().Background = Color.White;
    }

    public void Dispose() => _program.Dispose();

    /// <summary>
    /// The first point lies in the half that must be filled, the second in its mirror image. The
    /// square reaches from -40 to 40 and the filling ends at its middle, so with Right x = -20 is
    /// red and x = 20 still white. Clockwise fills the right half first, Anticlockwise the left.
    /// </summary>
    [Theory]
    [InlineData(FillDirection.Right, -20, 10, 20, 10)]
    [InlineData(FillDirection.Left, 20, 10, -20, 10)]
    [InlineData(FillDirection.Up, 10, -20, 10, 20)]
    [InlineData(FillDirection.Down, 10, 20, 10, -20)]
    [InlineData(FillDirection.Clockwise, 20, 10, -20, 10)]
    [InlineData(FillDirection.Anticlockwise, -20, 10, 20, 10)]
    public void A_half_filled_graphic_shows_the_half_it_grows_from(FillDirection direction, float x, float y, float emptyX, float emptyY)
    {
        var shape = Square(80);
        shape.FillDirection = direction;
        shape.FillAmount = 0.5f;

        Assert.Equal(SKColors.Red, At(x, y));
        Assert.Equal(SKColors.White, At(emptyX, emptyY));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(1.5f)]
    [InlineData(3)]
    public void The_corners_of_a_sliced_picture_keep_their_size(float scale)
    {
        using var drawing = SKSurface.Create(new SKImageInfo(30, 30));
        drawing.Canvas.Clear(SKColors.Red);
        drawing.Canvas.DrawRect(10, 10, 10, 10, new SKPaint { Color = SKColors.Blue });
        var picture = Place<Picture>(100);
        picture.Source = Bitmap.From(drawing.Snapshot());
        // The picture is 30 wide with a red rim of 10, shown at 100. A kept rim ends at -40, so
        // -42 is red and -38 blue; plain stretching would widen it to 33 and make -38 red.
        picture.Border = new Border(10);

        Assert.Equal(SKColors.Red, At(-42, 0, scale));
        Assert.Equal(SKColors.Blue, At(-38, 0, scale));
        Assert.Equal(SKColors.Blue, At(0, 38, scale));
    }

    [Fact]
    public void A_shadow_is_dark_beside_its_shape_and_fades_with_its_group()
    {
        var shape = Square(100);
        // Moved down by 10, the shadow reaches to about -60 while the shape ends at -50, so -56
        // shows shadow alone. Above, it ends below the shape's own top edge, and 56 stays white.
        shape.Shadow = new Shadow(Color.Black, new Vector2(0, -10), 4);

        var below = At(0, -56);
        Assert.InRange(below.Red, 0, 100);
        Assert.Equal(SKColors.White, At(0, 56));

        _canvas.Add<Group>().Alpha = 0.5f;
        // Half of a value from 0 to 100 over half of white's 255 gives about 128 to 178.
        Assert.InRange(At(0, -56).Red, 128, 178);
    }

    [Fact]
    public void What_lies_on_top_of_each_other_fades_as_one_piece()
    {
        var holder = new SceneObject("Holder", _canvas);
        Square(80, holder).Color = Color.Black;
        Square(40, holder);
        holder.Add<Group>().Alpha = 0.5f;

        // Faded as one piece, the red square hides the black one fully, and red over white keeps
        // its red channel at 255. Faded one by one, black would shine through and give about 191.
        // At x = 30 there is only black, which mixes with white to about 127.
        Assert.InRange(At(0, 0).Red, 254, 255);
        Assert.InRange(At(30, 0).Red, 126, 129);
    }

    [Fact]
    public void A_backdrop_follows_every_change_inside_it()
    {
        var holder = new SceneObject("Holder", _canvas);
        holder.Add<Backdrop>();
        var shape = Square(40, holder);
        Assert.Equal(SKColors.Red, At(0, 0));

        shape.Color = Color.Hex("0000FF");
        Assert.Equal(SKColors.Blue, At(0, 0));

        // A move has to clear the old place as well as paint the new one, so both are sampled.
        shape.Transform.AnchoredPosition = new Vector2(100, 0);
        Assert.Equal(SKColors.White, At(0, 0));
        Assert.Equal(SKColors.Blue, At(100, 0));

        shape.Object.Destroy();
        // Destroy takes effect with the next frame, so one must pass before the place can be
        // empty.
        Host.Frames();
        Assert.Equal(SKColors.White, At(100, 0));
    }

    [Fact]
    public void A_canvas_for_another_reference_fits_whole_and_one_in_the_world_is_seen_by_its_camera()
    {
        var shape = Square(100);
        var canvas = _canvas.Get<Canvas>()!;
        // The square's right edge, 50 units from the middle, now falls between 24 and 26, so the
        // larger reference shrinks the canvas to about half.
        canvas.Reference = new Vector2(750, 1334);
        Assert.Equal(SKColors.Red, At(24, 0));
        Assert.Equal(SKColors.White, At(26, 0));

        var eye = new SceneObject("Eye");
        eye.Transform.Position = new Vector3(100, 0, 0);
        canvas.StandsInWorld = true;
        canvas.Camera = eye.Add<Camera>();
        // With a scale of one, a unit on the canvas is a unit in the world. The camera stands at x
        // = 100, so the square at 0 appears 100 to the left.
        _canvas.Transform.Scale = Vector3.One;
        Assert.Equal(SKColors.Red, At(-100, 0));
        Assert.Equal(new Vector2(100, 0), canvas.Camera.ToWorld(Screen.ToPixels(Vector2.Zero)));
        Assert.True(shape.IsActive);
    }

    [Theory]
    [InlineData(ShapeForm.Rectangle, 0, true)]
    [InlineData(ShapeForm.Rectangle, 30, false)]
    [InlineData(ShapeForm.Capsule, 0, false)]
    [InlineData(ShapeForm.Circle, 0, false)]
    public void The_pointer_meets_a_shape_only_where_it_is_seen(ShapeForm form, float radius, bool meetsCorner)
    {
        var shape = Square(100);
        shape.Form = form;
        shape.Radius = radius;

        // This point meets all the forms; the next lies in the corner. With a radius of 30 the arc
        // is centred on (20, 20), and (47, 47) is about 38 away from it, so the press must miss.
        // Pixel and press count are compared for the same corner.
        Host.Tap(new Vector2(47, 0));
        Host.Tap(new Vector2(47, 47));

        Assert.Equal(meetsCorner ? SKColors.Red : SKColors.White, At(47, 47));
        Assert.Equal(meetsCorner ? 2 : 1, shape.Get<PressCounter>()!.Count);
    }

    [Fact]
    public void A_mesh_shows_its_triangles_whichever_way_round_and_mixes_their_colours()
    {
        var mesh = Place<Kite>(100);
        mesh.Color = Color.Hex("FF0000");
        Assert.Equal(SKColors.Red, At(-20, 0));
        Assert.Equal(SKColors.Red, At(20, 0));
        Assert.Equal(SKColors.White, At(45, 45));

        // Tip is a plain property that tells nobody of its change, so Rebuild has to be called.
        // Halfway between the shared edge and the black tip, red falls to about 127.
        mesh.Tip = Color.Black;
        mesh.Rebuild();
        Assert.InRange(At(25, 0).Red, 100, 155);
    }

    [Fact]
    public void A_kept_picture_is_stretched_while_it_grows_and_made_anew_when_it_stands()
    {
        var picture = Place<Picture>(100);
        var source = new CountedSource();
        picture.Source = source;
        picture.KeepsImage = true;
        At(0, 0);

        picture.IsGrowing = true;
        // Forty sizes are rendered and the count of drawings stays at 1. The point sampled lies 2
        // inside the right edge, which is red only if the kept image is stretched to the new size.
        for (var size = 101; size <= 140; size++)
        {
            picture.Transform.SizeDelta = new Vector2(size);
            Assert.Equal(SKColors.Red, At(size / 2 - 2, 0));
        }
        Assert.Equal(1, source.Drawings);

        picture.IsGrowing = false;
        At(0, 0);
        Assert.Equal(2, source.Drawings);
    }

    [Fact]
    public void What_was_closed_a_moment_ago_comes_back_without_being_drawn_anew()
    {
        // All 12 are shown and closed in turn, then the last and the first once more. The last was
        // closed just before and is taken from what is kept; the first has been pushed out by the
        // others and is drawn a second time.
        var sources = Enumerable.Range(0, 12).Select(static _ => new CountedSource()).ToList();
        foreach (var source in sources.Append(sources[^1]).Append(sources[0]))
        {
            var picture = Place<Picture>(300);
            picture.Source = source;
            picture.KeepsImage = true;
            Assert.Equal(SKColors.Red, At(0, 0));
            picture.Object.Destroy();
            Host.Frames();
        }
        Assert.Equal(1, sources[^1].Drawings);
        // Only the last few are kept.
        Assert.Equal(2, sources[0].Drawings);
    }

    [Fact]
    public void A_graphic_that_fails_is_hidden_and_the_rest_is_drawn()
    {
        var output = ConsoleLog.Output;
        ConsoleLog.Output = TextWriter.Null;
        Place<Failing>(10);
        Square(20);

        Assert.Equal(SKColors.Red, At(0, 0));
        ConsoleLog.Output = output;
    }

    /// <summary>
    /// Squares are plain red, to match SKColors.Red exactly, and carry a PressCounter for tests of
    /// the pointer.
    /// </summary>
    Shape Square(float size, SceneObject? parent = null)
    {
        var shape = Place<Shape>(size, parent);
        shape.Color = Color.Hex("FF0000");
        shape.Add<PressCounter>();
        return shape;
    }

    T Place<T>(float size, SceneObject? parent = null) where T : Component, new()
    {
        var added = new SceneObject(typeof(T).Name, parent ?? _canvas);
        added.Transform.Size = new Vector2(size);
        return added.Add<T>();
    }

    /// <summary>
    /// Each call renders anew, so changes show without stepping a frame by hand. The y axis is
    /// turned over because pixel rows count downwards, and the scale is applied to the point: x =
    /// -42 at scale 3 is 126 pixels left of the middle.
    /// </summary>
    SKColor At(float x, float y, float scale = 1)
    {
        using var picture = Host.Picture(scale);
        return picture.GetPixel((int)(picture.Width / 2f + x * scale), (int)(picture.Height / 2f - y * scale));
    }

    sealed class PressCounter : Component, IPointerPress
    {
        public int Count { get; private set; }

        public void OnPointerDown(PointerEvent pointer) => Count++;

        public void OnPointerUp(PointerEvent pointer)
        {
        }
    }

    /// <summary>Two triangles that share an edge and turn in opposite senses.</summary>
    sealed class Kite : MeshGraphic
    {
        public Color Tip { get; set; } = Color.White;

        protected override void Build(Mesh mesh)
        {
            var (top, bottom) = (mesh.Add(new Vector2(0, 50)), mesh.Add(new Vector2(0, -50)));
            mesh.AddTriangle(top, bottom, mesh.Add(new Vector2(-50, 0)));
            mesh.AddTriangle(top, bottom, mesh.Add(new Vector2(50, 0), Tip));
        }
    }

    /// <summary>
    /// Counts the calls of Draw, so a picture served from a kept image shows as a count that stands
    /// still.
    /// </summary>
    sealed class CountedSource : IPictureSource
    {
        public Vector2 Size => new(100);

        public int Drawings { get; private set; }

        public void Draw(SKCanvas canvas, SKRect box, Color tint)
        {
            Drawings++;
            canvas.DrawRect(box, new SKPaint { Color = SKColors.Red });
        }
    }

    sealed class Failing : Graphic
    {
        /// <summary>
        /// Throws with a saved state and a shift of 1000 still on the drawing canvas. Unless the
        /// engine undoes both, the square drawn afterwards would miss the middle.
        /// </summary>
        protected internal override void Draw(in Brush brush)
        {
            brush.Canvas.Save();
            brush.Canvas.Translate(1000, 0);
            throw new InvalidOperationException("broken on purpose");
        }
    }
}
