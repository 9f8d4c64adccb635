/*
 * Builds two views of the same kind of panel component: the full page, and a small overlay with
 * three of its lines. Both hand it a Texts list with the same meaning for each index, so the panel
 * can fill either. The page holds two sheets, one with live values and controls and one for a
 * finished recording. The second is filled by ShowSummary whenever the panel passes it lines.
 */
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Tervin.Engine;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Look;
using Tervin.Trellan.StandIns;

namespace Tervin.Trellan.Overlay.Admin;

/// <summary>What the running game costs: a page, and three lines of it that can be pinned above the game.</summary>
public static class MonitorPage
{
    /// <summary>
    /// Texts holds the platform at 0, these names from 1 on and the note last, so a change of order
    /// here must be followed by the indices in Pinned.
    /// </summary>
    static readonly string[] Names = ["CPU utilization", "GPU utilization", "Draw calls", "Frame timing", "Power consumption", "Battery", "Thermal"];

    static readonly TextStyle Soft = AdminPieces.Words with { Weight = 700, Color = AdminInk.Soft };

    public static readonly Template<DevelopmentMonitoringPanel> Pinned = new("PinnedMonitoringOverlay", static (panel, ui) =>
    {
        // Below the tool, whose tabs it would cover.
        panel.AddCanvas(order: -1);
        var face = panel.Add<Shape>();
        face.Radius = 8;
        face.Color = AdminInk.Ground.WithAlpha(0.94f);
        panel.Transform.SizeDelta = new Vector2(276, 55);
        panel.Add<BelowPins>();
        // As long as the page's list: seven names, platform and note make nine. What the overlay
        // does not show stays null.
        var lines = new Label?[Names.Length + 2];
        foreach (var (name, index, row) in ((string, int, int)[])[("CPU", 1, 0), ("Frame", 4, 1), ("Draw calls", 3, 2)])
        {
            ui.AdminText(name, Soft with { Size = 11 }, 9, 11.5f + 16 * row, 60);
            // The first row is shorter, as the closing cross stands there: 72 + 180 ends at 252,
            // and the cross, 11 wide around 262, begins at 256.5.
            lines[index] = ui.AdminText("", AdminPieces.Words with { Size = 11 }, 72, 11.5f + 16 * row, row == 0 ? 180 : 198);
        }
        panel.Texts = lines;
        var close = ui.Build<AdminButton>("Close", static (close, inner) =>
        {
            close.Add<HitArea>();
            close.Transform.SizeDelta = new Vector2(28);
            close.FromCorner(262, 13);
            close.Label = inner.Add<Label>();
            inner.Cross(11, Palette.Ink);
        });
        close.Clicked = panel.Unpin;
    });

    internal static void Fill(Ui ui)
    {
        var panel = ui.Parent.Add<DevelopmentMonitoringPanel>();
        var main = AdminSheet.Add(ui, "Monitor");
        // The panel gets the object of each of the two sheets, which lie in the same page and
        // cover the same space.
        panel.MainContent = main.Object;
        var block = main.Block();
        var platform = block.Ui.AdminText("", AdminPieces.Words with { Size = 17 }, 0, block.Take(36) + 15, AdminBlock.Width);
        var values = Names.Select(name =>
        {
            var y = block.Take(42);
            block.Ui.AdminText(name, Soft with { Size = 11.5f }, 0, y + 10, AdminBlock.Width);
            block.Ui.AdminLine(0, y + 40, AdminBlock.Width);
            return block.Ui.AdminText("", AdminPieces.Words with { Size = 14.5f }, 0, y + 26.5f, AdminBlock.Width);
        }).ToList();
        // FromCorner takes the centre: 54 high around 31, the note fills 4 to 58 of the 60 taken.
        var note = block.Ui.Text("", Soft with { Size = 12, Anchor = TextAnchor.Top }, AdminBlock.Width, 54).FromCorner(AdminBlock.Width / 2, block.Take(60) + 31);
        panel.Texts = [platform, .. values, note];

        block = main.Block();
        var top = block.Take(46);
        panel.DurationInput = block.Ui.AdminField("", 0, top, 78, 40);
        panel.DurationInput.SetWithoutNotify("30");
        // The unit lies over the field and must let clicks through to it.
        block.Ui.AdminText("s", Soft with { Size = 13, Align = TextAlign.Right }, 66, top + 20, 10).IsHittable = false;
        panel.RecordButton = block.Ui.AdminButton("RECORD", AdminInk.Act, 84, top, AdminBlock.Width - 84, 40, panel.ToggleRecording);
        // The first of the two buttons, the one for viewing, is what the panel keeps.
        panel.ViewRecordingButton = block.Buttons(AdminInk.Act, 2, ("View recording", panel.ViewRecording), ("Pin above the game", panel.Pin))[0];

        var detail = AdminSheet.Add(ui, "Recording");
        panel.RecordingDetailPanel = detail.Object;
        var summary = detail.Block();
        panel.ShowSummary = lines => ShowSummary(summary, lines, panel);
    }

    static void ShowSummary(AdminBlock block, IReadOnlyList<string[]> lines, DevelopmentMonitoringPanel panel)
    {
        // The same block serves each recording, so the earlier summary has to go first.
        block.Clear();
        // The first line holds a heading and its text, the others a name and two values. An empty
        // list would throw here.
        block.Section(lines[0][0]).Text = lines[0][1];
        foreach (var line in lines.Skip(1))
        {
            var y = block.Take(34);
            block.Ui.AdminText(line[0], Soft with { Size = 14 }, 0, y + 17, 116);
            block.Ui.AdminText(line[1], AdminPieces.Words with { Size = 15 }, 122, y + 17, 112);
            block.Ui.AdminText(line[2], AdminPieces.Words with { Size = 15 }, 240, y + 17, 111);
            block.Ui.AdminLine(0, y + 34, AdminBlock.Width);
        }
        block.Take(12);
        block.Buttons(AdminInk.Choice, 1, ("Close", panel.CloseRecording));
    }

    /// <summary>Makes room for pinned values.</summary>
    sealed class BelowPins : Component
    {
        /// <summary>
        /// Pins can come and go while the overlay is shown, so its place is checked in each frame.
        /// </summary>
        protected override void OnUpdate() => Place();

        protected override void OnEnabled() => Place();

        /// <summary>
        /// Half of the width 276 and half of the height 55 turn the centre into a corner: the left
        /// edge is at 6, the top at 6 or, below pins, at 60.
        /// </summary>
        void Place() => this.FromCorner(6 + 138, (PinnedAdminValues.IsEmpty ? 6 : 60) + 27.5f);
    }
}
