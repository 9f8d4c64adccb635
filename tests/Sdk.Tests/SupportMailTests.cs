/*
 * Opens support mails on a headless program and takes apart the mailto link that its host
 * recorded. One test checks subject and body, the other which address is chosen. Start registers
 * the settings and the remote defaults before the program begins, then lets three seconds pass.
 */
using System;
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools;
using Xunit;

namespace Velk.Tests.Sdk;

/// <summary>The mail as a mail program reads it: recipient, subject and body, taken out of the link.</summary>
public sealed class SupportMailTests
{
    [Fact]
    public void A_mail_begins_with_the_players_words_and_carries_the_facts_of_the_build_and_the_place()
    {
        using var run = Start(new QuasselData { PublisherName = "Tervin", SupportAddress = "help@example.org" });
        MailSender.ContactUs("Coins & gifts #1", "Hello + you", [new MailInfo("L", "12"), new MailInfo("PG", "menu")]);

        var mail = new Uri(Assert.Single(run.Host.Services.OpenedUrls));
        Assert.Equal("help@example.org", mail.UserInfo + "@" + mail.Host);
        // UnescapeDataString turns percent codes back but leaves a plus sign alone. Splitting at &
        // and = works only if these signs are escaped within the values, as the topic "Coins &
        // gifts #1" requires.
        var fields = mail.Query.TrimStart('?').Split('&').Select(static field => field.Split('=')).ToDictionary(static f => f[0], static f => Uri.UnescapeDataString(f[1]));
        Assert.StartsWith(App.Name + " Support Mail - ", fields["subject"]);
        Assert.StartsWith("Hello + you" + new string('\n', 30) + "Text below is generated automatically. Please do not delete.\n", fields["body"]);
        Assert.EndsWith("\nTopic: Coins & gifts #1\nL: 12\nPG: menu\n\nTervin\n", fields["body"]);
        Assert.Contains("\nSD: 00101\n", fields["body"]);
        Assert.DoesNotContain("+", mail.AbsoluteUri);
    }

    /// <summary>
    /// The configured address wins if it is valid. "nobody" is not, so the built-in one is used; if
    /// that is empty too, there is no reader and no link is opened.
    /// </summary>
    [Theory]
    [InlineData("", "", "general@example.org")]
    [InlineData("""{"emailAddress":"new@example.org"}""", "", "new@example.org")]
    [InlineData("""{"emailAddress":"nobody"}""", "", "general@example.org")]
    [InlineData("""{"emailAddress":"nobody"}""", "none", null)]
    public void A_mail_goes_to_the_first_address_that_is_one(string config, string builtIn, string? recipient)
    {
        using var run = Start(new QuasselData { SupportAddress = builtIn == "none" ? "" : "general@example.org" }, config);
        Assert.Equal(recipient != null, MailSender.HasReader);
        HelpCenter.GetSupport(null);
        // SingleOrDefault gives null when nothing was opened and throws if there is more than one
        // link.
        Assert.Equal(recipient, run.Host.Services.OpenedUrls.Select(static url => url["mailto:".Length..url.IndexOf('?')]).SingleOrDefault());
    }

    static ProgramRun Start(QuasselData data, string config = "")
    {
        var run = new ProgramRun(beforeStart: () =>
        {
            Resources.Register(nameof(QuasselData), data);
            Resources.Register("QuasselRemoteDefaults", config == "" ? "" : "QZL_help_center_config\u222B" + config);
        });
        run.Host.Run(3);
        return run;
    }
}
