/*
 * Checks the store that keeps one record per event key, separately for each language and only up
 * to a set number of events. A small Records class supplies the domain, the limit and a way to
 * change a record, and SceneServices builds it through its own installer. ToolkitRun supplies the
 * services behind it, among them the language that the tests switch.
 */
using System.Linq;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Xunit;

namespace Velk.Tests.Toolkit.Storage;

public sealed class EventRecordsTests
{
    [Fact]
    public void Each_language_keeps_its_own_events_also_when_it_changes_on_the_way()
    {
        using var run = new ToolkitRun();
        var records = new SceneServices(typeof(RecordsInstaller)).Get<Records>();
        records.Collect("260612", 3);
        // The same Records instance lives on, so it must ask for the current language at each
        // call.
        run.Get<ILanguageService>().SetLanguage(Language.Turkish);
        Assert.Null(records.Get("260612"));
        records.Collect("260612", 5);
        Assert.Equal("turkish.260612.1", records.GrantIdOf("260612", 1));
        run.Get<ILanguageService>().SetLanguage(Language.English);

        Assert.Equal(3, records.Get("260612")?.Count);
        // Reads the store past Records: the Turkish events lie under the domain and the language's
        // name, untouched by the English ones.
        Assert.Equal(5, new PersistentDataManager().Get<System.Collections.Generic.Dictionary<string, Record>>("events", "Harvest_turkish", null)!["260612"].Count);
    }

    [Fact]
    public void The_newest_events_are_remembered()
    {
        using var run = new ToolkitRun();
        var records = new SceneServices(typeof(RecordsInstaller)).Get<Records>();
        // Four keys meet a limit of three. The smallest, 251226, goes although 260619 was added
        // before it, so the key decides and not the order of arrival.
        foreach (var key in new[] { "260619", "251226", "260612", "260102" })
            records.Collect(key, 1);

        Assert.Equal(["260102", "260612", "260619"], records.All.Keys.Order());
    }

    [JsonSerializable]
    sealed class Record
    {
        public int Count;
    }

    sealed class Records : EventRecords<Record>
    {
        protected override string Domain => "Harvest";

        protected override int MaxEvents => 3;

        /// <summary>
        /// A key that has no record yet starts from a new one with Count 0.
        /// </summary>
        public void Collect(string key, int count) => Change(key, record => record.Count += count);
    }

    sealed class RecordsInstaller : Installer
    {
        public override void Install(Context context) => context.Register<Records>().FromNew();
    }
}
