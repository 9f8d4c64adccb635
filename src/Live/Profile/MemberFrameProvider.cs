/*
 * Finds the frame picture for a voyage status and keeps it, so that a status once loaded is not
 * loaded again. GetCurrent takes the status from the voyage service, or bronze where there is
 * none, and passes it to GetFrame, which builds the path with TierName.
 */
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Velk.Progression.Voyage;

namespace Velk.Profile;

/// <summary>The frames in which portraits hang: one for each status of the voyage.</summary>
public sealed class MemberFrameProvider
{
    readonly Dictionary<VoyageStatus, VectorPicture> _cache = [];

    [Resolve(false)] readonly VoyageService? _voyage;

    public VectorPicture? GetFrame(VoyageStatus status)
    {
        if (_cache.TryGetValue(status, out var known))
            return known;
        // Only a picture that was found is kept: a missing one is searched for and logged again at
        // the next call.
        if (Resources.Load<VectorPicture>("pictures/frames/" + TierName(status)) is { } picture)
            return _cache[status] = picture;
        ConsoleLog.Error($"MemberFrameProvider: missing frame resource for {status}");
        return null;
    }

    /// <summary>The player's own frame.</summary>
    public VectorPicture? GetCurrent() => GetFrame(_voyage?.Status ?? VoyageStatus.Bronze);

    /// <summary>
    /// Bronze itself and any status not listed fall to "bronze".
    /// </summary>
    public static string TierName(VoyageStatus status) => status switch
    {
        VoyageStatus.Silver => "silver",
        VoyageStatus.Gold => "gold",
        VoyageStatus.Diamond => "diamond",
        _ => "bronze",
    };
}
