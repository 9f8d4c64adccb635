using Tervin.Trellan.Envelope;

namespace Velk.Expedition;

/// <summary>The map: every country of the journey, and what there was to see in it.</summary>
public static class ExpeditionFeature
{
    public static readonly Feature Record = new("Expedition")
    {
        Menu = [typeof(ExploreViewInstaller), typeof(ExploreMenuButtonInstaller)],
    };
}
