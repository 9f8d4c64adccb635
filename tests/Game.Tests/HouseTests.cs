using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Envelope;
using Velk.Desktop;
using Xunit;

namespace Velk.Tests.Game;

/// <summary>What keeps the program a house of rooms: who may use whom, and that each room can be taken out.</summary>
public sealed class HouseTests
{
    /// <summary>A room uses only those before it.</summary>
    static readonly string[] Rooms =
        ["Board", "Economy", "Progression", "Boosters", "LevelEnd", "Reports", "Modes", "Menu", "Start", "OldSaves"];

    /// <summary>Others rest on these: without their line they are off, but their folders have to stay.</summary>
    static readonly string[] Pillars = ["Velk.EveryComputer", "Velk.Modes.Bonus", "Velk.Modes.Daily", "Velk.Profile", "Velk.Progression.Voyage"];

    static readonly string Source = Path.GetFullPath(Path.Combine(Path.GetDirectoryName(ThisFile())!, "../../src"));

    public static TheoryData<string> FeatureNames => new(Features.All.Select(static feature => feature.Name));

    [Fact]
    public void A_room_of_the_game_uses_only_rooms_before_it()
    {
        var house = Path.Combine(Source, "Game");
        var rooms = Directory.GetDirectories(house).Select(Path.GetFileName).Where(static name => name is not ("bin" or "obj")).Order();
        Assert.Equal(Rooms.Order(), rooms);

        var wrong = from file in Rooms.SelectMany(room => Directory.GetFiles(Path.Combine(house, room), "*.cs", SearchOption.AllDirectories))
                    let room = Path.GetRelativePath(house, file).Split(Path.DirectorySeparatorChar)[0]
                    from Match use in Regex.Matches(File.ReadAllText(file), @"\bVelk\.(\w+)")
                    let used = use.Groups[1].Value
                    where Array.IndexOf(Rooms, used) > Array.IndexOf(Rooms, room)
                    select $"{Path.GetRelativePath(house, file)} uses {used}";
        Assert.Empty(wrong.Distinct());
    }

    [Fact]
    public void Nobody_knows_a_feature_whose_folder_can_be_deleted()
    {
        var files = Directory.GetFiles(Source, "*.cs", SearchOption.AllDirectories).ToDictionary(static file => file, File.ReadAllText);
        var features = from file in files
                       where file.Value.Contains("static readonly Feature Record", StringComparison.Ordinal)
                       select (Folder: Path.GetDirectoryName(file.Key)! + Path.DirectorySeparatorChar, Name: Regex.Match(file.Value, @"(?m)^namespace ([\w.]+)").Groups[1].Value);
        var deletable = features.Where(static feature => !Pillars.Contains(feature.Name)).ToList();
        Assert.Equal(Features.All.Length - Pillars.Length, deletable.Count);

        var wrong = from feature in deletable
                    from file in files
                    where !file.Key.StartsWith(feature.Folder, StringComparison.Ordinal) && Regex.IsMatch(file.Value, $@"(?m)^using {Regex.Escape(feature.Name)}\b")
                    select $"{Path.GetRelativePath(Source, file.Key)} uses {feature.Name}";
        Assert.Empty(wrong);
    }

    [Theory]
    [MemberData(nameof(FeatureNames))]
    public void Without_any_one_feature_menu_and_levels_start_without_a_complaint(string missing)
    {
        var definition = Composition.Create();
        // Once the game has registered itself, before its contexts are made.
        definition.BeforeFirstScene.Insert(0, () =>
        {
            var game = ActiveGameConfig.Instance;
            game.SetRuntimeConfig(game.RuntimeConfig with { Features = [.. Features.All.Where(feature => feature.Name != missing)] });
        });
        using var program = new HeadlessProgram(definition);
        program.Host.Run(3);

        foreach (var scene in new[] { "Menu", "Game", "Menu" })
        {
            Scenes.Load(scene);
            program.Host.Run(2);
        }

        var complaints = string.Join('\n', program.Lines.Where(static line => line.Kind != LogKind.Ordinary));
        Assert.True(complaints == "", complaints);
    }

    [Fact]
    public void Whoever_leaves_with_a_scene_follows_nothing_any_more()
    {
        using var program = new HeadlessProgram(Composition.Create());
        program.Host.Run(3);
        foreach (var scene in Scenes.All.Select(static scene => scene.Name).Where(static name => name is not ("Splash" or "Loader")))
        {
            Leave(program);
            var before = Followers();
            Scenes.Load(scene);
            program.Host.Run(2);
            Leave(program);
            var left = string.Join('\n', Followers().Except(before));
            Assert.True(left == "", $"{scene}:\n{left}");
        }
    }

    // A scene without anybody.
    static void Leave(HeadlessProgram program)
    {
        Scenes.Load("Menu");
        program.Host.Run(1);
        Scenes.Active.Roots.ToList().ForEach(static root => root.DestroyNow());
        program.Host.Frames(2);
    }

    static List<string> Followers() =>
    [
        .. from root in Scenes.Kept.Roots
           from context in root.AllInChildren<Context>(includeInactive: true)
           from follower in context.Followers
           let name = $"{follower.Listener.Method.DeclaringType}.{follower.Listener.Method.Name} follows {follower.Type.Name}"
           group name by name into same
           from count in Enumerable.Range(1, same.Count())
           select $"{same.Key} ({count})",
    ];

    static string ThisFile([CallerFilePath] string path = "") => path;
}
