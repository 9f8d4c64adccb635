/*
 * Invites the player to a race and, once accepted, creates it and hands over to the race view by
 * event. The open command shows the popup and a timer keeps its countdown current. Play waits
 * while the guard says the time is still coming, then passes StartRace through the profile gate
 * and closes the popup. StartRace asks the guard once more before it creates anything.
 */
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Popups;
using Tervin.Trellan.Texts;
using Velk.Profile;

namespace Velk.Race.Screens;

/// <summary>Invites to a race, and begins it.</summary>
public sealed class RaceIntroductionViewController : BasePopupController<RaceIntroductionView>, IInitializable
{
    const double LookInterval = 0.2;

    [Resolve] readonly RaceConfig _config = null!;
    [Resolve] readonly RaceController _race = null!;
    [Resolve] readonly RaceOfflineGuard _guard = null!;
    [Resolve] readonly ProfileEditViewController _profile = null!;
    [Resolve] readonly NoConnectionPopupController _noConnection = null!;
    [Resolve] readonly RaceAudioSource _sounds = null!;
    [Resolve] readonly ButtonClicks _clicks = null!;

    protected override string ScreenName => "race_intro";

    protected override bool hasSafeArea => true;

    public void Initialize()
    {
        this.FollowEvent<RaceOpenIntroCommand>(Open);
        this.FollowTimer<RaceUpdateTimer>(ShowTime);
    }

    public override void Dismiss()
    {
        base.Dismiss();
        // Undoes the subscriptions of Initialize with the same handlers; one added there needs its
        // partner here.
        this.UnfollowEvent<RaceOpenIntroCommand>(Open);
        this.UnfollowTimer<RaceUpdateTimer>(ShowTime);
    }

    protected override void Build()
    {
        view.Description.SetTextRtl(Localization.GetText("RaceIntroductionText").Fill(_config.TargetLevels));
        _clicks.Bind(view.PlayButton, Play);
        _clicks.Bind(view.Card.CloseButton, Close);
        _clicks.Bind(view.Card.Dim, Close);
        viewOperator!.OnStartedOpening += () =>
        {
            _race.MarkAutoOpened();
            _guard.AskForTime();
            ShowTime();
        };
    }

    void Open() => Open(forceOpen: false, queuePriority: 0);

    void ShowTime()
    {
        // The timer is followed from Initialize to Dismiss, so it also ticks while the popup is
        // closed.
        if (isOpen)
            view.Countdown.Label.SetRemainingTime(_race.TimeRemaining);
    }

    /// <summary>In the program's first seconds the network is there, but not the time: then the player's wish waits for it.</summary>
    void Play()
    {
        // Play also calls itself from the delayed look below; if the popup has been closed
        // meanwhile, the wish lapses here.
        if (!isOpen)
            return;
        // Set on each pass, so the look that finds the time there also ends the waiting mark.
        view.IsWaiting = _guard.IsTimeComing;
        if (view.IsWaiting)
        {
            Tweens.Call(LookInterval, Play).TiedTo(view.Object);
            return;
        }
        // StartRace is handed over as a callback and must not count on this popup still being
        // open.
        _profile.GateFirstEntry(Localization.GetText("RaceProfileText"), StartRace);
        Close();
    }

    void StartRace()
    {
        if (!_guard.CanStartRace)
        {
            _noConnection.Open(new SimplePopupModel(Localization.GetText("NoConnectionCountdownText")));
            return;
        }
        // The race must exist before the rest: its StartLevel goes into the event, and the race
        // view does not open without an active race.
        _race.CreateRace();
        _sounds.Play(RaceAudioKey.Start);
        this.SendEvent(new RaceAcceptedEvent(_race.ActiveRace!.StartLevel));
        _race.RequestRefresh();
        this.SendEvent(new RaceOpenViewCommand());
    }
}
