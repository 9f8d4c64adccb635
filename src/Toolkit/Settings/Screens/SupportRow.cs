using System.Globalization;
using Tervin.Palvo.View;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Look;

namespace Tervin.Trellan.Settings;

/// <summary>What leads to the guide or a mail is called after what there is.</summary>
static class SupportRow
{
    public static string Icon => MailSender.HasReader ? Icons.Mail : Icons.Signpost;

    public static string TextKey => MailSender.HasReader ? "SupportText" : "HelpText";

    /// <summary>Lets the line say that the guide is on its way.</summary>
    public static void Wait(Button row) => row.Object.GetInChildren<RowEnd>()!.WaitsWhile = static () => HelpCenter.IsFAQOnItsWay;

    public static void Open(int level) => HelpCenter.GetSupport([new MailInfo("L", level.ToString(CultureInfo.InvariantCulture))]);
}
