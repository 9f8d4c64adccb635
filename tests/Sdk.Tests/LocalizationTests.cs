/*
 * Checks which language the program speaks and who is told when it changes. Start registers small
 * text tables before the program starts and then sets the computer's languages; the tests go on
 * from there through Localization or through text components built from templates. The tables have
 * gaps on purpose: French has none, and the Turkish one lacks "shop", so the tests can see what
 * happens to missing languages and texts.
 */
using System;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Tervin.Quassel.Tools.Internal;
using Xunit;

namespace Velk.Tests.Sdk;

public sealed class LocalizationTests
{
    readonly List<string> _heard = [];

    /// <summary>
    /// A stored choice wins only if the game has texts for it; otherwise it is deleted and the
    /// computer's languages are tried in their order, with English as the last resort. Portuguese
    /// is taken for pt-BR but not for pt-PT. A language found from the computer is not stored,
    /// hence false wherever nothing was stored before.
    /// </summary>
    [Theory]
    [InlineData("tr-TR", null, Language.Turkish, false)]
    [InlineData("pt-BR", null, Language.Portuguese, false)]
    [InlineData("pt-PT", null, Language.English, false)]
    [InlineData("xx", null, Language.English, false)]
    [InlineData("ca-ES,tr-TR", null, Language.Turkish, false)]   // nobody here speaks Catalan
    [InlineData("tr-TR", "Portuguese", Language.Portuguese, true)]
    [InlineData("tr-TR", "French", Language.Turkish, false)]   // there are no French texts any more
    [InlineData("tr-TR", "Klingon", Language.Turkish, false)]
    public void The_player_s_choice_counts_before_the_computer_s_language(string computer, string? stored, Language expected, bool isKept)
    {
        using var run = Start(computer);
        if (stored != null)
            Preferences.Set("QZL.Localization.Language", stored);

        Assert.Equal(expected, Localization.GetLanguage());
        Assert.Equal(isKept, Preferences.Has("QZL.Localization.Language"));
    }

    [Fact]
    public void A_new_language_is_said_to_all_who_show_texts_and_whoever_fails_or_left_hears_no_more()
    {
        using var run = Start("en-GB");
        Action<string> leaving = null!;
        // Takes itself out while the listeners are being called, which must not make the ones
        // after it miss their turn.
        leaving = text =>
        {
            _heard.Add("leaving " + text);
            Localization.RemoveListener("play", leaving);
        };
        var failures = 0;
        Localization.AddListener("play", _ => throw new InvalidOperationException($"{++failures}"));
        Localization.AddListener("play", leaving);
        Localization.AddListener("play", _heard.Add);
        Localization.AddListener("shop", _heard.Add);
        Assert.Equal("Shop", Localization.GetText("shop"));

        // Neither call changes anything: French has no texts, and English is already the language.
        // So nobody is told.
        Localization.SetLanguage(Language.French);
        Localization.SetLanguage(Language.English);
        Assert.Empty(_heard);
        Localization.SetLanguage(Language.Turkish);
        // The listener for "shop" is called although Turkish has no such text, and gets "%@" in
        // its place.
        Assert.Equal(["leaving Oyna", "Oyna", "%@"], _heard);

        _heard.Clear();
        Localization.SetLanguage(Language.English);
        Assert.Equal(["Play", "Shop"], _heard);
        // The listener that threw at the change to Turkish was dropped, so the change back to
        // English did not reach it.
        Assert.Equal(1, failures);
    }

    [Theory]
    [InlineData(true, "Oyna")]
    [InlineData(false, "Play")]
    public void A_shown_text_follows_the_language_where_the_game_wants_it(bool follows, string expected)
    {
        using var run = Start("en-GB", follows);
        var shown = new Template<ShownText>("Text", static (text, _) => text.key = "play").Instantiate();
        var closed = new Template<ShownText>("Text", static (text, _) => text.key = "play").Instantiate();
        // The destroyed text must keep its "Play" whether or not texts follow the language.
        closed.Object.Destroy();
        run.Host.Frames(2);

        Localization.SetLanguage(Language.Turkish);

        Assert.Equal([expected, "Play"], [shown.Value, closed.Value]);
    }

    [Theory]
    [InlineData(typeof(InternalLocalizedText), "Read the %@ terms")]
    [InlineData(typeof(InternalPrivacyLocalizedText), "Read the  terms")]
    [InlineData(typeof(InternalPubLocalizedText), "Read the Tervin terms")]
    public void The_sdk_s_own_panels_name_the_publisher_or_nobody(Type kind, string expected)
    {
        // The computer speaks Turkish, but the panels' texts exist only in English, so English is
        // used.
        using var run = Start("tr-TR");
        Resources.Register("texts/sdk", """{"terms":"Read the %@ terms"}""");
        Resources.Register(nameof(ResourceData), new ResourceData { InternalLocalizationData = new() { [Language.English] = new("texts/sdk") } });
        Resources.Register(nameof(QuasselData), new QuasselData { PublisherName = "Tervin" });

        var label = new Template<Label>("Terms", (label, ui) =>
        {
            // The cast holds for each kind in the theory. The first leaves the %@ standing, the
            // second removes it, which leaves two spaces, and the third puts in PublisherName.
            var text = (InternalLocalizedText)label.Object.Add(kind);
            (text._text, text._key) = (label, "terms");
        }).Instantiate();

        Assert.Equal(expected, label.Text);
    }

    static ProgramRun Start(string languages, bool follows = true)
    {
        var run = new ProgramRun(beforeStart: () =>
        {
            Resources.Register("texts/english", """{"play":"Play","shop":"Shop"}""");
            Resources.Register("texts/turkish", """{"play":"Oyna"}""");
            Resources.Register(nameof(DeveloperData), new DeveloperData
            {
                AutoLocalization = follows,
                LocalizationData = new()
                {
                    [Language.English] = new("texts/english"),
                    [Language.Turkish] = new("texts/turkish"),
                    [Language.Portuguese] = new("texts/english"),
                },
            });
        });
        // The languages are set only after the start, so nothing may ask for the language before
        // this line.
        run.Host.Services.Languages = languages.Split(',');
        return run;
    }

    sealed class ShownText : BaseLocalizedText
    {
        public string Value { get; private set; } = "";

        protected override void SetText(string value) => Value = value;

        protected override string GetText() => Value;
    }
}
