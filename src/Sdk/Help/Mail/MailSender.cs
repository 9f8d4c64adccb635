/*
 * Composes a support mail and hands it to a BaseMailSender. ContactUs settles the recipient first
 * and stops with a warning when there is none; then it logs the event, has Write build the body,
 * sends, and shows a popup with the address and a button that copies the mail. Write puts the
 * caller's text on top, then empty lines for the player, then the facts line by line. The sender
 * is looked up at the first mail and kept until App.Ended.
 */
using System;
using System.Globalization;
using System.Runtime.InteropServices;
using System.Text;
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Quassel.Core;
using Tervin.Quassel.Core.Internal;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Monetization;
using Tervin.Quassel.Native;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Tools;

/// <summary>Writes the mail to our support, with room for the player's words and the facts that we would have to ask for.</summary>
public static class MailSender
{
    const int LinesForThePlayer = 30;

    static BaseMailSender? _Instance;

    /// <summary>
    /// A mail after that looks the sender up again, so none outlives the run it was made in.
    /// </summary>
    static MailSender() => App.Ended += static () => _Instance = null;

    /// <summary>Whether anybody reads such mails. While nobody does, nothing should offer to write one.</summary>
    public static bool HasReader => Recipient != "";

    static string Recipient
    {
        get
        {
            var config = HelpCenter.Config;
            // Takes both a class of Buyer or above and an address with an "@". Otherwise the usual
            // address from the config is tried, then the one in QuasselData, which is returned
            // unchecked and may be empty.
            if (UserClassification.EarlyClass >= EarlyUserClass.Buyer && IsAddress(config.vipEmailAddress))
                return config.vipEmailAddress;
            return IsAddress(config.emailAddress) ? config.emailAddress : QuasselData.Instance.SupportAddress;
        }
    }

    /// <summary>Opens the mail, and says where it goes in case no program for mails has answered.</summary>
    public static void ContactUs(string? topic, string? additionalBody, MailInfo[]? extraInfo)
    {
        var recipient = Recipient;
        if (recipient == "")
        {
            Log.Warning(Tag.FAQ, "No mail was written: no address of a reader is known");
            return;
        }
        var id = OnlineServices.InstallationId;
        Analytics.LogEvent("support_mail_composed", [new EventParam("id", id)]);
        var subject = $"{App.Name} Support Mail - {id}";
        var body = Write(id, topic, additionalBody, extraInfo);
        (_Instance ??= ReflectionHelper.GetServiceInstance<BaseMailSender>()).SendMail(recipient, subject, body);
        // Shown after each mail, since SendMail returns nothing that tells whether one opened. The
        // copy is made of the same recipient, subject and body that were sent.
        NativePopup.Prompt(
            Localization.GetText("MailNoticeHeader"),
            string.Format(Localization.GetText("MailNoticeText"), recipient),
            new NativeButton(Localization.GetText("CopyMailText"), () => Computer.Clipboard = $"{recipient}\n{subject}\n\n{body}"),
            new NativeButton(Localization.GetText("AllRightText"), null));
    }

    static string Write(string id, string? topic, string? additionalBody, MailInfo[]? extraInfo)
    {
        var text = new StringBuilder(additionalBody).Append('\n', LinesForThePlayer);
        void Line(string line) => text.Append(line).Append('\n');
        // The invariant culture keeps a fraction at "0.5" where the player's language might write
        // "0,5".
        void Fact(string label, IFormattable value) => Line($"{label}: {value.ToString(null, CultureInfo.InvariantCulture)}");

        // A mail from that store's builds names nobody.
        var isPersonal = ResourceData.GetStore() != Store.Ostrel;
        Line("Text below is generated automatically. Please do not delete.");
        if (isPersonal)
            Line(Computer.Model);
        Line(RuntimeInformation.OSDescription);
        Line($"Sys Lang: {DeviceLanguage.Current?.ToString() ?? "Unknown"}");
        Line($"v{App.Version}");
        if (isPersonal)
        {
            Line($"I: {id}");
            Line($"FB: {UserData.GetFBID()}");
            Line($"IDFA: {PrivacyManager.GetIDFA()}");
        }
        // A battery that reports nothing is written as -1.
        Fact("B", Computer.Battery ?? -1);
        Fact("M", Computer.Memory / (1024 * 1024));
        Line($"W/P: {UserData.HasPro()}");
        Line($"N/A: {(UserData.HasNoAds() ? 'T' : 'F')}");
        // The cast writes the number, where the enum itself would write its name. Renumbering such
        // an enum therefore changes what its line says.
        Fact("I/T", (int)PenaltyManager.Status);
        Fact("U/S", (int)UserClassification.EarlyClass);
        Line($"S: {ResourceData.GetStore()}");
        Fact("CS", (int)UserIdentification.GetAuthStatus());
        var saved = UserDataSynchronizer.GetLastSaveDate();
        // The last digit of the year, then month and day: the seventh of March in a year ending in
        // 4 gives "40307".
        Line(string.Create(CultureInfo.InvariantCulture, $"SD: {saved.Year % 10}{saved:MMdd}"));
        Fact("PPS", NativeData.PlayerPrefsFileSize);
        Fact("APPS", NativeData.AllPlayerPrefsFileSize);
        Fact("AS", NativeData.AppSize);
        Fact("ADC", SessionTracker.GetActiveDayCount());
        Line(string.Create(CultureInfo.InvariantCulture, $"FID: {SessionTracker.FirstOpen:yyyy-MM-dd}"));
        Fact("NIR", ConnectionTracker.GetOfflineRatio());
        if (GeoLocation.GetLocationData().CountryCode is { Length: > 0 } country)
            Line($"C: {country}");
        if (!string.IsNullOrEmpty(topic))
            Line($"Topic: {topic}");
        foreach (var info in extraInfo ?? [])
            Line(info.ToString());
        Line("");
        Line(QuasselData.Instance.PublisherName);
        return text.ToString();
    }

    static bool IsAddress(string? text) => text?.Contains('@') == true;
}
