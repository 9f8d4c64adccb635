/*
 * Opens the garden on command, redraws it at each state event while it is open, and gives its
 * single button a meaning that depends on the state: collect the gift, go on to play, or just
 * close. Collecting parses the gift from the config, grants it once under its id, shows the
 * rewards popup and returns the butterfly to Idle when that closes. Counts come from the stored
 * data, the rest of the picture from the event.
 */
using System.Linq;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Audio;
using Tervin.Trellan.General;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Look;
using Tervin.Trellan.Play;
using Tervin.Trellan.Rewards;
using Tervin.Trellan.Texts;
using Scene = Tervin.Trellan.General.Scene;

namespace Velk.Butterfly;

/// <summary>Shows the garden, and hands out what a butterfly has left.</summary>
public sealed class ButterflyCollectionViewController : BasePopupController<ButterflyCollectionView>, IInitializable
{
    [Resolve] readonly ButterflyEventController _butterfly = null!;
    [Resolve] readonly ButterflyEventDataManager _data = null!;
    [Resolve] readonly ButterflyEventConfig _config = null!;
    [Resolve] readonly ScreenTracker _screens = null!;
    [Resolve] readonly RewardsController _rewards = null!;
    [Resolve] readonly UIAudioSource _uiSounds = null!;
    [Resolve] readonly ButterflyAudioSource _sounds = null!;
    [Resolve] readonly ButtonClicks _clicks = null!;

    protected override string ScreenName => "butterfly_event";

    protected override string[] LayoutIgnoredItems => [LayoutKeys.Currency];

    protected override bool hasSafeArea => true;

    public void Initialize()
    {
        this.FollowEvent<ButterflyEventOpenCommand>(Show);
        this.FollowEvent<ButterflyEventStateRefreshEvent>(Apply);
    }

    public override void Dismiss()
    {
        base.Dismiss();
        this.UnfollowEvent<ButterflyEventOpenCommand>(Show);
        this.UnfollowEvent<ButterflyEventStateRefreshEvent>(Apply);
    }

    protected override void Build()
    {
        view.Card.Title.Label.SetLocalized("ButterflyGardenText");
        _clicks.Bind(view.Card.CloseButton, Close);
        _clicks.Bind(view.Card.Dim, Close);
        _clicks.Bind(view.ActionButton, Act);
        viewOperator!.OnStartedOpening += () =>
        {
            // Only a gift that is seen counts as shown: in the queue it may never have its turn.
            if (_butterfly.State == ButterflyState.Ready)
                _data.MarkAutoOpened();
            // Apply ignored the events that came while the popup was closed, so the present state
            // is fetched on opening.
            Apply(_butterfly.Snapshot());
        };
    }

    /// <summary>
    /// Waits its turn in the queue of popups instead of forcing itself open.
    /// </summary>
    void Show() => Open(forceOpen: false, queuePriority: 0);

    void Apply(ButterflyEventStateRefreshEvent butterfly)
    {
        if (!isOpen)
            return;
        foreach (var (color, flower) in view.Flowers)
        {
            flower.SetCount(_data.Data.GetCount(color));
            // Without an active colour the comparison is false for each flower, and all show their
            // resting picture.
            flower.SetActiveOpen(color == butterfly.ActiveColor);
            flower.ShowState(butterfly, Localization.GetText("ClaimText"));
        }
        view.Description.SetTextRtl(Localization.GetText(butterfly.State switch
        {
            ButterflyState.Catching => "ButterflyCatchingDescText",
            ButterflyState.Waiting => "ButterflyWaitingDescText",
            ButterflyState.Ready => "ButterflyReadyText",
            _ => "ButterflyIdleDescText",
        }).Fill(butterfly.CatchingMovesLeft));
        view.ActionButton.Get<Caption>()!.Label.SetLocalized(
            butterfly.State == ButterflyState.Ready ? "CollectText" : LeadsOn ? "PlayText" : "OkeyButtonText");
    }

    /// <summary>
    /// The pattern is tested as a whole before the &amp;&amp;, so both states need the menu. In a
    /// level, or while a butterfly is being caught, the button only closes the popup.
    /// </summary>
    bool LeadsOn => _butterfly.State is ButterflyState.Idle or ButterflyState.Waiting && _screens.CurrentScene == Scene.Menu;

    void Act()
    {
        if (_butterfly.State == ButterflyState.Ready)
        {
            Collect();
            return;
        }
        // Read before closing, so that the press does what the button's text promised.
        var leadsOn = LeadsOn;
        Close();
        if (leadsOn)
            this.SendEvent(new PlayCommand());
    }

    void Collect()
    {
        _uiSounds.PlayCoinGained();
        _sounds.PlayPrizeEnd();
        // Copied first, because TakeReadyReward sets the stored colour to None during the grant.
        var (color, id) = (_data.Data.ReadyRewardColor, _data.Data.ReadyRewardId);
        if (color == ButterflyColor.None)
            return;
        // With the default "coin:50", a golden butterfly gives one item of 50 coins, and the
        // source is butterfly_event_golden.
        var items = _config.GetRewards(color).Select(reward => _rewards.CreateRewardItemData(reward.Type, reward.Count)).ToList();
        var source = $"butterfly_event_{color.ToString().ToLowerInvariant()}";
        // Records from before there were ids have none.
        if (id == "")
            id = _data.Data.ReadyRewardId = QuasselRandom.GetHash(16);
        // The id marks the gift in the ledger. TakeReadyReward moves the colour from ready to
        // taken, keeps the id and saves, so the next load can check whether the ledger has that
        // mark.
        var isNew = _rewards.GrantOnce(ButterflyEventDataManager.Book, id, items, source, _data.TakeReadyReward);
        // A gift that was granted before, or one without items, has nothing to show: the round
        // ends without the rewards popup.
        if (!isNew || items.Count == 0)
        {
            _butterfly.ResetToIdle();
            return;
        }
        // The state stays Ready until the rewards popup closes, so an unlocked button would lead
        // into Collect again.
        view.SetActionButtonInteractable(false);
        _rewards.OpenRewardsPopup(new RewardClaimPopupModel
        {
            HeaderText = Localization.GetText("CongratsText"),
            RewardItems = items,
            OnChunkDelivered = _rewards.Deliver,
            OnClose = () =>
            {
                // The scene may have gone meanwhile, and the butterfly with it.
                if (!view.Exists())
                    return;
                view.SetActionButtonInteractable(true);
                // Its refresh event gives the button and the description their new texts.
                _butterfly.ResetToIdle();
            },
        });
    }
}
