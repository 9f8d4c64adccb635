/*
 * Package loading is tested through whole program runs that share one temporary folder, so what
 * one run keeps on disk is there for the next. Start sets the clock some days after a fixed noon
 * and registers the server's address and the settings; later days show how packages are renewed
 * and when they expire. PackageServer holds packages and manifests in memory and notes every path
 * it has answered. A test publishes first, starts a run, waits for an effect, and then compares
 * the noted paths, the files from Kept and the log.
 */
using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Net;
using System.Text;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools;
using Velk.Content.Packages;
using Xunit;

namespace Velk.Tests.Sdk;

/// <summary>Packages are published by a small server on this computer, and fetched on some days of a year.</summary>
public sealed class PackageTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("velk").FullName;
    readonly PackageServer _server = new();

    public void Dispose()
    {
        // The tests end their runs with using, so no program has files open in the folder by now.
        _server.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void A_package_is_fetched_once_renewed_when_there_is_a_newer_one_and_goes_when_nobody_uses_it()
    {
        _server.Publish("event/greetings", ("texts/hello.txt", "Good morning"));
        using (var run = Start(day: 0))
        {
            // Asking for a missing package gives null but sets off the download, so the same
            // question, asked again by WaitFor, is answered in the end.
            Assert.Null(Hello());
            run.WaitFor(() => Hello() == "Good morning");
            // The manifest comes first, as it tells which version to expect. Two requests in all
            // show that the repeated questions did not start further downloads.
            Assert.Equal(["event/greetings.manifest", "event/greetings"], _server.TakeAsked());
        }
        // Whoever has the old one open while a newer one arrives goes on with the old one.
        _server.Publish("event/greetings", ("texts/hello.txt", "Good evening"));
        using (var run = Start(day: 8))
        {
            Assert.Equal("Good morning", Hello());
            // Manifest and package have been asked for, and the one file left bears the new
            // version in its path: the old file is gone although its content is still in use.
            run.WaitFor(() => _server.Asked == 2 && Kept().Length == 1 && Kept()[0].Contains(_server.VersionOf("event/greetings")));
            Assert.Equal("Good morning", Hello());
            _server.TakeAsked();
        }
        // Without any waiting, so the newer package comes from disk.
        using (Start(day: 9))
            Assert.Equal("Good evening", Hello());
        // The last use was on day 9. After 21 days the package is still there; on day 40, after 31
        // days, it is gone.
        using (var run = Start(day: 30))
        {
            run.Host.Frames(5);
            Assert.Single(Kept());
        }
        using (Start(day: 40))
        {
            Assert.False(AssetBundleManager.IsBundleDownloaded("greetings", "event"));
            Assert.Empty(Kept());
            Assert.Empty(_server.TakeAsked());
        }
    }

    [Fact]
    public void A_package_that_must_stay_outlives_its_time_and_a_new_number_renews_even_that()
    {
        _server.Publish("greetings", ("hello.txt", "Hello"));
        using (var run = Start(day: 0))
        {
            Fetch(run);
            AssetBundleManager.SetBundlePersistent("greetings");
        }
        // Forgets the requests of the first download, so that the counts below start from zero.
        _server.TakeAsked();
        using (var run = Start(day: 300))
        {
            // Time alone neither removes a persistent package nor makes the program ask for a
            // newer one.
            run.Host.Frames(5);
            Assert.Single(Kept());
            Assert.Empty(_server.TakeAsked());
        }
        // The extra setting is enough to make the program ask again, a day after a run that asked
        // for nothing.
        using (var run = Start(day: 301, config: ""","force_refresh_hash":7"""))
            run.WaitFor(() => _server.Asked == 1);
        // Another hash in the developer settings drops all that is kept, persistent or not.
        using (Start(day: 302, hash: "changed"))
        {
            Assert.False(AssetBundleManager.IsBundleDownloaded("greetings"));
            Assert.Empty(Kept());
        }
    }

    [Fact]
    public void Everybody_who_waits_gets_the_package_when_the_server_is_back_if_only_one_is_patient()
    {
        _server.Publish("greetings", ("hello.txt", "Hello"));
        _server.Status = 503;
        using var run = Start(day: 0);
        var heard = new List<string>();
        // Gives no retry count, yet is served by the retries of the second caller, as both wait
        // for the same download.
        AssetBundleManager.LoadAsync("greetings", callback: package => heard.Add("first: " + package.Load<string>("hello")));
        AssetBundleManager.LoadAsync("greetings", callback: package => heard.Add("second: " + package.Load<string>("hello")), retryCount: 2);

        run.WaitFor(() => run.Log.Contains("The server answered 503"));
        // The pauses grow: the first retry comes only after more than 9 units of Run, the second
        // after more than 19.
        run.Host.Run(9);
        Assert.Equal(1, _server.Asked);
        run.WaitFor(() => _server.Asked == 2);
        // Splitting at the message gives three pieces when it occurs twice, so the second failure
        // has been dealt with before the clock moves on.
        run.WaitFor(() => run.Log.Split("The server answered 503").Length == 3);
        run.Host.Run(19);
        Assert.Equal(2, _server.Asked);
        // The server recovers before the last of the two retries. Both callbacks then run in the
        // order in which they were given.
        _server.Status = 200;
        run.WaitFor(() => heard.Count == 2);

        Assert.Equal(["first: Hello", "second: Hello"], heard);
    }

    [Theory]
    [InlineData("nothing", "Couldn't download hash for: greetings with error: The server answered 404.")]
    [InlineData("a manifest without a version", "Couldn't parse downloaded hash:  for: greetings")]
    [InlineData("another version than the manifest says", "Asset bundle: greetings not found in downloaded content.")]
    [InlineData("something that is no package", "Asset bundle: greetings not found in downloaded content.")]
    public void What_is_not_the_promised_package_is_refused_and_not_asked_for_again(string published, string complaint)
    {
        // A correct package is published first, and each case then spoils one thing about it.
        _server.Publish("greetings", ("hello.txt", "Hello"));
        var text = Encoding.UTF8.GetBytes("Hello");
        // Without files the manifest itself gets a 404. Plain text as manifest yields no version,
        // hence the gap in the expected message. A sound package with other content does not match
        // the manifest. In the last case the manifest is made from the spoilt bytes, so the
        // versions agree and only reading them as a package can fail.
        if (published == "nothing")
            _server.Files.Clear();
        else if (published == "a manifest without a version")
            _server.Files["greetings.manifest"] = text;
        else if (published == "another version than the manifest says")
            _server.Files["greetings"] = PackageWriter.Write([("hello.txt", Encoding.UTF8.GetBytes("Goodbye"))]);
        else
            (_server.Files["greetings"], _server.Files["greetings.manifest"]) = (text, Encoding.UTF8.GetBytes(PackageWriter.Manifest(text)));
        using var run = Start(day: 0);

        // Three retries are allowed, so silence afterwards shows that a wrong answer, unlike a
        // 503, is final.
        AssetBundleManager.LoadAsync("greetings", callback: static _ => Assert.Fail("Nothing came that could be used."), retryCount: 3);
        run.WaitFor(() => run.Log.Contains(complaint));
        // Drops the requests made up to the complaint; whatever is noted after this would be a
        // retry.
        _server.TakeAsked();
        run.Host.Run(30);

        Assert.Empty(_server.TakeAsked());
        Assert.False(AssetBundleManager.IsBundleDownloaded("greetings"));
    }

    [Fact]
    public void Names_that_lead_out_of_a_package_lead_nowhere()
    {
        _server.Publish("greetings", ("../../outside.txt", "inside"), ("/outside.txt", "inside"));
        // Lies one level above the packages folder, just where "../secret" would lead if asset
        // names were taken as paths on disk.
        File.WriteAllText(Path.Combine(_folder, "secret.txt"), "outside");
        using var run = Start(day: 0);
        Fetch(run);

        Assert.Null(AssetBundleManager.GetAsset<string>("../secret", "greetings"));
        // Inside a package such a name is only a key, so it finds the entry published under it.
        Assert.Equal("inside", AssetBundleManager.GetAsset<string>("../../outside", "greetings"));
        // The package stays one file and is not unpacked, so entry names do not become file names.
        Assert.Single(Kept());
        Assert.Empty(Directory.GetFiles(_folder, "outside*", SearchOption.AllDirectories));
        Assert.False(File.Exists(Path.Combine(_folder, "..", "outside.txt")));
    }

    [Fact]
    public void A_kept_package_that_was_damaged_is_fetched_again()
    {
        _server.Publish("greetings", ("hello.txt", "Hello"));
        using (var run = Start(day: 0))
            Fetch(run);
        // Extra bytes at the end are enough: the file no longer matches the version it was kept
        // under.
        File.AppendAllText(Kept().Single(), "damage");
        // With the server failing, only the damaged copy could supply the asset, and it must not.
        _server.Status = 503;
        using (Start(day: 1))
            Assert.Null(AssetBundleManager.GetAsset<string>("hello", "greetings", onlyFromCache: true));
        _server.Status = 200;
        // Still the same day, so damage leads to a new download without waiting for the next
        // renewal.
        using (var run = Start(day: 1))
            Fetch(run);
    }

    [Fact]
    public void What_old_versions_knew_of_their_packages_is_taken_over_but_for_damaged_records()
    {
        // Each record is one string with fields parted by bars: folder, hash, two days and a flag.
        // "short" has too few fields, and "bad" has a word where a day belongs.
        using var run = Start(day: 0, beforeStart: static () => Preferences.Set("QZL.AssetBundle.Hashtable",
            """{"icons":"/event/|0123456789abcdef0123456789abcdef|20260228|20260228|true","short":"|a|b","bad":"|a|yesterday|20260228"}"""));

        // The record alone decides here; no file was laid into the packages folder.
        Assert.True(AssetBundleManager.IsBundleDownloaded("icons", "event"));
        Assert.False(AssetBundleManager.IsBundleDownloaded("short") || AssetBundleManager.IsBundleDownloaded("bad"));
        // The old entry is removed once it is taken over, so a later start does not read it again.
        Assert.False(Preferences.Has("QZL.AssetBundle.Hashtable"));
        Assert.Contains("\"p\":True", AssetBundleManager.GetServiceLog());
    }

    /// <summary>
    /// Slashes around the folder do not matter, and a lone slash means no folder. In the key the
    /// slash turns into two underscores: event/icons becomes event__icons.
    /// </summary>
    [Theory]
    [InlineData("", "icons", "icons")]
    [InlineData("/", "icons", "icons")]
    [InlineData("/event/", "event/icons", "event__icons")]
    public void A_package_is_known_by_folder_and_name(string folder, string path, string key)
    {
        Assert.Equal(path, AssetBundleManager.GetPath("icons", folder));
        Assert.Equal(key, AssetBundleManager.GetCacheKey(path));
        // A name with a slash could not be told from a folder and a name.
        Assert.Throws<InvalidOperationException>(() => AssetBundleManager.GetPath("a/b", folder));
    }

    /// <summary>
    /// Assets are asked for without their extension: texts/hello finds the published
    /// texts/hello.txt.
    /// </summary>
    static string? Hello() => AssetBundleManager.GetAsset<string>("texts/hello", "greetings", "event");

    static void Fetch(ProgramRun run)
    {
        ContentPackage? fetched = null;
        AssetBundleManager.LoadAsync("greetings", callback: package => fetched = package);
        run.WaitFor(() => fetched != null);
    }

    /// <summary>
    /// Throws if the packages folder does not exist, so a run must have made it before.
    /// </summary>
    string[] Kept() => Directory.GetFiles(Path.Combine(_folder, "packages"));

    /// <summary>
    /// The config text is spliced into a JSON object behind the address, so it has to start with a
    /// comma.
    /// </summary>
    ProgramRun Start(int day, string config = "", string hash = "", Action? beforeStart = null)
    {
        var run = new ProgramRun(folder: _folder, now: new DateTime(2026, 3, 1, 12, 0, 0, DateTimeKind.Utc).AddDays(day), beforeStart: () =>
        {
            Resources.Register("QuasselRemoteDefaults", $$"""QZL_asset_bundle∫{"server_url":"{{_server.Address}}"{{config}}}""");
            Resources.Register(nameof(DeveloperData), new DeveloperData { AssetBundleManagerActive = true, AssetBundleHash = hash });
            beforeStart?.Invoke();
        });
        Log.SetLogRate(LogLevel.Warning);
        return run;
    }

    sealed class PackageServer : LocalServer
    {
        readonly ConcurrentQueue<string> _asked = [];

        public ConcurrentDictionary<string, byte[]> Files { get; } = [];

        public int Asked => _asked.Count;

        /// <summary>How it answers; anything but 200 means trouble.</summary>
        public volatile int Status = 200;

        /// <summary>
        /// The manifest is made from the very bytes just stored, so the two agree until a test
        /// replaces one of them.
        /// </summary>
        public void Publish(string path, params (string Path, string Text)[] files)
        {
            Files[path] = PackageWriter.Write(files.Select(static file => (file.Path, Encoding.UTF8.GetBytes(file.Text))));
            Files[path + ".manifest"] = Encoding.UTF8.GetBytes(PackageWriter.Manifest(Files[path]));
        }

        public string VersionOf(string path) => PackageVersion.Of(new MemoryStream(Files[path])).ToString();

        public string[] TakeAsked()
        {
            var asked = _asked.ToArray();
            _asked.Clear();
            return asked;
        }

        protected override void Answer(HttpListenerRequest request, HttpListenerResponse response)
        {
            // Cuts off the platform folder that the program puts before each path, which leaves
            // the key used in Files.
            var path = request.RawUrl!["/android/".Length..];
            var isFound = Files.TryGetValue(path, out var content);
            // A Status other than 200 wins even over a published file; with 200, a missing file
            // gives 404.
            response.StatusCode = Status != 200 ? Status : isFound ? 200 : 404;
            response.Close(content ?? [], willBlock: true);
            // Noted only after the answer has been sent, so a test that waits for the count knows
            // that the response is out.
            _asked.Enqueue(path);
        }
    }
}
