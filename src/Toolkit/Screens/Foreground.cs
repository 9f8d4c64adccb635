using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;

namespace Tervin.Trellan.General;

/// <summary>
/// What lies over the scene: popups, gifts, lessons, questions, a change of scene. Whoever opens something says so here as soon as that is
/// known, before what was there has gone: so the screen stays dark from the first to the last, and whoever waits for it to be free hears of
/// that once.
/// </summary>
public static class Foreground
{
    /// <summary>The one that came last stands at the end.</summary>
    static readonly List<Presence> Present = [];

    static Foreground() => App.Ended += static () =>
    {
        Present.Clear();
        Changed = null;
    };

    /// <summary>Whether nothing lies over the scene, and nothing is about to.</summary>
    public static bool IsFree => Present.Count == 0;

    /// <summary>Something has come to a free screen, or the last one has gone.</summary>
    public static event Action? Changed;

    internal static bool IsSomethingComing => Present.Exists(static presence => presence.IsComing);

    /// <summary>The views of those that are to come and stand already.</summary>
    internal static IEnumerable<SceneObject> Coming => Present.Where(static presence => presence.IsComing).Select(static presence => presence.View).OfType<SceneObject>();

    /// <summary>How much of the cards below all others is hidden.</summary>
    internal static float Cover => Present.Select(static presence => presence.Cover).DefaultIfEmpty().Max();

    /// <summary>Tells that something is about to come.</summary>
    /// <param name="view">What it shows, if that stands already.</param>
    public static Presence Expect(SceneObject? view = null)
    {
        var presence = new Presence(view);
        Present.Add(presence);
        if (Present.Count == 1)
            Changed?.Invoke();
        return presence;
    }

    internal static void Remove(Presence presence)
    {
        if (!Present.Remove(presence))
            return;
        ArrangeCards(isSudden: true);
        if (IsFree)
            Changed?.Invoke();
    }

    /// <summary>Lets each card yield to what lies above it. One that is hidden stays so while the next thing comes that hides it.</summary>
    internal static void ArrangeCards(bool isSudden = false)
    {
        var hidden = 0f;
        for (var i = Present.Count - 1; i >= 0; i--)
        {
            Present[i].Yield(hidden, isSudden);
            hidden = MathF.Max(hidden, Present[i].Cover);
        }
    }
}
