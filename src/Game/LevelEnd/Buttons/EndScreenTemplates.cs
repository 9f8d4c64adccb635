using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Look;

namespace Velk.LevelEnd;

/// <summary>How the end screen looks: everything in the middle, home in the corner, events at both sides.</summary>
public static class EndScreenTemplates
{
    /// <summary>The item with the poster.</summary>
    public const string Center = "Center";

    /// <summary>Everything stays together in the middle, a little lower than there: the strip of new points needs room at the top.</summary>
    public static readonly Template<FullscreenButtonLayout> Layout = LayoutOf("EndScreen", spread: 0, drop: 34);

    /// <summary>In a tall window header, middle and play button stand apart, each a quarter of the gained room from the next.</summary>
    public static readonly Template<FullscreenButtonLayout> SpreadLayout = LayoutOf("SpreadEndScreen", spread: 0.25f, drop: 0);

    public static readonly Template<HomeButtonView> HomeButton = new("Home", static (view, ui) => view.Button = ui.RoundButton(Icons.Home, 32));

    public static readonly Template<CongratulationsView> Congratulations = new("Congratulations", static (view, ui) => view.Text = ui.NamePlate("", 190));

    static Template<FullscreenButtonLayout> LayoutOf(string name, float spread, float drop) => new(name, (view, ui) =>
    {
        view.Transform.Fill();
        // Evening comes slowly.
        view.OpenDuration = 0.4f;
        var evening = ui.Inside("Evening");
        Dim.AddEvening(evening, darkness: 0.5f);
        view.Items.Add("Evening", new LayoutItemConfig(evening.Parent.Transform.Fill()) { StaysUnderPopups = true });
        var middle = ui.Inside("Middle");
        middle.Parent.Transform.Fill().AnchoredPosition = new(0, -drop);

        view.TopLeftButtonHolder = Item(ui, "TopLeft", new(0, 1), new(10, -30), Direction.Up);
        view.TopCenterButtonHolder = Item(ui, "TopCenter", new(0.5f, 1), new(0, -30), Direction.Up);
        view.TopRightSecondButtonHolder = Item(ui, "TopRightSecond", Vector2.One, new(-69, -30), Direction.Up);
        view.TopRightButtonHolder = Item(ui, "TopRight", Vector2.One, new(-28, -30), Direction.Up);
        view.BottomLeftButtonHolder = Item(ui, "BottomLeft", Vector2.Zero, new(37, 44), Direction.Down);
        view.BottomRightButtonHolder = Item(ui, "BottomRight", Vector2.UnitX, new(-37, 44), Direction.Down);

        // A column grows from its lower outer corner.
        view.LeftButtonListHolder = Item(middle, "LeftEvents", new(0.5f), new(-177, -73), Direction.Left);
        view.RightButtonListHolder = Item(middle, "RightEvents", new(0.5f), new(177, -73), Direction.Right);
        view.HeaderHolder = Item(middle, "Header", new(0.5f, 0.5f + spread), new(0, 269.5f - spread * Screen.Reference.Y), Direction.Up);
        view.SecondaryButtonHolder = Item(middle, "Secondary", new(0.5f), new(0, -270), Direction.Down);
        view.PrimaryButtonHolder = Item(middle, "Primary", new(0.5f, 0.5f - spread), new(0, -192.5f + spread * Screen.Reference.Y), Direction.Down);
        // Last, because the poster grows over all the others.
        view.CenterHolder = Item(middle, Center, new(0.5f), new(0, 46.5f), Direction.InPlace);

        var blocker = ui.Form(Color.Clear, 0, 0);
        blocker.Transform.Fill();
        view.ClickBlocker = blocker.Object;

        Transform Item(Ui parent, string name, Vector2 anchor, Vector2 position, Direction direction)
        {
            var place = parent.Inside(name).Parent.Transform.Pin(anchor, position, Vector2.Zero);
            view.Items.Add(name, new LayoutItemConfig(place, direction));
            return place;
        }
    });
}
