using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Look;
using Tervin.Trellan.Progress;

namespace Velk.Gallery;

/// <summary>The places that specimens are shown in.</summary>
static class Journey
{
    /// <summary>The place behind menus and boards, by its scenery.</summary>
    public static string Here { get; set; } = Sceneries.Harbour;

    /// <summary>What players read there.</summary>
    public static string Name =>
        Places().FirstOrDefault(static place => place.Scenery == Here).Name ?? throw new InvalidOperationException($"The journey has no place \"{Here}\".");

    /// <summary>All places in the order in which they are visited.</summary>
    public static IReadOnlyList<(string Scenery, string Name)> Places()
    {
        var sets = QuasselJson.Deserialize<GamePropertiesRoot>(Resources.Text("GameData/gameproperties"))!.Sections.SelectMany(static section => section.Sets);
        var texts = QuasselJson.Deserialize<GameDataRoot>(Resources.Text("GameData/gamedata" + OneLanguage.Folder))!.Sections.SelectMany(static section => section.Sets);
        return [.. sets.Zip(texts, static (set, text) => (set.BackgroundImage, text.SetName))];
    }
}
