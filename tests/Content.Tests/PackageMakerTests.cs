/*
 * Runs PackageMaker on a folder "spring" and looks at what it leaves in "server": an archive named
 * after the folder and a manifest beside it. Write fills the source folder, Make returns its
 * complaints, and Version gives the manifest's text, so that two runs can be compared.
 */
using System;
using System.IO;
using System.IO.Compression;
using System.Linq;
using Velk.Content.Packages;
using Xunit;

namespace Velk.Tests.Content;

public sealed class PackageMakerTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each test and each case, so none of them sees another's
    /// files.
    /// </summary>
    readonly string _folder = Directory.CreateTempSubdirectory("velk").FullName;

    string From => Path.Combine(_folder, "spring");

    /// <summary>
    /// Nothing here creates this folder; the check that a refused package leaves no folder behind
    /// depends on that.
    /// </summary>
    string To => Path.Combine(_folder, "server");

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void A_package_holds_what_the_game_reads_and_changes_its_version_only_with_its_files()
    {
        Write("pictures/egg.svg", """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 8 8"><circle cx="4" cy="4" r="3" fill="#fff"/></svg>""");
        Write("texts/english.json", """{ "spring.title": "Spring", /* for the card */ }""");
        // Its name is on no list of permitted files, yet it must be skipped without a complaint.
        Write(".hidden", "");

        Assert.Empty(PackageMaker.Make(From, To));
        // The block closes the archive before Make runs again, as an open one could keep the file
        // from being written.
        using (var package = ZipFile.OpenRead(Path.Combine(To, "spring")))
        {
            // The order counts as well, since the next line takes the text by its index. The
            // drawing is packed in its converted form, and the JSON loses its comment, its last
            // comma and its spaces.
            Assert.Equal(["pictures/egg.picture", "texts/english.json"], package.Entries.Select(entry => entry.FullName));
            Assert.Equal("""{"spring.title":"Spring"}""", new StreamReader(package.Entries[1].Open()).ReadToEnd());
        }
        var version = Version();

        // Only the time of the file changes, not its bytes, so a version that took in file times
        // would fail the next check.
        File.SetLastWriteTimeUtc(Path.Combine(From, "pictures/egg.svg"), DateTime.UnixEpoch.AddYears(20));
        PackageMaker.Make(From, To);
        Assert.Equal(version, Version());
        Write("texts/english.json", """{ "spring.title": "Spring is here" }""");
        PackageMaker.Make(From, To);
        Assert.NotEqual(version, Version());
    }

    [Theory]
    [InlineData("party.dll", "a package holds pictures (svg, png, jpg, webp), sounds (ogg, wav) and texts (json, txt), nothing else.")]
    [InlineData("party.wav", "this sound cannot be played.")]
    [InlineData("party.png", "this picture cannot be shown.")]
    public void Nothing_is_made_of_a_folder_with_a_file_that_the_game_could_not_use(string file, string complaint)
    {
        // The same two letters serve all cases: the dll is refused for its kind, while wav and png
        // are permitted kinds whose content cannot be read. The good text beside them shows that
        // one bad file stops the whole package.
        Write(file, "MZ");
        Write("hello.txt", "Hello");

        Assert.StartsWith(complaint, Assert.Single(PackageMaker.Make(From, To)).Message);
        Assert.False(Directory.Exists(To));
    }

    string Version() => File.ReadAllText(Path.Combine(To, "spring.manifest"));

    void Write(string path, string text)
    {
        var file = Path.Combine(From, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }
}
