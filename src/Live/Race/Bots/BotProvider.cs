using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.Tools;
using Tervin.Quassel.Core;
using Tervin.Trellan.General;
using Velk.Profile;

namespace Velk.Race.Bots;

/// <summary>
/// Opponents that the program sails, the same on every screen and after every restart. A feature derives it and says which event runs,
/// since when, and when each opponent arrives.
/// </summary>
public abstract class BotProvider : IBotTargetResolver
{
    const string DATA_KEY = "data";
    const int GUEST_PERCENT = 20;
    const uint GUEST_SALT = 0x9E3779B9;

    [Resolve] readonly ITimerProvider _timer = null!;
    [Resolve] readonly PersistentDataManager _store = null!;
    [Resolve] readonly INicknameProvider _nicknames = null!;
    [Resolve] readonly UserProfile _profile = null!;

    BotSimulationData _data = new();
    BotSimulationEngine? _engine;
    IBotConfig _config = null!;
    (string, string, long) _builtFor;

    public int BotCount => Engine.Bots.Count;

    /// <summary>The dice of the event; portraits and names are drawn from it too.</summary>
    public int EventSeed
    {
        get
        {
            _ = Engine;
            return _data.Seed;
        }
    }

    /// <summary>Names the feature, and with it the place of its stored data.</summary>
    protected abstract string EventTypeKey { get; }

    /// <summary>Names the event that runs; another one brings other opponents.</summary>
    protected abstract string EventKey { get; }

    protected abstract long EventStartEpoch { get; }

    protected abstract IBotConfig Config { get; }

    // Asked for anew each time: another event may run by now, or the same one in another language.
    BotSimulationEngine Engine
    {
        get
        {
            var current = (EventTypeKey, EventKey, EventStartEpoch);
            if (_engine != null && _builtFor == current)
                return _engine;
            (_builtFor, _config) = (current, Config);
            Load();
            return _engine = new(_data.Seed, EventStartEpoch, _config, this);
        }
    }

    string Domain => "BotSim_" + EventTypeKey;

    public abstract BotTarget Resolve(int botIndex, float strength);

    /// <summary>Lets the opponents be made anew, for settings that have changed.</summary>
    public void Rebuild() => _engine = null;

    /// <summary>From 0 to 1.</summary>
    public float GetProgressAt(int botIndex, long epoch)
    {
        var score = Engine.ScoreAt(botIndex, epoch, _data);
        var goal = Engine.Bots[botIndex].FinalScore;
        return goal <= 0 ? 0 : Math.Clamp((float)score / (float)goal, 0, 1);
    }

    public long GetFinishEpoch(int botIndex) => Engine.FinishEpoch(botIndex, _data);

    /// <summary>All opponents, the first to arrive first.</summary>
    public IEnumerable<BotSnapshot> GetStandings(long epoch) => Engine.Bots
        .Select(bot => new BotSnapshot(bot.Index, bot.Level, Engine.ScoreAt(bot.Index, epoch, _data), GetProgressAt(bot.Index, epoch), GetFinishEpoch(bot.Index)))
        .OrderBy(static bot => bot.FinishEpoch);

    /// <summary>Compares the player with the leading opponent, and makes all of them faster or slower when the gap has grown.</summary>
    /// <param name="playerProgress">From 0 to 1.</param>
    /// <param name="now">On the network's time; without that nothing happens.</param>
    public void Evaluate(double playerProgress, long now)
    {
        var leader = Enumerable.Range(0, BotCount).Select(i => GetProgressAt(i, now)).DefaultIfEmpty().Max();
        var effect = _config.GapEffect;
        if (!_timer.IsServerTime || !effect.IsValid)
            return;
        var tier = effect.SignedTier(playerProgress - leader);
        var last = _data.ReanchorTiers is [.., var latest] ? latest : 0;
        if (tier == 0 || Math.Sign(tier) == Math.Sign(last) && Math.Abs(tier) <= Math.Abs(last))
            return;
        if (_data.ReanchorEpochs is [.., var epoch] && epoch == now)
        {
            _data.ReanchorTiers[^1] = tier;
        }
        else
        {
            _data.ReanchorEpochs = [.. _data.ReanchorEpochs, now];
            _data.ReanchorTiers = [.. _data.ReanchorTiers, tier];
        }
        Save();
    }

    /// <summary>Some have no name yet, like players who never gave themselves one.</summary>
    public bool IsGuest(int index) => RollGuest(index).NextInt(0, 100) < GUEST_PERCENT;

    public string GetBotNick(int index)
    {
        var dice = RollGuest(index);
        return dice.NextInt(0, 100) < GUEST_PERCENT
            ? $"{_profile.GetGuestWord()} {dice.NextInt(UserProfile.LowestGuestNumber, UserProfile.HighestGuestNumber + 1)}"
            : _nicknames.GetBotName(EventSeed, index).Name;
    }

    public Gender GetBotGender(int index) => _nicknames.GetBotName(EventSeed, index).Gender;

    internal static int DeriveSeed(string eventKey) => Math.Max(1, (int)(LastingHash.Of(eventKey) & 0x7FFFFFFF));

    /// <summary>The dice that say whether an opponent has a name.</summary>
    internal static int GuestSeed(int eventSeed, int index) =>
        NicknameProvider.Scramble(unchecked((((uint)eventSeed ^ GUEST_SALT) * NicknameProvider.SeedFactor) + ((uint)index * NicknameProvider.IndexFactor)));

    PCGRandom RollGuest(int index) => new(GuestSeed(EventSeed, index));

    void Load()
    {
        if (_store.Get<BotSimulationData>(DATA_KEY, Domain, null) is { } known && known.EventId == EventKey)
        {
            _data = known;
            return;
        }
        _data = new() { EventId = EventKey, Seed = DeriveSeed(EventKey) };
        Save();
    }

    // At once: after a power cut the opponents must be where they were.
    void Save() => PersistentData.SaveTogether(() => _store.Set(DATA_KEY, Domain, _data));
}
