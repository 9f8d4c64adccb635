/*
 * Describes the menu's screen as a set of empty holders, each entered in the layout's items under
 * a key with the direction of its movement. The template only creates them; MenuArrangement, added
 * at the end, gives them their places and follows the window's size.
 */
using Tervin.Engine;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Look;

namespace Velk.Menu;

/// <summary>The menu's empty screen: a holder for each feature's button, and the way in which it leaves.</summary>
static class MenuLayoutTemplate
{
    public static readonly Template<FullscreenButtonLayout> Layout = new("MenuLayout", static (layout, ui) =>
    {
        layout.Transform.Fill();
        layout.TopLeftButtonHolder = AddHolder(LayoutKeys.Currency, Direction.Up);
        layout.TopRightButtonHolder = AddHolder("settings", Direction.Up);
        layout.TopRightSecondButtonHolder = AddHolder("profile", Direction.Up);
        layout.HeaderHolder = AddHolder("header", Direction.InPlace);
        // The loading screen has shown the name in the same place.
        layout.Items["header"] = layout.Items["header"] with { IsThereFirst = true };
        layout.CenterHolder = AddHolder("center", Direction.InPlace);
        layout.LeftButtonListHolder = AddHolder("left_events", Direction.Left);
        layout.RightButtonListHolder = AddHolder("right_events", Direction.Right);
        layout.PrimaryButtonHolder = AddHolder("play", Direction.Down);
        layout.SecondaryButtonHolder = AddHolder("play_second", Direction.Down);
        layout.BottomLeftButtonHolder = AddHolder("foot_left", Direction.Down);
        layout.TopCenterButtonHolder = AddHolder("foot_center", Direction.Down);
        layout.BottomRightButtonHolder = AddHolder("foot_right", Direction.Down);

        // Covers the whole screen. FullscreenButtonLayoutController switches it on at the start
        // and off after half a second.
        var blocker = ui.Form(Color.Clear, 0, 0);
        blocker.Transform.Fill();
        layout.ClickBlocker = blocker.Object;
        layout.Add<MenuArrangement>().Layout = layout;

        Transform AddHolder(string key, Direction direction)
        {
            // Two nested objects, because two movers share them: MenuArrangement pins the outer
            // one, while the inner holder belongs to the movement by which it comes and goes.
            var holder = ui.Inside(key).Inside("Holder").Parent.Transform;
            holder.SizeDelta = default;
            layout.Items.Add(key, new LayoutItemConfig(holder, direction));
            return holder;
        }
    });
}
