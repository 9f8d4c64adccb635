/*
 * Works out when each other boat arrives and which level, points and status its sailor shows. None
 * of these numbers is stored here: they are rolled again at each call from a seed made of the
 * race's name and start, and so stay the same throughout a race. The base class gets the race's
 * key, start and settings from the overrides, and the display methods add to the rolled numbers
 * what a boat's progress has earned by the given moment.
 */
using System;
using System.Linq;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.Tools;
using Tervin.Trellan.General;
using Tervin.Trellan.PeriodLocks;
using Velk.Race.Bots;

namespace Velk.Race;

/// <summary>The other boats of the race, and what is told of those who sail them.</summary>
public sealed class RaceProvider : BotProvider
{
    const int FINAL_SCORE_CONST = 1000;
    const float STAT_FACTOR_MIN = 0.33f;
    const float STAT_FACTOR_RANGE = 1.67f;
    const int LEVEL_SALT = 101;
    const int XP_SALT = 211;
    const int XP_LEVEL_SALT = 977;
    const int XP_PER_LEVEL_MIN = 8;
    const int XP_PER_LEVEL_MAX = 13;

    /// <summary>Whose points are made up as this much more or less than the player's has another status, too.</summary>
    const float HighFactor = 1.666f;
    const float LowFactor = 0.664f;

    [Resolve] readonly RaceConfig _config = null!;
    [Resolve] readonly RaceDataManager _data = null!;
    [Resolve] readonly PeriodLockedConfigService<RaceConfig> _periodLock = null!;
    [Resolve(false)] readonly ILanguageService? _languages;

    protected override string EventTypeKey => "Race_" + _languages.LevelFolder();

    protected override string EventKey => _data.ActiveRace?.RaceId ?? "none";

    protected override long EventStartEpoch => _data.ActiveRace?.StartEpoch ?? 0;

    protected override IBotConfig Config => new RaceBotConfig(RaceSettings);

    /// <summary>A race that goes on after midnight keeps the settings it began with.</summary>
    RaceConfig RaceSettings
    {
        get
        {
            var scheduler = new RaceScheduler(_config);
            var day = scheduler.GetPeriodKey(_data.ActiveRace is { } race ? RaceController.ToLocal(race.StartEpoch) : DateExtension.Now);
            // A race begun today, or none at all, uses the current settings; one from an earlier
            // day uses those locked for that day, or the current ones if none are found.
            return day == scheduler.GetPeriodKey(DateExtension.Now) ? _config : _periodLock.GetForPeriod(day) ?? _config;
        }
    }

    int DisplaySeed
    {
        get
        {
            if (_data.ActiveRace is not { } race)
                return 1;
            // Folds the name into the start letter by letter, letting the sum overflow. Any change
            // to this formula gives the sailors of a running race other levels and points.
            return race.RaceId.Aggregate((int)(race.StartEpoch & 0x7FFFFFFF), static (hash, letter) => unchecked(hash * 31 + letter));
        }
    }

    public override BotTarget Resolve(int botIndex, float strength)
    {
        var settings = RaceSettings;
        var (slowest, fastest) = (settings.MaxFinishMinutes * 60L, settings.MinFinishMinutes * 60L);
        var multiplier = _data.ActiveRace is { BotFinishMultiplier: > 0 } race ? race.BotFinishMultiplier : 1;
        var saved = (long)((float)(slowest - fastest) * strength);
        // Strength 0 takes the slowest time and 1 the fastest, before the multiplier stretches it.
        // With 20 to 60 minutes and strength 0.5, 1200 of 3600 seconds are saved; a multiplier of
        // 1.5 turns the remaining 2400 into 3600 after the start.
        return new(EventStartEpoch + (long)(multiplier * (float)(slowest - saved)), FINAL_SCORE_CONST);
    }

    /// <summary>Somewhat more or less than the player's own level, and it rises with the race.</summary>
    public int GetBotDisplayLevel(int botIndex, long epoch) =>
        Math.Max(_config.MinLevel, ScaledStat(botIndex, LEVEL_SALT, _data.ActiveRace?.PlayerBaseLevel ?? 1)) + ProgressLevels(botIndex, epoch);

    /// <summary>
    /// Each finished level adds a roll with its own salt, so points already shown stay as they are
    /// when the next level comes. Without finished levels the sum is 0.
    /// </summary>
    public int GetBotDisplayXp(int botIndex, long epoch) =>
        ScaledStat(botIndex, XP_SALT, _data.ActiveRace?.PlayerBaseXp ?? 0)
        + Enumerable.Range(1, ProgressLevels(botIndex, epoch)).Sum(level => Roll(botIndex * 131 + XP_LEVEL_SALT + level).NextInt(XP_PER_LEVEL_MIN, XP_PER_LEVEL_MAX));

    /// <summary>How many steps an opponent's status lies above the player's.</summary>
    public int GetBotRankDelta(int botIndex) => StatFactor(botIndex, XP_SALT) switch
    {
        >= HighFactor => 1,
        <= LowFactor => -1,
        _ => 0,
    };

    int ProgressLevels(int botIndex, long epoch) => RaceLevelMath.LevelsCompleted(GetProgressAt(botIndex, epoch), _data.ActiveRace?.Goal ?? 0);

    int ScaledStat(int botIndex, int salt, int baseValue) =>
        Math.Max(1, (int)Math.Round((double)(StatFactor(botIndex, salt) * baseValue), MidpointRounding.ToEven));

    /// <summary>
    /// A roll of 0 gives 0.33, 500 gives 1.165 and 1000 gives 2. The status is judged by the same
    /// roll as the points, so a boat at 900, with 1.833, shows more points and stands one step
    /// higher.
    /// </summary>
    float StatFactor(int botIndex, int salt) => Roll(salt + botIndex * 31).NextInt(0, 1001) / 1000f * STAT_FACTOR_RANGE + STAT_FACTOR_MIN;

    PCGRandom Roll(int salt) => new(unchecked(salt + DisplaySeed));
}
