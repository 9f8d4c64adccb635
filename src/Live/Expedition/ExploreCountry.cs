using System.Collections.Generic;
using Tervin.Trellan.Progress;

namespace Velk.Expedition;

/// <summary>What a card says about a country.</summary>
public sealed record ExploreCountry(string Title, ExploreCardState State, IReadOnlyList<ExplorePlace> Places)
{
    /// <summary>Where the player is, and how far in it; only in the country that is travelled now.</summary>
    public (string Name, string Progress) Here { get; init; }
}

/// <summary>A place on the map.</summary>
public sealed record ExplorePlace(string Scenery, SetLocalization? Texts, bool IsLocked);
