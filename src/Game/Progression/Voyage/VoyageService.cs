using System;
using System.Collections.Generic;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Trellan.General;
using Tervin.Trellan.Items;
using Tervin.Trellan.PeriodLocks;

namespace Velk.Progression.Voyage;

/// <summary>Counts the points of each month and keeps the status that they bring. Whoever asks for a value gets it as of now.</summary>
public sealed partial class VoyageService : IInitializable, IDismissible
{
    const string RECOVER_SOURCE = "voyage_recover";
    const string RESET_SOURCE = "voyage_admin_reset";

    readonly List<VoyageStatusTransition> _drops = [];

    [Resolve] readonly PersistentDataManager _data = null!;
    [Resolve] readonly FinalInventory _inventory = null!;
    [Resolve] readonly VoyageConfig _config = null!;
    [Resolve(false)] readonly PeriodLockedConfigService<VoyageConfig>? _periodLock;

    VoyageState _state = new();

    /// <summary>Months that the clock has left, or has shown by mistake.</summary>
    List<VoyageState> _otherMonths = [];

    public VoyageStatus Status => Current.Status;

    public VoyageStatus LastMonthStatus => Current.LastMonthStatus;

    public long Monthly => VoyageLogic.MonthlyOf(Current, Amount);

    public long Lifetime
    {
        get
        {
            Tick();
            return Amount;
        }
    }

    /// <summary>When the status falls unless it is earned again.</summary>
    public DateTime? NextDropTime => Current.Status == VoyageStatus.Bronze ? null : VoyageLogic.StartOf(_state.NextDropMonth);

    VoyageState Current
    {
        get
        {
            Tick();
            return _state;
        }
    }

    int Amount => _inventory.Get<VoyageInventoryItem>();

    public void Initialize()
    {
        _config.Recover ??= new VoyageRecoverConfig();
        var known = Load();
        // What has arrived since then, while nobody listened, belongs to the month that runs now.
        Tick(Math.Min(known, Amount));
        Evaluate(Amount);
        _inventory.AddListener<VoyageInventoryItem>(OnPointsChanged);
    }

    public void Dismiss() => _inventory.RemoveListener<VoyageInventoryItem>(OnPointsChanged);

    public int GetThreshold(VoyageStatus status) => _config.For(status);

    /// <summary>Settles a month that has ended, and every fall that is due.</summary>
    public void Tick() => Tick(Amount);

    public bool TryGetRecoverOffer(out VoyageRecoverOffer offer)
    {
        Tick();
        var isOpen = _state.RecoverTier > _state.Status && DateExtension.Now.Ticks < _state.RecoverExpiry;
        offer = !isOpen ? default : new VoyageRecoverOffer(
            _state.RecoverTier,
            _state.RecoverDeficit,
            VoyageRecoverPricing.Compute(_state.RecoverDeficit, _config.Recover),
            new DateTime(Math.Min(_state.RecoverExpiry, DateTime.MaxValue.Ticks)));
        return isOpen;
    }

    /// <summary>Buys the lost status back. The coins go and the status comes in one write.</summary>
    public bool TryRecover()
    {
        if (!TryGetRecoverOffer(out var offer) || _inventory.Get<CoinInventoryItem>() < offer.CoinPrice)
            return false;
        var recovery = new VoyageStatusTransition(_state.Status, offer.Tier, 0);
        PersistentData.SaveTogether(() =>
        {
            _inventory.Add<CoinInventoryItem>(-offer.CoinPrice, RECOVER_SOURCE);
            VoyageLogic.ApplyRecover(_state, offer.Tier, _state.MonthKey);
            ClearRecoverOffer();
            Save();
        });
        Analytics.LogEvent("voyage_recover", [new("tier", offer.Tier.ToString()), new("price", offer.CoinPrice), new("deficit", offer.Deficit)]);
        NotifyStatusChange(recovery, VoyageStatusChangeReason.Recovered);
        return true;
    }

    /// <summary>Forgets the open offer; the next save keeps that.</summary>
    public void ClearRecoverOffer() => _state.ClearOffer();

