using System;

namespace Tervin.Quassel.Monetization;

/// <summary>What keeps the banner away; there may be several reasons at once.</summary>
[Flags]
enum BannerBlocker
{
    None = 0,
    Network = 1,
    Orientation = 2,
    Deactivate = 4,
    ManualDestroy = 8,
    ManualHide = 16,

    /// <summary>With any of these there is no banner at all.</summary>
    Destroy = Network | Orientation | Deactivate | ManualDestroy,

    /// <summary>These also give back the room for it; without a network alone the layout stays.</summary>
    NoSafeArea = Orientation | Deactivate | ManualDestroy,
}
