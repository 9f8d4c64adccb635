using System;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.Tools;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Envelope;
using Tervin.Trellan.General;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Texts;
using Velk.Progression.Voyage;
using Scene = Tervin.Trellan.General.Scene;

namespace Velk.Profile;

/// <summary>
/// Counts up new points, wherever the player is. More points are added to the strip that is there. It never lies over a popup: it
/// waits until the last one is gone; and it goes with its scene, whose next one needs the room.
/// </summary>
public sealed class ProfileToastViewController : BasePopupController<ProfileToastView>, IInitializable
{
    const float HOLD_SECONDS = 2.6f;
    const float STAGE_UP_HOLD_SECONDS = 3.4f;
    const float COUNT_SECONDS = 0.7f;
    const float HeadlineFade = 0.2f;

    [Resolve] readonly AvatarProvider _avatars = null!;
    [Resolve] readonly MemberFrameProvider _frames = null!;
    [Resolve(false)] readonly VoyageService? _voyage;
    [Resolve(false)] readonly VoyageConfig? _config;
    [Resolve] readonly ScreenTracker _screens = null!;

    /// <summary>The month's points before the first gain that this strip shows.</summary>
    long _baseMonthly;
    int _totalDelta;
    float _shownDelta;
    long _targetThreshold;
    bool _willStageUp;
    bool _celebrated;
    VoyageStatus _reachedStatus;

    /// <summary>A new status is told just before the gain that brought it.</summary>
    VoyageStatus? _pendingStageUp;
    long _pendingStageUpFrame;

    /// <summary>There are points that nobody has seen yet, and a popup lies over the screen.</summary>
    bool _isWaiting;

    Tween? _countTween;
    Tween? _holdTween;
    Tween? _headlineTween;

    protected override bool hasSafeArea => true;

    protected override string ScreenName => "profile_toast";

    protected override bool ParticipatesInLayoutAnim => false;

    protected override bool IsScreen => false;

    /// <summary>A bonus round runs against the clock: nothing may lie over it.</summary>
    bool MayOpen => _screens.CurrentScene is Scene.Menu or Scene.Game or Scene.DailyGame
        && Scenes.Active.Name != ActiveGameConfig.Instance.RuntimeConfig.GetSceneName(Scene.BonusGame);

    public void Initialize()
    {
        if (_voyage == null || _config == null)
            return;
        this.FollowEvent<VoyageStatusChangedEvent>(OnStatusChanged);
        this.FollowEvent<VoyageEarnedEvent>(OnEarned);
        Foreground.Changed += Look;
        this.FollowStream<SceneUnloadingStream>(Leave, SceneUnloadingStream.Order.LayoutClose);
    }

    public override void Dismiss()
    {
        base.Dismiss();
        if (_voyage != null && _config != null)
        {
            this.UnfollowEvent<VoyageStatusChangedEvent>(OnStatusChanged);
            this.UnfollowEvent<VoyageEarnedEvent>(OnEarned);
            Foreground.Changed -= Look;
            this.UnfollowStream<SceneUnloadingStream>(Leave);
        }
        KillTweens();
    }

    protected override Dictionary<string, object?> GetExtraOpenParameters() => new() { ["from"] = _screens.CurrentScene.ToString().ToLowerInvariant() };

    protected override void Build()
    {
        viewOperator!.OnStartedOpening += () =>
        {
            view.Get<Group>()!.BlocksInput = false;
            ShowHeadline(false);
        };
        viewOperator.OnCompletedOpening += () =>
        {
            Hold();
            Count();
        };
        viewOperator.OnStartedClosing += () => ShowHeadline(true);
        viewOperator.OnCompletedClosing += KillTweens;
        view.IsInMenu = _screens.CurrentScene == Scene.Menu;
        view.Portrait.Show(_frames.GetCurrent(), _avatars.GetCurrent());
        view.ShowProgress(_targetThreshold);
        view.ShowNumbers(0, _baseMonthly);
    }