    internal void AdminForceDrop()
    {
        Tick();
        if (_state.Status == VoyageStatus.Bronze)
            return;
        _state.NextDropMonth = _state.MonthKey;
        Tick();
    }

    internal void AdminReset()
    {
        _inventory.Reset<VoyageInventoryItem>(RESET_SOURCE);
        _otherMonths.Clear();
        _state = NewState(DateExtension.Now);
        _data.Delete(LegacyMonthlyKey, Domain);
        Save();
    }

    void OnPointsChanged(int difference, int amount)
    {
        if (difference <= 0)
            return;
        // A month that has ended is settled without the points that come now.
        Tick(amount - difference);
        Evaluate(amount);
        this.SendEvent(new VoyageEarnedEvent(difference, VoyageLogic.MonthlyOf(_state, amount), amount));
    }

    void Tick(long lifetime)
    {
        if (lifetime < _state.MonthStartAmount)
        {
            _state.MonthStartAmount = lifetime;
            Save();
        }
        var now = DateExtension.Now;
        var month = VoyageLogic.MonthKeyOf(now);
        if (month != _state.MonthKey && VoyageMonths.Find(_state, _otherMonths, now) is var found && found != _state)
            ReturnTo(found, lifetime);
        // A clock that shows an earlier month than any it could be is wrong; the month goes on.
        if (month > _state.MonthKey || _state.Status > VoyageStatus.Bronze && _state.NextDropMonth <= _state.MonthKey)
            Settle(Math.Max(month, _state.MonthKey), lifetime, now);
    }

    void Settle(int month, long lifetime, DateTime now)
    {
        var config = ConfigOf(_state.MonthKey);
        if (month != _state.MonthKey)
        {
            VoyageMonths.Leave(_state with { }, _otherMonths);
            _state.EnteredAt = _state.SeenAt = now.Ticks;
        }
        _drops.Clear();
        VoyageLogic.Normalize(_state, month, lifetime, config, _drops);
        if (_drops is [.., var last])
            (_state.RecoverTier, _state.RecoverDeficit, _state.RecoverExpiry) = (last.From, last.MissedAmount, now.AddDays(config.Recover.Days).Ticks);
        _periodLock?.Advance(_config, now);
        Save();
        // Whoever hears of one may ask for values, which would empty the list.
        foreach (var drop in _drops.ToArray())
            NotifyStatusChange(drop, VoyageStatusChangeReason.Dropped);
    }

    /// <summary>The month that the clock had left goes on, with all that was earned since.</summary>
    void ReturnTo(VoyageState month, long lifetime)
    {
        var before = _state.Status;
        _state = month;
        VoyageLogic.Evaluate(_state, lifetime, _state.MonthKey, ConfigOf(_state.MonthKey), out _);
        _periodLock?.Advance(_config, DateExtension.Now);
        Save();
        if (_state.Status != before)
            NotifyStatusChange(new(before, _state.Status, 0), _state.Status > before ? VoyageStatusChangeReason.Recovered : VoyageStatusChangeReason.Dropped);
    }

    void Evaluate(long lifetime)
    {
        var hasRisen = VoyageLogic.Evaluate(_state, lifetime, _state.MonthKey, _config, out var upgrade);
        if (hasRisen && _state.Status >= _state.RecoverTier)
            ClearRecoverOffer();
        Save();
        if (hasRisen)
            NotifyStatusChange(upgrade, VoyageStatusChangeReason.Earned);
    }

    VoyageConfig ConfigOf(int month)
    {
        var config = _periodLock?.GetForPeriod(VoyagePeriodAdapter.KeyOf(VoyageLogic.StartOf(month))) ?? _config;
        config.Recover ??= new VoyageRecoverConfig();
        return config;
    }

    void NotifyStatusChange(VoyageStatusTransition change, VoyageStatusChangeReason reason)
    {
        Analytics.LogEvent("voyage_status_change",
        [
            new("old_status", change.From.ToString()),
            new("new_status", change.To.ToString()),
            new("reason", reason.ToString()),
            new("monthly", VoyageLogic.MonthlyOf(_state, Amount)),
        ]);
        this.SendEvent(new VoyageStatusChangedEvent(change.From, change.To, reason));
    }
}
