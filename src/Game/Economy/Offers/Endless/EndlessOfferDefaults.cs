/*
 * Builds the default wagons for the two periods of EndlessOfferConfig, which calls Chain with the
 * two helpers swapped. A reward string holds name:amount pairs parted by bars, and the order of
 * the array is the order in which wagons are opened. There are 31, so index 31 wraps round to the
 * first one, and one full round carries 230 of endless_offer; adding, removing or moving a wagon
 * shifts what a player with a stored count finds in front.
 */
namespace Velk.Economy.Offers.Endless;

/// <summary>The train as it comes without settings from outside.</summary>
static class EndlessOfferDefaults
{
    /// <summary>The wagons of one period.</summary>
    /// <param name="often">The helper that is given more often.</param>
    /// <param name="seldom">The other one.</param>
    public static EndlessOfferStepConfig[] Chain(string often, string seldom) =>
    [
        Free("coin:10"),
        Free("endless_offer:5"),
        Free($"{often}:1"),
        Video("coin:25|endless_offer:5"),
        Free("rocket:1"),
        Free("coin:10"),
        Video("endless_offer:15"),
        Free("coin:15"),
        Video($"{seldom}:1|endless_offer:10"),
        Buy(EndlessOfferIapSize.Small, "coin:250|endless_offer:25"),
        Free("magnet_hint:1|hint:1"),
        Free("coin:25|endless_offer:10"),
        Video($"{often}:1|endless_offer:10"),
        Free("coin:25"),
        Free("rocket:3"),
        Buy(EndlessOfferIapSize.Medium, "coin:600|endless_offer:25"),
        Free("magnet_hint:3|hint:3"),
        Free("coin:25|endless_offer:10"),
        Video($"{often}:1|endless_offer:15"),
        Free("rocket:4"),
        Video("coin:20"),
        Buy(EndlessOfferIapSize.Small, "coin:450|endless_offer:25"),
        Video($"{often}:1|endless_offer:5"),
        Free("coin:20"),
        Video("coin:50|endless_offer:10"),
        Free("rocket:3"),
        Free("coin:10"),
        Buy(EndlessOfferIapSize.Medium, "coin:750|endless_offer:50"),
        Free($"{often}:1"),
        Video($"{seldom}:1"),
        Free("endless_offer:10"),
    ];

    /// <summary>
    /// ClaimType is left at its default, which is Free because that member has the value 0.
    /// </summary>
    static EndlessOfferStepConfig Free(string rewards) => new() { Rewards = rewards };

    static EndlessOfferStepConfig Video(string rewards) => new() { Rewards = rewards, ClaimType = EndlessOfferClaimType.Rewarded };

    /// <summary>
    /// The size alone does not make a wagon cost money; without the claim type it would be free.
    /// </summary>
    static EndlessOfferStepConfig Buy(EndlessOfferIapSize size, string rewards) =>
        new() { Rewards = rewards, ClaimType = EndlessOfferClaimType.Iap, IapSize = size };
}