    // In the menu it lies below the buttons, where the headline is: that fades away meanwhile.
    void ShowHeadline(bool isShown)
    {
        // The holder itself belongs to the movement with which it comes and goes.
        if (!view.IsInMenu || Scenes.Find<FullscreenButtonLayout>()?.HeaderHolder.Object.Parent is not { } head)
            return;
        _headlineTween?.Kill();
        _headlineTween = (head.Get<Group>() ?? head.Add<Group>()).FadeTo(isShown ? 1 : 0, HeadlineFade).InRealTime();
    }

    void OnStatusChanged(VoyageStatusChangedEvent change)
    {
        if (change.Reason == VoyageStatusChangeReason.Earned)
            (_pendingStageUp, _pendingStageUpFrame) = (change.NewStatus, Clock.Frame);
    }

    void OnEarned(VoyageEarnedEvent gain)
    {
        var stageUp = _pendingStageUpFrame == Clock.Frame ? _pendingStageUp : null;
        _pendingStageUp = null;
        if (isOpen || _isWaiting)
            Add(gain, stageUp);
        else if (MayOpen)
            Begin(gain, stageUp);
        else
            return;
        _isWaiting = !Foreground.IsFree;
        if (!_isWaiting)
            Show();
    }

    void Begin(VoyageEarnedEvent gain, VoyageStatus? stageUp)
    {
        _baseMonthly = Math.Max(0, gain.Monthly - gain.Amount);
        (_totalDelta, _willStageUp) = (gain.Amount, stageUp != null);
        if (stageUp is { } reached)
        {
            (_reachedStatus, _targetThreshold) = (reached, _config!.For(reached));
        }
        else
        {
            var month = ProfileVoyagePresenter.Compute(_voyage!, _config!, _baseMonthly);
            (_reachedStatus, _targetThreshold) = (month.TargetStatus, month.TargetThreshold);
        }
    }

    void Add(VoyageEarnedEvent gain, VoyageStatus? stageUp)
    {
        _totalDelta += gain.Amount;
        if (stageUp is { } reached)
            (_willStageUp, _reachedStatus) = (true, reached);
    }

    void Show()
    {
        var isThere = isOpen;
        if (!isThere)
            (_shownDelta, _celebrated) = (0, false);
        // One that is leaving comes back.
        Open(forceOpen: true, queuePriority: 0);
        if (!isThere)
            return;
        Count();
        Hold();
    }

    void Look()
    {
        if (!Foreground.IsFree)
        {
            MakeWay();
        }
        else if (_isWaiting)
        {
            _isWaiting = false;
            Show();
        }
    }

    void MakeWay()
    {
        if (!isOpen)
            return;
        _isWaiting |= _shownDelta < _totalDelta;
        Close();
    }

    void Leave(SceneUnloadingStream stream)
    {
        _isWaiting = false;
        Close();
        stream.End();
    }

    void Count()
    {
        _countTween?.Kill();
        _countTween = Tweens.Number(_shownDelta, _totalDelta, COUNT_SECONDS, ShowCount).With(Eases.OutQuad).InRealTime().TiedTo(view.Object);
    }

    void ShowCount(float delta)
    {
        _shownDelta = delta;
        var shown = (long)MathF.Round(delta);
        view.ShowNumbers(shown, _baseMonthly + shown);
        if (_willStageUp && !_celebrated && _baseMonthly + shown >= _targetThreshold)
            Celebrate();
    }

    void Celebrate()
    {
        _celebrated = true;
        // The status may have come while the strip was there.
        view.Portrait.Show(_frames.GetCurrent(), _avatars.GetCurrent());
        var cheers = Localization.GetText("StatusCelebrationText").Split(',');
        view.Celebrate(
            cheers.GetRandom().Trim(),
            Localization.GetText("StatusUpgradeText").Fill(_reachedStatus.Name()),
            _reachedStatus);
        Hold();
    }

    void Hold()
    {
        _holdTween?.Kill();
        _holdTween = Tweens.Call(_celebrated ? STAGE_UP_HOLD_SECONDS : HOLD_SECONDS, Close).InRealTime().TiedTo(view.Object);
    }

    void KillTweens()
    {
        _countTween?.Kill();
        _holdTween?.Kill();
    }
}
