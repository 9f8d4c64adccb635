using System.Collections.Generic;

namespace Tervin.Quassel.Monetization.Admob;

/// <summary>Where an ad came from.</summary>
/// <param name="Loaded">The source that had it.</param>
/// <param name="Adapters">All that were asked, in their order.</param>
sealed record AdmobResponse(AdmobAdapter? Loaded, IReadOnlyList<AdmobAdapter> Adapters);
