using System;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Items;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Progress;
using Tervin.Trellan.Rewards;
using Tervin.Trellan.Texts;
using Velk.Profile;
using Velk.Progression.Voyage;

namespace Velk.Race.Screens;

/// <summary>
/// Shows the race: the first time who takes part, later how all have sailed on since the player looked last. A decided race ends with
/// its winner, a gift and the next race; in a running one the others sail on before the player's eyes.
/// </summary>
public sealed class RaceViewController : BasePopupController<RaceView>, IInitializable, IRaceOfflineView
{
    const double LANE_STAGGER = 0.1;
    const double PROGRESS_DURATION = 0.8;
    const double MAX_BOAT_SPEED = 0.5;
    const double FINISH_DURATION = 0.7;
    const double END_BUTTON_DELAY = 1;
    const double LIVE_TICK_INTERVAL = 1;
    const double LIVE_STEP_DURATION = 0.6;

    [Resolve] readonly RaceConfig _config = null!;
    [Resolve] readonly RaceController _race = null!;
    [Resolve] readonly RaceProvider _provider = null!;
    [Resolve] readonly RaceOfflineGuard _guard = null!;
    [Resolve] readonly ProgressTracker _progress = null!;
    [Resolve] readonly FinalInventory _inventory = null!;
    [Resolve] readonly RewardsController _rewards = null!;
    [Resolve] readonly GiftBox.BlueFactory _giftBoxes = null!;
    [Resolve] readonly UserProfile _profile = null!;
    [Resolve] readonly AvatarProvider _avatars = null!;
    [Resolve] readonly MemberFrameProvider _frames = null!;
    [Resolve(false)] readonly VoyageService? _voyage;
    [Resolve] readonly RaceAudioSource _sounds = null!;
    [Resolve] readonly ButtonClicks _clicks = null!;

    /// <summary>What happens now, one thing after the other.</summary>
    Tween? _show;

    /// <summary>The day whose wins are shown.</summary>
    RacePeriodData? _day;

    bool _isFrozen;

    /// <summary>Whether the button below gives a gift, and not another race.</summary>
    bool _canCollect;

    /// <summary>Whether the player has been offered what comes after a race: its gift, or another one.</summary>
    bool _isOver;

    /// <summary>Whether a medal or a gift is on its way to or from the wins, which stay as they are until it has arrived.</summary>
    bool _isMoving;

    protected override string ScreenName => "race";

    protected override string[] LayoutIgnoredItems => [LayoutKeys.Currency];

    protected override bool hasSafeArea => false;

    protected override bool affectedByBanner => false;

    public void Initialize()
    {
        this.FollowEvent<RaceOpenViewCommand>(Open);
        this.FollowTimer<RaceUpdateTimer>(ShowTime);
    }

    public override void Dismiss()
    {
        base.Dismiss();
        _guard.UnregisterOpenView();
        this.UnfollowEvent<RaceOpenViewCommand>(Open);
        this.UnfollowTimer<RaceUpdateTimer>(ShowTime);
    }

    void IRaceOfflineView.OnRecovered()
    {
        if (isOpen && _isFrozen)
            Refresh(isWatched: false);
    }

    void IRaceOfflineView.OnRestartCleared() => Restart();

    protected override void Build()
    {
        _clicks.Bind(view.CloseButton, Close);
        _clicks.Bind(view.PlayButton, GoOn);
        foreach (var lane in view.Lanes)
            _clicks.Bind(lane.Card.Button, lane.Card.Toggle);
        viewOperator!.OnStartedOpening += () =>
        {
            _guard.RegisterOpenView(this);
            Refresh(isWatched: false);
        };
        viewOperator.OnStartedClosing += () =>
        {
            _show?.Kill();
            _guard.UnregisterOpenView();
            _race.ConsumeRevealedRace();
            _race.RequestRefresh();
        };
    }

    void Open()
    {
        if (_race.HasActiveRace)
            Open(forceOpen: false, queuePriority: 0);
    }

