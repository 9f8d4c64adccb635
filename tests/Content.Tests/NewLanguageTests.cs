using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Velk.Content.Texts;
using Xunit;

namespace Velk.Tests.Content;

public sealed class NewLanguageTests
{
    [Fact]
    public void A_language_is_added_with_its_files_and_one_line()
    {
        using var content = new TemporaryContent()
            .With("texts/languages.json", """{ "english": "English", "hebrew": "עברית" }""")
            .With("texts/english/menu.json", """{ "menu.play": "Play" }""")
            .With("texts/hebrew/menu.json", """{ "menu.play": "שחק" }""")
            .WithLevels("english")
            .WithLevels("hebrew");
        Assert.Empty(content.Build(new TextStep(), new LanguageStep()));

        using var host = new HeadlessHost(new AppDefinition(), new AppOptions { ContentFolder = content.Built });
        var languages = LanguageCatalogProvider.Load();
        DeveloperData.Instance.LocalizationData = languages.TextTables();
        Localization.SetLanguage(Language.Hebrew);

        Assert.Equal([("english", "EN"), ("hebrew", "HE")], languages.Entries.Select(entry => (entry.BaseFolderKey, entry.DictionaryKey)));
        Assert.Equal("שחק", Localization.GetText("menu.play"));
    }
}
