/*
 * Gives the page its panel, and the panel an empty block to fill itself.
 */
using Tervin.Engine;

namespace Tervin.Trellan.Overlay.Admin;

static class FrameworkPage
{
    public static void Fill(Ui ui)
    {
        var panel = ui.Parent.Add<PalvoAdminPanel>();
        panel.Sheet = AdminSheet.Add(ui, "Sheet");
        panel.Block = panel.Sheet.Block();
    }
}