    /// <param name="isWatched">Whether the player has been watching until now.</param>
    void Refresh(bool isWatched)
    {
        if (_race.ActiveRace is not { } race)
        {
            Close();
            return;
        }
        _show?.Kill();
        _isOver = _isMoving = false;
        _isFrozen = _guard.ShouldFreezeView;
        view.TracksLeader = false;
        view.ClearMedals(exceptLeader: isWatched);
        view.SlideButtonOut();
        foreach (var lane in view.Lanes)
            lane.Goal = race.Goal;
        ShowWins();
        if (_isFrozen)
            ShowFrozen(race);
        else
            ShowRace(race);
        ShowTime();
    }

    /// <summary>Nobody knows the time: all stand where they were seen last.</summary>
    void ShowFrozen(ActiveRaceData race)
    {
        var epoch = race.HasBeenViewed ? race.LastViewedEpoch : race.StartEpoch;
        ShowRacers(epoch);
        view.ShowText(_guard.IsTimeComing ? "" : Localization.GetText("NoConnectionText"));
        for (var i = 0; i < view.Lanes.Count; i++)
            view.Lanes[i].Rest(ProgressAt(i, epoch));
        _guard.AskForTime();
    }

    void ShowRace(ActiveRaceData race)
    {
        var result = _race.ResolveRace();
        var winner = result.IsDecided ? result.WinnerIndex : -1;
        var isRevealed = race.WinnerRevealShown;
        ShowRacers(result.SampleEpoch);
        view.ShowText(Describe(result));

        var show = Tweens.Sequence();
        for (var i = 0; i < view.Lanes.Count; i++)
        {
            var lane = view.Lanes[i];
            // The others are shown as they stood a moment before, or two boats could be at the finish.
            var goal = ProgressAt(i, result.IsDecided && i != winner ? result.SampleEpoch - 1 : result.SampleEpoch);
            var start = race.HasBeenViewed ? ProgressAt(i, result.FromEpoch(race.LastViewedEpoch)) : 0;
            // Who has won arrives when all others have come to rest.
            var rest = i == winner && !isRevealed ? start : goal;
            if (race.HasBeenViewed)
            {
                lane.Rest(start);
                show.Insert(0, lane.SailTo(rest, Math.Max(PROGRESS_DURATION, (rest - start) / MAX_BOAT_SPEED)));
            }
            else
            {
                show.Insert(i * LANE_STAGGER, lane.PlayIntro(rest));
            }
            if (rest != goal)
                show.Append(lane.SailTo(goal, FINISH_DURATION, rest));
        }
        if (winner >= 0 && isRevealed)
            view.Lanes[winner].HideBoat();

        // All that is seen now is kept before the first boat moves.
        var isFreshWin = _race.CommitResult(result);
        view.TracksLeader = !isRevealed;
        _show = show.Call(() => EndSailing(result, isFreshWin)).TiedTo(view.Object);
    }

    void EndSailing(RaceResolution result, bool isFreshWin)
    {
        if (!result.IsDecided)
        {
            Watch();
            return;
        }
        if (result.WinnerIndex < 0)
            return;
        var show = Tweens.Sequence().Append(view.RevealWinner(result.WinnerIndex));
        _sounds.Play(result.State == RaceResultState.PlayerWon ? RaceAudioKey.Won : RaceAudioKey.Lost);
        // After midnight it belongs to the day before.
        _isMoving = isFreshWin && _race.Today.Wins > 0;
        if (_isMoving)
            show.Append(view.FlyMedal()).Append(view.FillWins(_race.Today.Wins - 1, _race.Today.Wins));
        _show = show.Wait(END_BUTTON_DELAY).Call(Rest).TiedTo(view.Object);
    }

    /// <summary>Lets the others sail on, level by level.</summary>
    void Watch() => _show = Tweens.Call(LIVE_TICK_INTERVAL, () =>
    {
        var result = _race.ResolveRace();
        // A tester may have ended it, too.
        if (result.IsDecided || !_race.HasActiveRace)
        {
            Refresh(isWatched: true);
            return;
        }
        for (var i = 1; i < view.Lanes.Count; i++)
        {
            if (ProgressAt(i, result.SampleEpoch) is var progress && progress > view.Lanes[i].Progress)
                view.Lanes[i].SailTo(progress, LIVE_STEP_DURATION);
        }
        _race.NoteLiveViewedEpoch(result.SampleEpoch);
        Watch();
    }).InRealTime().TiedTo(view.Object);

