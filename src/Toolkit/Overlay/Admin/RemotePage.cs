/*
 * Builds the admin page for remote config values. Fill puts a RemoteConfigPanel on the page's
 * object, lays out two blocks and hands the panel the controls it has to work with. The buttons
 * call straight into the panel; no value is read or changed here. Rows for changed values come
 * from the Row template, which the panel receives last.
 */
using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Quassel.Tools;

namespace Tervin.Trellan.Overlay.Admin;

static class RemotePage
{
    const float ValueHeight = 164;

    /// <summary>
    /// The wide button ends 46 before the right edge and the other one is 40 wide, which leaves 6
    /// between them.
    /// </summary>
    static readonly Template<ModifiedRCValue> Row = new("ModifiedValue", static (row, ui) =>
    {
        row.SelectButton = ui.AdminButton("", AdminInk.Way, 0, 0, AdminBlock.Width - 46, AdminPieces.RowHeight);
        row.SelectButton.Label.Style = AdminPieces.Words;
        row.SelectButton.Label.Transform.Fill(12);
        row.DeleteButton = ui.AdminButton("", AdminInk.Undoing, AdminBlock.Width - 40, 0, 40, AdminPieces.RowHeight);
        ui.In(row.DeleteButton).Cross(14, AdminInk.Red);
    });

    public static void Fill(Ui ui)
    {
        // The panel comes first, because the buttons below bind to its methods.
        var panel = ui.Parent.Add<RemoteConfigPanel>();
        var sheet = AdminSheet.Add(ui, "Sheet");
        var block = sheet.Block();
        block.Buttons(
            3, ("Fetch", AdminInk.Act, panel.Fetch), ("Use defaults", AdminInk.Act, panel.SetDefaults), ("Delete all", AdminInk.Undoing, panel.ResetAll));

        // One strip of 46 serves both switches: the first ends at 170.5, the second begins at
        // 180.5.
        var y = block.Take(46);
        panel.QuasselParamsButton = Switch(block.Ui, "SDK values", 0, y, panel.SwitchQuasselParams);
        panel.UnusedParamsButton = Switch(block.Ui, "Unused values", 180.5f, y, panel.SwitchUnusedParams);
        panel.Filter = block.Field("Filter");
        panel.Parameters = block.List();
        panel.Value = block.Ui.AdminField("", 0, block.Take(ValueHeight + 6), AdminBlock.Width, ValueHeight, hasLines: true);

        var changes = sheet.Block();
        changes.Stretches = true;
        panel.ModifiedCount = changes.Section("Changed on this device");
        changes.Take(3 * (AdminPieces.RowHeight + 6));
        panel.ModifiedValues = changes.Ui.Add<ScrollList>("Changes");
        // The upper 24 stay free for the section's heading.
        panel.ModifiedValues.Transform.Fill().OffsetMax = new Vector2(0, -24);
        panel.ModifiedValues.RowHeight = AdminPieces.RowHeight;
        panel.ModifiedValues.Spacing = 6;
        panel.Row = Row;
    }

    /// <summary>
    /// Sets the button against the right end of a strip 170.5 wide, which leaves the name 100.5.
    /// The button is returned so that the panel can keep hold of it.
    /// </summary>
    static AdminButton Switch(Ui ui, string name, float x, float y, Action clicked)
    {
        const float width = 170.5f, button = 62;

        ui.AdminText(name, AdminPieces.Words with { Weight = 700, Color = AdminInk.Soft }, x, y + 18, width - button - 8);
        return ui.AdminButton("SHOW", AdminInk.Act, x + width - button, y, button, 36, clicked);
    }
}
