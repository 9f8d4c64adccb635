using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Trellan.Envelope;
using Velk.Achievements;
using Velk.Board.Praise;
using Velk.Board.Showcase;
using Velk.Boosters.WordBank;
using Velk.Butterfly;
using Velk.Economy.Offers.Club;
using Velk.Economy.Offers.Endless;
using Velk.Economy.Offers.NoAds;
using Velk.EveryComputer;
using Velk.Expedition;
using Velk.MissionCenter;
using Velk.Modes.Bonus;
using Velk.Modes.Daily;
using Velk.Profile;
using Velk.Progression.Voyage;
using Velk.Race;
using Velk.RateUs;
using Velk.Redeem;
using Velk.WeeklyEvent;
using Velk.WordTrail;

namespace Velk.Desktop;

/// <summary>The features of the program: one line each. Who stands first is installed first, and hears first.</summary>
static class Features
{
    public static readonly Feature[] All =
    [
        NoAdsFeature.Record,
        VelkClubFeature.Record,
        WordBankFeature.Record,
        EndlessOfferFeature.Record,
        DailyPuzzleFeature.Record,
        BonusRoundFeature.Record,
        VoyageFeature.Record,
        ProfileFeature.Record,
        ExpeditionFeature.Record,
        RedeemFeature.Record,
        RateUsFeature.Record,
        AchievementsFeature.Record,
        PraiseFeature.Record,
        WeeklyEventFeature.Record,
        WordTrailFeature.Record,
        MissionCenterFeature.Record,
        ButterflyFeature.Record,
        RaceFeature.Record,
        EveryComputerFeature.Record,
        StorePicturesFeature.Record,
        FortuneWheel.FortuneWheelFeature.Record,
    ];

    /// <summary>What those that are on bring to a place. The switches are known only once the game is registered: ask when the place is made.</summary>
    public static IEnumerable<Type> InstallersFor(Func<Feature, IEnumerable<Type>> place) =>
        ActiveGameConfig.Instance.RuntimeConfig.ActiveFeatures.SelectMany(place);
}