    /// <summary>A gift that waits, or else another race.</summary>
    void OfferNextStep()
    {
        _isOver = true;
        _canCollect = _race.ClaimableStage >= 0;
        if (_canCollect || _race.IsRaceDay)
            view.ShowButton(_canCollect ? "CollectText" : "StartOverText");
        else
            view.SlideButtonOut();
    }

    void GoOn()
    {
        if (_canCollect)
        {
            Collect();
        }
        else if (_guard.TryRestart())
        {
            Restart();
        }
        else
        {
            view.ShowText(Localization.GetText("NoConnectionText"));
            view.ShakeText();
        }
    }

    void Collect()
    {
        if (_isMoving)
            return;
        _isMoving = true;
        // Since midnight it may have arrived by itself.
        if (_race.ClaimableStage is >= 0 and var stage && _race.ClaimStage(stage) is { Count: > 0 } rewards)
        {
            _sounds.Play(RaceAudioKey.Gift);
            _rewards.OpenGiftPopup(new GiftClaimPopupModel
            {
                GiftBoxBase = view.CreateAnimatedGiftBox(stage, _giftBoxes),
                RewardItems = rewards,
                OnChunkDelivered = _rewards.Deliver,
                OnClaim = Rest,
                OnClose = Rest,
            });
        }
        else
        {
            Rest();
        }
    }

    void Rest()
    {
        _isMoving = false;
        if (!view.Exists())
            return;
        ShowWins();
        OfferNextStep();
    }

    void Restart()
    {
        if (!isOpen)
            return;
        _race.CreateRace();
        _sounds.Play(RaceAudioKey.Start);
        this.SendEvent(new RaceRestartedEvent(_race.ActiveRace!.StartLevel));
        _race.RequestRefresh();
        Refresh(isWatched: false);
    }

    void ShowTime()
    {
        if (!isOpen)
            return;
        view.ShowTime(_race.IsRaceDay ? _race.TimeRemaining : null);
        if (_day == _race.Today || _isMoving)
            return;
        ShowWins();
        // Yesterday's gift has arrived by itself, and races may rest today.
        if (_isOver)
            OfferNextStep();
    }

    void ShowWins()
    {
        _day = _race.Today;
        view.ShowWins(_day.Wins, _config.Stages, _day.ClaimedMask);
    }

    void ShowRacers(long epoch)
    {
        var (status, portrait) = (_voyage?.Status ?? VoyageStatus.Bronze, _profile.AvatarKey);
        view.Lanes[0].Card.Show(_profile.Nick, _progress.CurrentLevel, _inventory.Get<VoyageInventoryItem>(), _frames.GetCurrent(), _avatars.GetCurrent());
        for (var bot = 0; bot < _provider.BotCount; bot++)
        {
            view.Lanes[bot + 1].Card.Show(
                _provider.GetBotNick(bot),
                _provider.GetBotDisplayLevel(bot, epoch),
                _provider.GetBotDisplayXp(bot, epoch),
                _frames.GetFrame((VoyageStatus)Math.Clamp((int)status + _provider.GetBotRankDelta(bot), (int)VoyageStatus.Bronze, (int)VoyageStatus.Diamond)),
                _provider.IsGuest(bot) ? _avatars.GetDefault() : _avatars.GetBotAvatar(_provider.GetBotGender(bot), _provider.EventSeed, bot, portrait));
        }
    }

    /// <summary>The part of its way that a boat had done at a moment, in whole levels.</summary>
    float ProgressAt(int lane, long epoch) =>
        lane == 0 ? _race.PlayerProgressAt(epoch) : RaceLevelMath.QuantizeToLevels(_provider.GetProgressAt(lane - 1, epoch), _race.ActiveRace!.Goal);

    static string Describe(RaceResolution result) => result.State switch
    {
        RaceResultState.PlayerWon => Localization.GetText("RaceWonText"),
        RaceResultState.PlayerLost => Localization.GetText("RaceLostText"),
        RaceResultState.Cancelled => Localization.GetText("RaceTimeUpText"),
        _ when result.RemainingLevels == 1 => Localization.GetText("RaceOnLastText"),
        _ => Localization.GetText("RaceOnText").Fill(result.RemainingLevels),
    };
}
