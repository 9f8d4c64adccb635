/*
 * Starts the program on content that is broken, missing or held open by another handle, and checks
 * what the log and the overlay card tell the player. Start puts a replacement for one file into
 * Resources, while CopyContent makes a folder of its own, so that a test can delete or lock files
 * without touching the real ones. Such a folder is deleted only after the program that reads it
 * has been disposed.
 */
using System.IO;
using System.Threading;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Overlay;
using Velk.Board.Session;
using Velk.Desktop;
using Xunit;

namespace Velk.Tests.Game;

public sealed class SpoiledContentTests
{
    [Theory]
    [InlineData("texts/english")]
    [InlineData("texts/languages")]
    [InlineData("GameData/gameproperties")]
    [InlineData("LangFiles/alllangs")]
    [InlineData("LevelData/english/section_1")]
    public void Where_a_file_is_cut_in_half_the_player_hears_which_and_the_program_ends(string path)
    {
        // The text breaks off after a key, so it cannot be parsed as JSON.
        using var program = Start(path, "{\"half\": ");
        program.Host.Run(4);
        Assert.Contains(program.Lines, line => line.Kind == LogKind.Error && line.Text.Contains(path + ".json"));
        Assert.Contains(Scenes.Find<OverlayCard>()!.Object.AllInChildren<Label>(), label => label.Text.Contains(path + ".json"));

        program.Host.Press(Key.Escape);
        program.Host.Run(1);
        Assert.True(program.Host.IsOver);
    }

    [Theory]
    [InlineData("LangFiles/alllangs", "Menu")]
    [InlineData("LevelData/english/section_1", "Game")]
    [InlineData("DailyLevelData/english/june_0", "DailyGame")]
    public void Where_a_file_is_missing_the_player_hears_which(string path, string scene)
    {
        var content = CopyContent();
        File.Delete(Path.Combine(content, path + ".json"));

        using (var program = new HeadlessProgram(Composition.Create(), new AppOptions { ContentFolder = content }))
        {
            // Four seconds lead past the loading screen; only then is the scene that needs the
            // missing file loaded by hand.
            program.Host.Run(4);
            Scenes.Load(scene);
            program.Host.Run(1);
            // Where no card is open, the empty list makes this fail as an ordinary assertion
            // instead of a null reference.
            Assert.Contains(Scenes.Find<OverlayCard>()?.Object.AllInChildren<Label>() ?? [], label => label.Text.Contains(path + ".json"));
        }
        Directory.Delete(content, recursive: true);
    }

    [Fact]
    public void Where_something_holds_a_file_the_player_can_try_again()
    {
        const string path = "LevelData/english/section_1";
        var content = CopyContent();
        using (var program = new HeadlessProgram(Composition.Create(), new AppOptions { ContentFolder = content }))
        {
            // FileShare.None keeps other readers out as long as the stream is open. It covers the
            // whole start and is released before the button is tapped, when the card is already
            // there.
            using (new FileStream(Path.Combine(content, path + ".json"), FileMode.Open, FileAccess.ReadWrite, FileShare.None))
                program.Host.Run(4);
            var card = Scenes.Find<OverlayCard>()!.Object;
            Assert.Contains(card.AllInChildren<Label>(), static label => label.Text.Contains(path + ".json"));
            program.Host.Tap(card.AllInChildren<Button>()[0]);
            // The tap only leaves this mark; the test does not carry out the new start itself.
            Assert.True(App.StartsAnew);
        }
        Directory.Delete(content, recursive: true);
    }

    [Fact]
    public void A_file_held_for_a_moment_is_waited_for_also_after_a_held_sound()
    {
        var content = CopyContent();
        using (var program = new HeadlessProgram(Composition.Create(), new AppOptions { ContentFolder = content }))
        {
            // A held sound gives null. Its lock is gone before the level file is locked, so the
            // two cases follow each other without overlapping.
            using (Hold("sounds/ui/popup-in.wav"))
                Assert.Null(Resources.Load<SoundClip>("sounds/ui/popup-in"));
            var level = Hold("LevelData/english/section_2.json");
            // Text is called on this thread while the level is still held, and the timer lets go
            // of it from another thread after 300 ms. Text therefore has to outlast the lock to
            // return anything. The timer stays in a variable so that it is not collected before it
            // fires.
            using var end = new Timer(_ => level.Dispose(), null, 300, Timeout.Infinite);
            Assert.NotNull(Resources.Text("LevelData/english/section_2"));
        }
        Directory.Delete(content, recursive: true);

        FileStream Hold(string file) => new(Path.Combine(content, file), FileMode.Open, FileAccess.ReadWrite, FileShare.None);
    }

    [Fact]
    public void Without_a_word_list_the_game_goes_on()
    {
        using var program = Start("Dictionaries/EN", new byte[] { 9, 0, 0, 0, 3, 65 });
        program.Host.Run(4);
        // Single also fails where the same error is logged twice.
        Assert.Single(program.Lines, static line => line.Kind == LogKind.Error && line.Text.Contains("Dictionaries/EN.bytes"));
        Assert.NotEmpty(Scenes.Find<Viewer>()!.Resolve<LevelSessionTracker>().Level.Words);
    }

    static string CopyContent()
    {
        var content = Directory.CreateTempSubdirectory("velk").FullName;
        foreach (var file in Directory.GetFiles(ContentFolder.Find(), "*", SearchOption.AllDirectories))
        {
            // A build that is under way holds it.
            if (Path.GetFileName(file)[0] == '.')
                continue;
            // The relative path keeps the subfolders, by which content is looked up. They must be
            // created first, because File.Copy does not create them.
            var copy = Path.Combine(content, Path.GetRelativePath(ContentFolder.Find(), file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
        return content;
    }

    static HeadlessProgram Start(string path, object content)
    {
        var definition = Composition.Create();
        // At index 0 this runs ahead of whatever else the definition does before the first
        // picture, so the replacement is in place before those steps can ask for the path.
        definition.BeforeFirstPicture.Insert(0, () => Resources.Register(path, content));
        return new HeadlessProgram(definition);
    }
}
