/*
 * Keeps the names of open screens in a list and sends an event when one opens or closes. Callers
 * report both through SetScreenOpened and SetScreenClosed, and ActiveScreen reads the end of the
 * list. Independently of that list, the kind of scene is told from the active scene's name, and
 * GetEntryScreenName builds on it.
 */
using System;
using System.Collections.Generic;
using Tervin.Engine;

namespace Tervin.Trellan.General;

/// <summary>Knows which screens and popups are open, and tells when that changes.</summary>
public sealed class ScreenTracker
{
    /// <summary>The one opened last stands at the end.</summary>
    readonly List<string> _screenList = [];

    public string? ActiveScreen => _screenList.Count > 0 ? _screenList[^1] : null;

    public Scene CurrentScene
    {
        get
        {
            var name = Scenes.Active.Name;
            if (name.Contains("Load", StringComparison.Ordinal))
                return Scene.Loader;
            if (name.Contains("Menu", StringComparison.Ordinal))
                return Scene.Menu;
            // Must be asked before "Game": a name such as "DailyGame" contains both words.
            if (name.Contains("Daily", StringComparison.Ordinal))
                return Scene.DailyGame;
            return name.Contains("Game", StringComparison.Ordinal) ? Scene.Game : Scene.Unknown;
        }
    }

    public void SetScreenOpened(string screenName, string[]? ignoredLayoutItems, bool participatesInLayoutAnim)
    {
        // A name stands in the list once: with A and B open, opening A again gives B, A.
        _screenList.Remove(screenName);
        _screenList.Add(screenName);
        if (!App.IsClosing)
            this.SendEvent(new ScreenOpenedEvent(screenName, ignoredLayoutItems, participatesInLayoutAnim));
    }

    public void SetScreenClosed(string screenName, bool participatedInLayoutAnim)
    {
        // The removal is tested first, so the list stays right even while the program closes; an
        // unlisted name sends nothing.
        if (_screenList.Remove(screenName) && !App.IsClosing)
            this.SendEvent(new ScreenClosedEvent(screenName, participatedInLayoutAnim));
    }

    /// <summary>Where a popup that opens by itself comes from, for the statistics.</summary>
    public string GetEntryScreenName() => CurrentScene switch
    {
        Scene.Game => "endgame",
        Scene.DailyGame => "daily_endgame",
        _ => "menu",
    };
}
