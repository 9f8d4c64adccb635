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

    /// <summary>What the two rows take from the words and the board.</summary>
    const float TopRoom = 56;
    const float BottomRoom = 79;

    static readonly Template<GameUILayout> Layout = new("GameLayout", static (view, ui) =>
    {
        view.Transform.Fill();
        var column = ui.Column();
        var room = column.Inside("Room");
        room.Parent.Transform.Fill();
        room.Parent.Transform.OffsetMin = new Vector2(0, BottomRoom);
        room.Parent.Transform.OffsetMax = new Vector2(0, -TopRoom);
        var table = room.Inside("WordsAndBoard");
        view.GameComponentsHolder = table.Parent.Transform;
        view.Shape = room.Parent.Add<ShapeKeeper>();
        view.Shape.Content = view.GameComponentsHolder;

        view.TargetHolder = table.Strip("Words");
        view.InputHolder = table.Strip("Board");
        view.PreviewHolder = table.Strip("Preview");
        view.WonderfulBadgeHolder = table.Strip("Praise");

        view.TopLeftButtonHolder = ui.Spot("TopLeft", new Vector2(0, 1), new Vector2(10, -TopRow));
        view.TopCenterButtonHolder = ui.Spot("TopCenter", new Vector2(0.5f, 1), new Vector2(0, -TopRow));
        view.TopRightButtonHolder = ui.Spot("TopRight", Vector2.One, new Vector2(-28, -TopRow));
        view.TopRightSecondButtonHolder = ui.Spot("TopRightSecond", Vector2.One, new Vector2(-69, -TopRow));
        view.BottomLeftButtonHolder = column.Spot("BottomLeft", new Vector2(0.5f, 0), new Vector2(-150.5f, BottomRow));
        view.BottomMiddleSlot0 = column.Spot("Slot0", new Vector2(0.5f, 0), new Vector2(-62.5f, BottomRow));
        view.BottomMiddleSlot1 = column.Spot("Slot1", new Vector2(0.5f, 0), new Vector2(0, BottomRow));
        view.BottomMiddleSlot2 = column.Spot("Slot2", new Vector2(0.5f, 0), new Vector2(62.5f, BottomRow));
        view.BottomRightButtonHolder = column.Spot("BottomRight", new Vector2(0.5f, 0), new Vector2(150.5f, BottomRow));
    });

    public override void Install(Context context)
    {
        context.Register<GameUILayoutController>().FromNew().ToSelf().To<IButtonLayoutController>().NonLazy();
        context.RegisterFactory<GameUILayout, GameUILayout.Factory>(Layout).To<IViewSource<GameUILayout>>().NonLazy();
    }
}

static class Holders
{
    /// <summary>A point at which a button stands.</summary>
    public static Transform Spot(this Ui ui, string name, Vector2 anchor, Vector2 position) =>
        ui.Inside(name).Parent.Transform.Pin(anchor, position, Vector2.Zero);

    /// <summary>A part of the table from side to side, which hangs from its upper edge.</summary>
    public static Transform Strip(this Ui ui, string name)
    {
        var strip = ui.Inside(name).Parent.Transform;
        strip.AnchorMin = new Vector2(0, 1);
        strip.AnchorMax = Vector2.One;
        strip.Pivot = new Vector2(0.5f, 1);
        strip.OffsetMin = strip.OffsetMax = Vector2.Zero;
        return strip;
    }
}
