/*
 * Builds the object tree of a level's screen and registers the controller, the view factory and
 * the reload bridge. The Layout template fills the holders of a GameUILayout, which
 * GameUILayoutController then hands on to others. Positions set here are only the start:
 * GameUILayout.Arrange later places the words and the board, and PlaceLesson the lesson's card.
 * The holders must be assigned before the Items, which take their transforms.
 */
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Look;

namespace Velk.Board.Layouts;

public sealed class GameUILayoutInstaller : Installer
{
    /// <summary>From the window's edge to the middle of the upper row of buttons, and of the lower one.</summary>
    const float TopRow = 30;
    const float BottomRow = 44;

    public static readonly Template<GameUILayout> Layout = new("GameLayout", static (view, ui) =>
    {
        view.Transform.Fill();
        var column = ui.Column();
        var room = column.Inside("Room");
        room.Parent.Transform.Fill();
        // The room ends 79 above the column's lower edge and 56 below its upper one, which keeps
        // both rows of buttons out of it.
        room.Parent.Transform.OffsetMin = new Vector2(0, GameUILayout.BottomRoom);
        room.Parent.Transform.OffsetMax = new Vector2(0, -GameUILayout.TopRoom);
        var table = room.Inside("WordsAndBoard");
        view.GameComponentsHolder = table.Parent.Transform;
        // The table hangs from the middle of its upper edge, as Arrange measures downwards from
        // there.
        view.GameComponentsHolder.Pivot = new Vector2(0.5f, 1);
        view.GameComponentsHolder.Pin(new Vector2(0.5f, 1), Vector2.Zero, GameUILayout.ReferenceRoom);
        view.Shape = room.Parent.Add<ShapeKeeper>();
        view.Shape.Content = view.GameComponentsHolder;
        // This is the overload without a parameter, which reuses the last choice about the corner,
        // so that the card finds its place again after each move.
        view.Shape.Moved += view.PlaceLesson;
        // Anchored to the room's lower edge. Without room for a lesson, PlaceLesson sets it to 10
        // - 79 = -69, which is 10 above the column's edge and thus over the lower buttons.
        view.LessonPlace = room.Spot("Lesson", new Vector2(0.5f, 0), Vector2.Zero);

        var words = table.Layer("Words");
        view.TargetHolder = words.Strip("List");
        // Preview and praise share the board's layer, so they slide away together with the
        // letters.
        var board = table.Layer("Board");
        view.InputHolder = board.Strip("Letters");
        view.PreviewHolder = board.Strip("Preview");
        view.WonderfulBadgeHolder = board.Strip("Praise");

        view.TopLeftButtonHolder = ui.Spot("TopLeft", new Vector2(0, 1), new Vector2(10, -TopRow));
        view.TopCenterButtonHolder = ui.Spot("TopCenter", new Vector2(0.5f, 1), new Vector2(0, -TopRow));
        view.TopRightButtonHolder = ui.Spot("TopRight", Vector2.One, new Vector2(-28, -TopRow));
        view.TopRightSecondButtonHolder = ui.Spot("TopRightSecond", Vector2.One, new Vector2(-69, -TopRow));
        // The lower holders are measured from the middle and keep their distances on a wider
        // window, while those in the upper corners follow the edges.
        view.BottomLeftButtonHolder = column.Spot("BottomLeft", new Vector2(0.5f, 0), new Vector2(-150.5f, BottomRow));
        view.BottomMiddleSlot0 = column.Spot("Slot0", new Vector2(0.5f, 0), new Vector2(-62.5f, BottomRow));
        view.BottomMiddleSlot1 = column.Spot("Slot1", new Vector2(0.5f, 0), new Vector2(0, BottomRow));
        view.BottomMiddleSlot2 = column.Spot("Slot2", new Vector2(0.5f, 0), new Vector2(62.5f, BottomRow));
        view.BottomRightButtonHolder = column.Spot("BottomRight", new Vector2(0.5f, 0), new Vector2(150.5f, BottomRow));

        // The words and the board enter with their layers, not their strips: Arrange sets the
        // positions of the strips, and a slide of the whole layer leaves these alone.
        view.Items[LayoutKeys.WordList] = new(words.Parent.Transform, Direction.Up);
        view.Items[LayoutKeys.Board] = new(board.Parent.Transform, Direction.Down);
        view.Items[LayoutKeys.Currency] = new(view.TopLeftButtonHolder, Direction.Up);
        view.Items["level"] = new(view.TopCenterButtonHolder, Direction.Up);
        view.Items["settings"] = new(view.TopRightButtonHolder, Direction.Up);
        view.Items["butterfly"] = new(view.TopRightSecondButtonHolder, Direction.Up);
        view.Items["offer"] = new(view.BottomLeftButtonHolder, Direction.Down);
        view.Items["flip"] = new(view.BottomMiddleSlot0, Direction.Down);
        view.Items["hint"] = new(view.BottomMiddleSlot1, Direction.Down);
        view.Items["magnet"] = new(view.BottomMiddleSlot2, Direction.Down);
        view.Items["word_bank"] = new(view.BottomRightButtonHolder, Direction.Down);
    });

    public override void Install(Context context)
    {
        // The controller's Initialize opens the screen.
        context.Register<GameUILayoutController>().FromNew().ToSelf().To<IButtonLayoutController>().NonLazy();
        context.Register<ScreenshotLayoutReloadBridge>().FromNew().NonLazy();
        context.RegisterFactory<GameUILayout, GameUILayout.Factory>(Layout).To<IViewSource<GameUILayout>>().NonLazy();
    }
}

/// <summary>
/// Layer returns a Ui because more is built inside it, while Spot and Strip return the bare
/// Transform that a holder keeps.
/// </summary>
static class Holders
{
    /// <summary>A point at which a button stands.</summary>
    public static Transform Spot(this Ui ui, string name, Vector2 anchor, Vector2 position) =>
        ui.Inside(name).Parent.Transform.Pin(anchor, position, Vector2.Zero);

    /// <summary>A sheet as large as what it lies on, which can slide away with all that is on it.</summary>
    public static Ui Layer(this Ui ui, string name)
    {
        var layer = ui.Inside(name);
        layer.Parent.Transform.Fill();
        return layer;
    }

    /// <summary>A part of the table from side to side, which hangs from its upper edge.</summary>
    public static Transform Strip(this Ui ui, string name)
    {
        var strip = ui.Inside(name).Parent.Transform;
        // Anchored to both upper corners with no offsets, a strip is as wide as its parent and has
        // no height until Arrange gives it one. Arrange changes only the Y of its size, so the
        // width keeps following the parent.
        strip.AnchorMin = new Vector2(0, 1);
        strip.AnchorMax = Vector2.One;
        strip.Pivot = new Vector2(0.5f, 1);
        strip.OffsetMin = strip.OffsetMax = Vector2.Zero;
        return strip;
    }
}
