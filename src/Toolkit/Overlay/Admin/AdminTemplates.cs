/*
 * Describes how the pieces of the makers' tool are built: the button that opens it, the screenshot
 * button, the area for pinned values and the panel itself. A template's function gets the new
 * component and a Ui to build inside it, and sets on the component the parts it works with, such
 * as Face or MainPanel. The panel's function makes the header first, because the local Tab adds to
 * the row in it, and then the pages with their tabs. The canvases made here share the admin layer
 * and are told apart by their order.
 */
using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Tervin.Trellan.Look;
using Tervin.Trellan.StandIns;

namespace Tervin.Trellan.Overlay.Admin;

/// <summary>How the makers' tool looks. Players never see it, so it speaks English and looks like no part of the game.</summary>
public static class AdminTemplates
{
    // What is pinned stays in sight above the panel, and the button within reach.
    const int HeaderOrder = 1;
    const int ButtonOrder = 2;

    /// <summary>
    /// Page starts its content this far below the top, so header and pages must agree on it. The
    /// tab row is centred at 71 and 34 high, ends at 88 and so fits.
    /// </summary>
    const float HeaderHeight = 98;

    /// <summary>Opens and closes the tool.</summary>
    public static readonly Template<AdminPanelButton> Button = new("AdminPanelButton", static (button, ui) =>
    {
        button.AddCanvas(ButtonOrder);
        button.Add<HitArea>();
        var face = ui.Form(Palette.Ink.WithAlpha(0.75f), 0, 0, 8);
        face.Transform.Fill();
        ui.In(face).Text("Admin", AdminPieces.Words with { Size = 11, Color = Color.White, Align = TextAlign.Center });
        button.Face = face.Object;
    });

    /// <summary>Takes the store's pictures.</summary>
    public static readonly Template<ScreenShotButton> ScreenShotButton = new("ScreenShotButton", static (button, ui) =>
    {
        button.AddCanvas(ButtonOrder);
        button.Add<HitArea>();
        button.Transform.Pivot = Vector2.UnitX;
        button.Transform.Pin(Vector2.UnitX, new Vector2(-7, 28), new Vector2(42));
        ui.Form(Palette.Ink.WithAlpha(0.75f), 42, 42, 8);
        // A camera, drawn in one colour so that it can turn green.
        var body = ui.Form(Color.White, 24, 17, 4).At(0, -1);
        ui.Form(Color.White, 10, 6, 2).At(0, 8);
        ui.Form(Palette.Ink, 10, 10, 5).At(0, -1);
        button.Face = body;
    });

    /// <summary>Room for what is pinned above the game.</summary>
    public static readonly Template<HeaderArea> HeaderArea = new("HeaderArea", static (area, _) =>
    {
        area.AddCanvas(HeaderOrder);
        area.Transform.Fill();
    });

    public static readonly Template<RootAdminPanel> Panel = new("AdminPanel", static (root, ui) =>
    {
        root.AddCanvas(order: 0);
        root.Transform.Fill();
        ui.Form(AdminInk.Ground, 0, 0).Transform.Fill();

        var header = ui.Inside("Header");
        header.Parent.Add<FirstColumn>();
        header.CoverTag("ADMINISTRATION", x: 0, y: 27);
        var row = header.Add<AdminTabRow>("Tabs");
        row.Transform.SizeDelta = new Vector2(AdminBlock.Width, 34);
        row.FromCorner(AdminBlock.Width / 2, 71);

        // Home gets no tab in the row; the root holds its page directly.
        root.MainPanel = Page(ui, "Home", HomePage.Fill);
        Tab("Ads", Page(ui, "Ads", AdsPage.Fill));
        Tab("Remote", Page(ui, "Remote", RemotePage.Fill));
        // Nothing is put into this page here; the root receives both the page and its tab button.
        root.GamePanel = Page(ui, "Game", static _ => { });
        root.GameButton = Tab("Game", root.GamePanel);
        root.ConsolePanel = Page(ui, "Console", ConsolePage.Fill);
        Tab("Console", root.ConsolePanel);
        var framework = Page(ui, "Framework", FrameworkPage.Fill);
        // The page is made before its tab, because the checker watches the two together.
        root.Add<AdminEmptyChecker>().Watch(root, Tab("Framework", framework), framework);
        root.MonitorButton = Tab("Monitor", Page(ui, "Monitor", MonitorPage.Fill));

        AdminButton Tab(string name, SceneObject page)
        {
            // The zeros are no mistake to be filled in: AdminTabRow gives the tabs that are active
            // their place and width.
            var tab = new Ui(row.Object).AdminButton(name, AdminInk.Choice, 0, 0, 0, 0);
            tab.Label.Style = AdminPieces.Words with { Size = 12, Align = TextAlign.Center };
            row.Tabs.Add(tab);
            root.AddTab(tab, page);
            return tab;
        }
    });

    /// <summary>
    /// A higher order lies above a lower one: the pinned monitor has -1, the panel 0, pinned values
    /// 1 and the buttons 2.
    /// </summary>
    internal static void AddCanvas(this Component piece, int order)
    {
        var canvas = piece.Add<Canvas>();
        canvas.Layer = DrawingLayers.Admin;
        canvas.Order = order;
    }

    static SceneObject Page(Ui ui, string name, Action<Ui> fill)
    {
        var page = ui.Inside(name);
        page.Parent.Transform.Fill().OffsetMax = new Vector2(0, -HeaderHeight);
        fill(page);
        return page.Parent;
    }

    /// <summary>Stands above the first column of every page.</summary>
    sealed class FirstColumn : Component
    {
        protected override void OnEnabled()
        {
            Screen.Resized += Place;
            Place();
        }

        /// <summary>
        /// The event is static and would go on calling a disabled header if this were left out.
        /// </summary>
        protected override void OnDisabled() => Screen.Resized -= Place;

        void Place()
        {
            Transform.Pivot = Vector2.UnitY;
            // LeftIn also places the sheet's blocks, so header and first column keep the same left
            // edge. With a single column it comes to half of what the block leaves free.
            Transform.Pin(Vector2.UnitY, new Vector2(AdminSheet.LeftIn(Object.Parent!.Transform.Size.X), 0), new Vector2(AdminBlock.Width, HeaderHeight));
        }
    }
}
