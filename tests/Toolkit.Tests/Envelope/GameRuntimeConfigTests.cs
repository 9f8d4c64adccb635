/*
 * Checks how a game's configuration answers when something is named twice or missing: the first
 * entry wins, and each gap raises an error that names the game and the part.
 */
using System;
using Tervin.Trellan.Envelope;
using Tervin.Trellan.General;
using Xunit;

namespace Velk.Tests.Toolkit.Envelope;

public sealed class GameRuntimeConfigTests
{
    /// <summary>
    /// The menu is named twice, the scene Game not at all, and no provider is set, so both tests
    /// can share this one object.
    /// </summary>
    static readonly GameRuntimeConfig Game = new() { GameKey = "velk", Scenes = [new(Scene.Menu, "Harbour"), new(Scene.Menu, "Lake")] };

    [Fact]
    public void The_first_scene_named_for_a_place_counts() => Assert.Equal("Harbour", Game.GetSceneName(Scene.Menu));

    [Fact]
    public void What_a_game_lacks_is_named()
    {
        Assert.Equal("[GameEnvelope] Game 'velk' has no IAPConfigProvider.", Error(() => Game.RequireIapConfigProvider()));
        Assert.Equal("[GameEnvelope] Game 'velk' has no LanguageCatalogProvider.", Error(() => Game.RequireLanguageCatalog()));
        Assert.Equal("[GameEnvelope] Game 'velk' has no LevelLoopConfig.", Error(() => Game.RequireLevelLoop()));
        Assert.Equal("[GameEnvelope] Game 'velk' has no scene mapping for 'Game'.", Error(() => Game.GetSceneName(Scene.Game)));
    }

    /// <summary>
    /// Func&lt;object&gt; takes calls of differing return types, as long as these are reference
    /// types.
    /// </summary>
    static string Error(Func<object> call) => Assert.Throws<InvalidOperationException>(call).Message;
}
