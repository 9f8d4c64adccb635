/*
 * Builds the first page: facts, the choice of a penalty, service actions and a foot. The panel
 * component does the work behind the buttons and receives the fact labels and penalty buttons.
 */
using System;
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.Monetization;
using Tervin.Quassel.Tools;

namespace Tervin.Trellan.Overlay.Admin;

static class HomePage
{
    public static void Fill(Ui ui)
    {
        var panel = ui.Parent.Add<HomeAdminPanel>();
        var sheet = AdminSheet.Add(ui, "Sheet");
        panel.Values = sheet.Block().Facts(HomeAdminPanel.Facts.Select(static fact => fact.Name));

        var block = sheet.Block();
        block.Section("Penalty for playing offline");
        panel.Penalties = block.Buttons(
            AdminInk.Choice, columns: 5, [.. Enum.GetValues<Penalty>().Select(grade => ($"{grade}", (Action)(() => panel.SetPenaltyValue((int)grade))))]);
        // Marks the first grade without calling SetPenaltyValue.
        panel.Penalties[0].IsChosen = true;
        block.Buttons(AdminInk.Act, 1, ("Write state of services to the log", panel.LogServiceStatus));
        var clear = ("Clear the game’s data", AdminInk.Undoing, (Action)panel.ClearPlayerPrefsExclQuassel);
        // Mailing is offered only where there is a mail reader; otherwise the clearing button has
        // the row to itself.
        if (MailSender.HasReader)
            block.Buttons(2, ("Mail the advertising id", AdminInk.Act, panel.SendIDFAMail), clear);
        else
            block.Buttons(1, clear);

        // Bait for strangers: nobody who knows the tool needs it.
        var foot = sheet.Block();
        // The sheet places a foot after all other blocks, at the window's lower edge if there is
        // room.
        foot.IsFoot = true;
        foot.Buttons(AdminInk.Act, 1, ("Get 10 000 coins", panel.DisableAdminForever));
    }
}
