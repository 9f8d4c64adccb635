/*
 * Checks how the current language is changed, refused and chosen at launch, and which characters a
 * player's name may hold. The tests change the language through ILanguageService and look at the
 * events, reports, preferences and log that follow. The one about earlier progress starts two runs
 * on the same folder.
 */
using System.Collections.Generic;
using System.IO;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Tervin.Trellan.Progress;
using Xunit;

namespace Velk.Tests.Toolkit.Languages;

public sealed class LanguageServiceTests
{
    [Fact]
    public void A_change_of_language_is_reported_once_and_told_in_order()
    {
        using var run = new ToolkitRun();
        var languages = run.Get<ILanguageService>();
        var heard = new List<string>();
        // The listener with 100 is registered first but hears the event last: the number decides,
        // not the order of registration.
        run.FollowEvent<LanguageChangedEvent>(() => heard.Add("late"), 100);
        // By the time a listener is called, the service, the key for level data and the texts
        // already speak the new language.
        run.FollowEvent<LanguageChangedEvent>(e => heard.Add($"{e.NewLanguage} {languages.CurrentLevelDataKey} {Localization.GetText("PlayText")}"));
        _ = run.Reports;

        // English is already current, so this call raises no event and no report; only the next
        // one does.
        languages.SetLanguage(Language.English);
        languages.SetLanguage(Language.Turkish);

        Assert.Equal(["Turkish turkish Oyna", "late"], heard);
        Assert.Equal(["language = Turkish", "language_changed from=English to=Turkish"], run.Reports);
    }

    /// <summary>
    /// A refusal leaves no trace but a line in the log: the language stays, and nothing is reported
    /// or stored.
    /// </summary>
    [Theory]
    [InlineData(Language.German)]
    [InlineData(Language.French)]   // offered, but its texts are missing
    public void A_language_that_cannot_be_spoken_is_refused(Language language)
    {
        using var run = new ToolkitRun();
        _ = run.Reports;

        run.Get<ILanguageService>().SetLanguage(language);

        Assert.Equal(Language.English, run.Get<ILanguageService>().Current);
        Assert.Empty(run.Reports);
        Assert.False(Preferences.Has("QZL.Localization.Language"));
        Assert.Contains($"[LanguageService] SetLanguage rejected: '{language}' is not in the catalog.", run.Log);
    }

    [Fact]
    public void Who_has_played_in_a_language_keeps_it_when_that_of_the_computer_comes_on_offer()
    {
        var folder = Directory.CreateTempSubdirectory("velk").FullName;
        using (new ToolkitRun(folder))
            PersistentData.Set("Level", 12, "UserProgress_turkish");

        using (var run = new ToolkitRun(folder))
            Assert.Equal((Language.Turkish, 12), (run.Get<ILanguageService>().Current, run.Get<ProgressTracker>().CurrentLevel));
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Letters with accents, digits and blanks stay; hyphens, angle brackets and emoji go. Tags are
    /// not understood as such, so the b of &lt;b&gt; is kept.
    /// </summary>
    [Theory]
    [InlineData("Ann 2", "Ann 2")]
    [InlineData("Ça-â <b>😀", "Çaâ b")]
    [InlineData("", "")]
    public void A_name_keeps_the_letters_of_every_language(string written, string kept)
    {
        using var run = new ToolkitRun();

        Assert.Equal(kept, SupportedAlphabet.Sanitize(written));
    }
}
