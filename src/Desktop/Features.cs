using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Trellan.Envelope;

namespace Velk.Desktop;

/// <summary>The features of the program: one line each. Who stands first is installed first, and hears first.</summary>
static class Features
{
    public static readonly Feature[] All =
    [
        Economy.Offers.NoAds.NoAdsFeature.Record,
        Economy.Offers.Club.VelkClubFeature.Record,
        Boosters.WordBank.WordBankFeature.Record,
        Economy.Offers.Endless.EndlessOfferFeature.Record,
        Modes.Daily.DailyPuzzleFeature.Record,
        Modes.Bonus.BonusRoundFeature.Record,
        Progression.Voyage.VoyageFeature.Record,
        Profile.ProfileFeature.Record,
        Expedition.ExpeditionFeature.Record,
        Redeem.RedeemFeature.Record,
        RateUs.RateUsFeature.Record,
        Achievements.AchievementsFeature.Record,
        Board.Praise.PraiseFeature.Record,
        WeeklyEvent.WeeklyEventFeature.Record,
        WordTrail.WordTrailFeature.Record,
        MissionCenter.MissionCenterFeature.Record,
        Butterfly.ButterflyFeature.Record,
        Race.RaceFeature.Record,
        EveryComputer.EveryComputerFeature.Record,
        Board.Showcase.StorePicturesFeature.Record,
        FortuneWheel.FortuneWheelFeature.Record,
    ];

    /// <summary>What those that are on bring to a place. The switches are known only once the game is registered: ask when the place is made.</summary>
    public static IEnumerable<Type> InstallersFor(Func<Feature, IEnumerable<Type>> place) =>
        ActiveGameConfig.Instance.RuntimeConfig.ActiveFeatures.SelectMany(place);
}
