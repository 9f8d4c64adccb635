/*
 * Checks the help guide: its articles against their source files, its way back page by page, and
 * its behaviour when the help service is slow or fails. Start brings a headless program to the
 * menu with prepared preferences, and HelpService.AnswerTime and Fails then decide how each
 * request is answered. Articles and Words reduce the Markdown files to the plain words a reader
 * sees, which are compared with the text laid out on screen. The last test presses buttons at
 * random and checks after each press that it led to at most one result.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text.RegularExpressions;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Platform.Help;
using Tervin.Quassel.Tools;
using Velk.Desktop;
using Xunit;

namespace Velk.Tests.Game;

public sealed partial class GuideTests
{
    /// <summary>
    /// The number of random presses in one case.
    /// </summary>
    const int Actions = 300;

    [Theory]
    [InlineData("english", "en-us")]
    [InlineData("spanish", "es")]
    [InlineData("german", "de")]
    [InlineData("french", "fr")]
    public void Every_article_shows_exactly_the_words_of_its_file(string language, string locale)
    {
        using var program = Start();
        HelpCenter.GetSupport(null);
        var pages = Scenes.Find<FaqHelpCenter>()!;
        pages.OverrideHelpCenterLocale(locale);
        var files = Articles(language);
        var read = 0;
        // The ids of the articles run from 1 to the number of files.
        for (var id = 1; id <= files.Count; id++)
        {
            pages.LoadIndividualArticle(id, null);
            program.Host.Frames();
            // Reads the characters that were laid out and not the text a label was given, so words
            // that are missing on screen are missing here too.
            var shown = Words(string.Join(' ', pages.articleRenderPanel.articleRenderTargetGO.AllInChildren<Label>()
                .Select(static label => string.Concat(Enumerable.Range(0, label.Layout.Count).Select(i => label.Text[label.Layout[i].Source])))));
            // The shown title tells which file belongs to the article, as ids and files share no
            // order here. Single fails if no title fits or more than one does.
            var title = files.Keys.Single(title => shown.StartsWith(title, StringComparison.Ordinal));
            Assert.Equal(files[title], shown);
            read += shown.Length;
        }
        // Without any files the loop would not run at all and the test would pass unseen.
        Assert.NotEqual(0, read);
    }

    [Fact]
    public void While_the_guide_is_open_the_game_waits_and_escape_leads_back_page_by_page()
    {
        using var program = Start();
        // Longer than the 0.2 seconds run next, so the first check falls while the answer is still
        // awaited.
        HelpService.AnswerTime = 0.3;
        HelpCenter.GetSupport(null);
        program.Host.Run(0.2);
        // Nobody sees it yet, so nothing waits.
        Assert.Equal((true, false), (HelpCenter.IsFAQOnItsWay, App.IsHeld));
        program.Host.Run(1);
        Assert.Equal((false, true), (HelpCenter.IsFAQOnItsWay, App.IsHeld));

        HelpService.AnswerTime = 0;
        var time = Clock.Time;
        var pages = Scenes.Find<FaqHelpCenter>()!;
        program.Host.Tap(pages.Object.AllInChildren<FaqHelpCenterSectionButton>().ElementAt(1));
        program.Host.Tap(pages.Object.AllInChildren<FaqHelpCenterArticle>().First());
        Assert.True(pages.articleRenderPanel.IsActive);
        program.Host.Press(Key.Escape);
        // Comes while the first step back is still under way and must not skip the list of
        // articles.
        program.Host.Press(Key.Escape);
        Assert.True(pages.articleListPanel.Active);
        program.Host.Run(0.4);
        program.Host.Press(Key.Escape);
        Assert.True(pages.myHelpCenterPanel.Active);
        program.Host.Run(0.4);
        program.Host.Press(Key.Escape);
        program.Host.Run(0.5);
        // No press of Escape may fall through to the menu behind the guide and minimize the
        // program.
        Assert.Equal((false, "Menu", 0), (App.IsHeld, Scenes.Active.Name, program.Host.Services.Minimizations));
        // 1.3 seconds were run with the guide open or closing, but the game's clock must hardly
        // have moved.
        Assert.InRange(Clock.Time - time, 0, 0.5);
    }

    [Fact]
    public void A_chapter_that_was_left_too_early_does_not_open_and_what_failed_can_be_tried_again()
    {
        using var program = Start();
        HelpService.Fails = true;
        HelpCenter.GetSupport(null);
        program.Host.Run(0.5);
        var pages = Scenes.Find<FaqHelpCenter>()!;
        Assert.True(pages.errorPanel.Active);
        HelpService.Fails = false;
        // The button on the error panel asks again, and this time the service answers.
        program.Host.Tap(pages.errorPanel.GetInChildren<Button>()!);
        Assert.Equal((true, false), (pages.myHelpCenterPanel.Active, pages.errorPanel.Active));

        var chapters = pages.Object.AllInChildren<FaqHelpCenterSectionButton>().ToList();
        // The first chapter needs 1 second and the second 0.2, so after half a second only the
        // second can have opened.
        HelpService.AnswerTime = 1;
        program.Host.Tap(chapters[0]);
        HelpService.AnswerTime = 0.2;
        program.Host.Tap(chapters[1]);
        program.Host.Run(0.5);
        // Noted before leaving, to prove that the second chapter did open with articles.
        var shown = pages.articleListView.Children.Count;
        program.Host.Press(Key.Escape);
        // Now the answer for the first chapter is due as well. It must not pull the reader away
        // from the main page.
        program.Host.Run(1);
        Assert.True(pages.myHelpCenterPanel.Active);
        Assert.NotEqual(0, shown);
    }

    /// <summary>Whatever the service does, each press has one answer: the guide, or a mail where somebody reads it.</summary>
    [Theory]
    [InlineData("", 1)]
    [InlineData("US", 2)]
    public void However_the_service_answers_every_press_leads_somewhere_and_the_game_goes_on(string phone, int seed)
    {
        using var program = Start(phone);
        // A fixed seed repeats the same presses in every run, so a failure can be followed again.
        var (random, mails) = (new Random(seed), program.Host.Services.OpenedUrls);
        for (var i = 0; i < Actions; i++)
        {
            (HelpService.Fails, HelpService.AnswerTime) = (random.Next(3) == 0, random.Next(3) * 0.1);
            var guides = Guides();
            Assert.InRange(guides.Count, 0, 1);
            var before = mails.Count;
            if (guides.Count == 0)
            {
                HelpCenter.GetSupport(null);
                // Outlasts the longest answer, which takes 2 x 0.1 = 0.2 seconds.
                program.Host.Run(0.7);
                // Either a guide has opened or a mail was started, never both and never neither.
                Assert.Equal(1, Guides().Count + mails.Count - before);
                LeaveNotice();
                continue;
            }
            var buttons = guides[0].Object.AllInChildren<Button>().ToList();
            if (random.Next(6) == 0)
                program.Host.Press(Key.Escape);
            else
                program.Host.Tap(buttons[random.Next(buttons.Count)]);
            // Between 0 and 19 frames, so the next press often meets an answer or a movement that
            // is not finished.
            program.Host.Frames(random.Next(20));
            Assert.InRange(mails.Count - before, 0, 1);
            LeaveNotice();

            // A mail brings a notice, which has the player's whole attention.
            void LeaveNotice()
            {
                // Without a new mail there is no notice, and Escape would act on the guide
                // instead.
                if (mails.Count == before)
                    return;
                program.Host.Run(0.4);
                program.Host.Press(Key.Escape);
                program.Host.Run(0.4);
            }
        }

        // Leaves whatever page is open. The limit of 50 ends the loop even if the game stays held,
        // and the check of the clock then fails.
        for (var i = 0; i < 50 && App.IsHeld; i++)
        {
            program.Host.Press(Key.Escape);
            program.Host.Run(0.3);
        }
        var time = Clock.Time;
        program.Host.Run(1);
        // The clock must run at its normal pace again, about one second for each second.
        Assert.InRange(Clock.Time - time, 0.9, 1.1);
        var faults = string.Join('\n', program.Lines.Where(static line => line.Kind == LogKind.Exception));
        // The faults serve as the message too, so a failure shows what was thrown.
        Assert.True(faults == "", faults);
    }

    /// <summary>Those that somebody can use or waits for.</summary>
    static List<FaqController> Guides() =>
        [.. Scenes.Kept.Roots.SelectMany(static root => root.AllInChildren<FaqController>()).Where(static guide => guide.canvasGroup.IsInteractable)];

    static HeadlessProgram Start(string phone = "")
    {
        var definition = Composition.Create(phone);
        // Placed first, so that the preferences are there before the other steps of the start read
        // them.
        definition.BeforeFirstPicture.Insert(0, static () =>
        {
            Preferences.Set("firstrun", 1);
            Preferences.Set("level", 5);
            Preferences.Set("language", "English");
        });
        var program = new HeadlessProgram(definition);
        program.Host.Run(4);
        return program;
    }

    /// <summary>What a reader sees of each file, by its title.</summary>
    static Dictionary<string, string> Articles(string language)
    {
        var folder = AppContext.BaseDirectory;
        // Climbs from the folder of the test program until content/help is found. Above the root
        // the folder becomes null and Path.Combine throws, so the search cannot go on for ever.
        while (!Directory.Exists(Path.Combine(folder, "content", "help")))
            folder = Path.GetDirectoryName(folder)!;
        // The first line loses its "# " and becomes the key, and two files with one title would
        // throw. Links go before marks: "- See [the shop](a.md) **now**" becomes "See the shop
        // now".
        return Directory.GetFiles(Path.Combine(folder, "content", "help", language), "*.md").Select(File.ReadAllText)
            .ToDictionary(static text => Words(text.Split('\n')[0][2..]), static text => Words(Marks().Replace(Links().Replace(text, "$1"), "")));
    }

    /// <summary>
    /// Line breaks and indents become single spaces, so only the words and their order are
    /// compared.
    /// </summary>
    static string Words(string text) => Spaces().Replace(text, " ").Trim();

    [GeneratedRegex(@"\s+")]
    private static partial Regex Spaces();

    /// <summary>
    /// The lazy quantifiers keep two links on one line apart.
    /// </summary>
    [GeneratedRegex(@"\[(.+?)\]\(.+?\)")]
    private static partial Regex Links();

    /// <summary>
    /// Multiline lets ^ match at every line, so headings and list dashes go throughout the text and
    /// not just at its beginning.
    /// </summary>
    [GeneratedRegex(@"^(#+|-) |\*\*", RegexOptions.Multiline)]
    private static partial Regex Marks();
}
