/*
 * Builds the log page: one block with a button for each kind of line, and below them a scrolling
 * text. The panel component chooses what to show and passes the text to ShowLines, which is set
 * here and fits the label to it.
 */
using System;
using System.Linq;
using System.Numerics;
using Tervin.Engine;
using Tervin.Quassel.Tools;

namespace Tervin.Trellan.Overlay.Admin;

static class ConsolePage
{
    public static void Fill(Ui ui)
    {
        var panel = ui.Parent.Add<DebugConsolePanel>();
        var sheet = AdminSheet.Add(ui, "Sheet");
        var block = sheet.Block();
        // Lets the sheet stretch the block down to the window's end, which gives the lines their
        // room.
        block.Stretches = true;
        panel.Tabs = block.Buttons(
            AdminInk.Choice, DebugConsolePanel.Kinds.Count, [.. DebugConsolePanel.Kinds.Select((kind, i) => ($"{kind}", (Action)(() => panel.Choose(i))))]);

        var window = block.Ui.Inside("Lines");
        // Block.Height is by now what the buttons took, so this must come after them.
        window.Parent.Transform.Fill().OffsetMax = new Vector2(0, -block.Height);
        var lines = window.Add<Label>("Text");
        lines.Style = AdminPieces.Words with { Size = 11.5f, Weight = 700, Wraps = true, Anchor = TextAnchor.Top };
        var scroll = window.Parent.Add<ScrollView>();
        scroll.Content = lines.Transform;
        panel.ShowLines = text =>
        {
            lines.Text = text;
            // The text wraps, so the width has to be set before the preferred height is read.
            lines.Transform.Size = new Vector2(AdminBlock.Width, 0);
            lines.Transform.Size = new Vector2(AdminBlock.Width, lines.PreferredSize.Y + 12);
            scroll.Refresh();
        };
    }
}
