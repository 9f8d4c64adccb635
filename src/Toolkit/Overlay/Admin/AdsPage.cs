/*
 * Builds the page for ads and revenue. The panel component is added first, because the buttons
 * call its methods; in return it receives the buttons and labels that it has to change later. The
 * sheet gets six blocks, which it places in the order they are made. Inside a block, Take hands
 * out room from the top down, so the order of the calls is the order on the screen.
 */
using System;
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Look;
using Tervin.Trellan.StandIns;

namespace Tervin.Trellan.Overlay.Admin;

static class AdsPage
{
    static readonly TextStyle Soft = AdminPieces.Words with { Weight = 700, Color = AdminInk.Soft };

    public static void Fill(Ui ui)
    {
        var panel = ui.Parent.Add<MonetizationAdminPanel>();
        var sheet = AdminSheet.Add(ui, "Sheet");
        var block = sheet.Block();
        block.Section("Mediation, forced on this device");
        // The numbers passed on follow the order of the buttons. The pattern both checks that
        // there are three and names them for the panel.
        if (block.Buttons(AdminInk.Choice, 3, ("max", () => panel.ActivateMediation(0)), ("admob", () => panel.ActivateMediation(1)), ("both", () => panel.ActivateMediation(2)))
            is [var max, var admob, var both])
            (panel.ActivateMaxButton, panel.ActivateAdmobButton, panel.ActivateBothButton) = (max, admob, both);
        FillSwitches(panel, sheet.Block());

        block = sheet.Block();
        block.Section("Banner");
        block.Buttons(AdminInk.Act, 4, ("Show", panel.ShowBanner), ("Hide", panel.HideBanner), ("Request", panel.RequestBanner), ("Destroy", panel.DestroyBanner));

        block = sheet.Block();
        block.Section("Test ads and test suites");
        block.Buttons(AdminInk.Act, 2, ("Interstitial", panel.ShowTestInter), ("Rewarded", panel.ShowTestRewarded));
        var names = MonetizationAdminPanel.Mediations;
        // Declared ahead because the buttons' actions capture it, but made after them because it
        // stands below. The actions run on a click, when it has long been set.
        Label answer = null!;
        block.Buttons(AdminInk.Act, names.Count, [.. names.Select(name =>
            (TestSuite(name, names.Count), (Action)(() => Quassel.Monetization.Ads.ShowTestSuite(name, refusal => answer.Text = refusal))))]);
        answer = block.Ui.AdminText("", Soft, 0, block.Take(20) + 6, AdminBlock.Width);

        FillRevenue(panel, sheet.Block());
        FillCounters(panel, sheet.Block());
    }

    /// <summary>
    /// Keeps names short enough for their buttons: with three mediations "admob" becomes "ADMOB
    /// DEBUG", with four "ADMOB DBG". Min lets names under five letters through, where the range
    /// alone would throw.
    /// </summary>
    static string TestSuite(string mediation, int count) =>
        mediation[..Math.Min(mediation.Length, 5)].ToUpperInvariant() + (count > 3 ? " DBG" : " DEBUG");

    static void FillSwitches(MonetizationAdminPanel panel, AdminBlock block)
    {
        // A cell of 113 and a gap of 6.
        const float column = 119;

        var (ui, heading) = (block.Ui, AdminPieces.Words with { Size = 12.5f, Color = AdminInk.Soft });
        var y = block.Take(24) + 11;
        ui.AdminText("Ads forced on", heading, 0, y, 113);
        ui.AdminText("Screenshot button", heading, column, y, 113);
        ui.AdminText("Level", heading, 2 * column, y, 113);
        y = block.Take(46);
        panel.AdStatusButton = ui.AdminButton("-", AdminInk.Choice, 0, y, 113, 36, panel.ChangeAdStatus);
        panel.ScreenShotSwitch = ui.AdminButton("OFF", AdminInk.Choice, column, y, 113, 36, panel.OnScreenShotButtonSwitchClicked);
        panel.CurrentProgressText = ui.AdminText("", AdminPieces.Words with { Size = 17 }, 2 * column, y + 18, 50);
        ui.AdminButton("+ 1", AdminInk.Act, AdminBlock.Width - 60, y, 60, 36, panel.AddProgress);
    }

    static void FillRevenue(MonetizationAdminPanel panel, AdminBlock block)
    {
        // The label of the heading itself goes to the panel, which can write into it.
        panel.EarlyUserClassText = block.Section("Revenue");
        var y = block.Take(46);
        panel.AdRevenueTotalText = Sum("Ads", 0, panel.AddRandomAdFormatRevenue);
        // The first sum is 170.5 wide, so starting at 180.5 leaves a gap of 10.
        panel.IapRevenueTotalText = Sum("Bought", 180.5f, panel.AddIAPRevenue);

        Label Sum(string name, float x, Action add)
        {
            const float width = 170.5f, button = 58;

            block.Ui.AdminText(name, Soft, x, y + 18, 50);
            block.Ui.AdminButton("+ test", AdminInk.Act, x + width - button, y, button, 36, add);
            // With x = 0 the button begins at 112.5 and the amount is set at 104.5, 8 before it.
            return block.Ui.AdminText("", AdminPieces.Words with { Size = 14.5f, Align = TextAlign.Right }, x + width - button - 8, y + 18, 52);
        }
    }

    static void FillCounters(MonetizationAdminPanel panel, AdminBlock block)
    {
        const int columns = 4;
        const float cell = AdminBlock.Width / columns, height = 42;

        block.Section("Counted since the start");
        // Room is taken for two rows of four. A ninth counter would land in a third row, outside
        // the plate, so more counters need more height here.
        var (ui, top) = (block.Ui, block.Take(2 * height + 6) - 2);
        ui.AdminPlate(0, top, AdminBlock.Width, 2 * height + 4, AdminInk.Sheet);
        ui.AdminLine(1, top + height + 2, AdminBlock.Width - 2);
        for (var i = 1; i < columns; i++)
            ui.Form(AdminInk.Line, 1, 2 * height).FromCorner(i * cell, top + height + 2);
        // The texts keep the order of Counters, so an index means the same in both.
        panel.CounterTexts = [.. MonetizationAdminPanel.Counters.Select((counter, i) =>
        {
            // Whole-number division gives the row: counter 5 stands in column 1 of row 1.
            var (x, y) = (i % columns * cell + 11, top + i / columns * height);
            ui.AdminText(counter.Name, Soft with { Size = 11.5f }, x, y + 15, cell - 14);
            return ui.AdminText("", AdminPieces.Words with { Size = 16 }, x, y + 32, cell - 14);
        })];
    }
}
