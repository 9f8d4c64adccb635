/*
 * Checks when the question for a language can be skipped at the first launch, and how the list of
 * languages for each country is read. The decision takes two steps: LanguageEnvironment captures
 * the circumstances and the policy judges them. SetPlace writes these circumstances into the
 * preferences beforehand.
 */
using System.Globalization;
using Tervin.Engine;
using Tervin.Quassel.GameData;
using Tervin.Trellan.General.LanguageSelection;
using Xunit;

namespace Velk.Tests.Toolkit.Languages;

public sealed class FirstLaunchTests
{
    [Theory]
    [InlineData("TR", Language.Turkish, true)]
    [InlineData("TR", Language.English, false)]   // not spoken there
    [InlineData("US", Language.English, false)]   // nothing is known about the country
    [InlineData(null, Language.Turkish, false)]   // the place is a guess
    public void The_question_is_spared_where_the_country_and_the_computer_agree(string? country, Language spoken, bool isSpared)
    {
        // The place is written before the program starts, so the services find it when they are
        // set up.
        using var run = new ToolkitRun(beforeStart: () => SetPlace(country, spoken));

        var input = run.Get<LanguageEnvironment>().CaptureSkipInput(hasSelectedLanguageBefore: false);

        Assert.Equal(isSpared, run.Get<LanguageSelectionAutoSkipPolicy>().ShouldSkip(input));
        // Whoever has chosen before is never spared by this rule, even where country and computer
        // agree.
        Assert.False(run.Get<LanguageSelectionAutoSkipPolicy>().ShouldSkip(input with { HasSelectedLanguageBefore = true }));
    }

    [Fact]
    public void The_languages_of_a_country_are_read_without_doubles_and_unknown_ones_are_named_once()
    {
        using var run = new ToolkitRun();
        // The data is untidy on purpose: short and long property names, blanks, empty codes, an
        // empty entry. PT and BR both stand for Portuguese, which is listed once, and the country
        // in small letters is not found under US.
        var map = new CountryLanguageMap("""[{"C":"BR","L":" PT, BR ,,QQ"},null,{"Country":"AO","Languages":"QQ,PT,EN"},{"C":"us","L":"EN"}]""");

        Assert.Equal([Language.Portuguese], map.GetLanguagesForCountry("BR"));
        Assert.Equal([Language.Portuguese, Language.English], map.GetLanguagesForCountry("AO"));
        Assert.Empty(map.GetLanguagesForCountry("US"));
        // Text that is not valid JSON gives an empty map instead of an exception.
        Assert.Empty(new CountryLanguageMap("""[{"C":""").GetLanguagesForCountry("BR"));
        // QQ occurs in two countries but is logged a single time.
        Assert.Single(run.Log, "[CountryLanguageMap] Unknown language short code: QQ");
    }

    /// <summary>
    /// Without a country only the language is stored, so no confident place is known. Otherwise the
    /// place gets the present time as its refresh, written as the binary form of a local time.
    /// </summary>
    static void SetPlace(string? country, Language spoken)
    {
        Preferences.Set("QZL.Localization.Language", spoken.ToString());
        if (country == null)
            return;
        Preferences.Set("QZL.LatestConfidentGeoLocation", country);
        Preferences.Set("QZL.GeoLocationRefresh", Clock.UtcNow.ToLocalTime().ToBinary().ToString(CultureInfo.InvariantCulture));
    }
}
