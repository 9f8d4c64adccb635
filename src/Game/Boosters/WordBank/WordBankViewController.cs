/*
 * Answers WordBankOpenCommand with the bank's popup and lets the player collect a full bank, once
 * or doubled by a video. Build fills the view from the tracker, the config and, where there is
 * one, the level session. Both buttons end in Collect, which makes the items from the configured
 * reward and has the tracker grant them before the gift popup opens. Closing that popup closes
 * this one too.
 */
using System.Collections.Generic;
using System.Linq;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Monetization;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Look;
using Tervin.Trellan.Popups;
using Tervin.Trellan.Rewards;
using Tervin.Trellan.Texts;
using Velk.Board.Session;

namespace Velk.Boosters.WordBank;

/// <summary>Opens the bank, and its gift when it is full.</summary>
public sealed class WordBankViewController : BasePopupController<WordBankView>, IInitializable
{
    const int QueuePriority = 1;
    const float GiftScale = 0.2f;

    [Resolve] readonly WordBankTracker _tracker = null!;
    [Resolve] readonly WordBankConfig _config = null!;
    [Resolve] readonly WordBankViewConfig _viewConfig = null!;
    /// <summary>
    /// Optional: without a level session the list of words is empty.
    /// </summary>
    [Resolve(false)] readonly ILevelSessionSummary? _session;
    [Resolve] readonly RewardsController _rewardsController = null!;
    [Resolve] readonly GiftBox.PurpleStaticFactory _staticGiftBoxFactory = null!;
    [Resolve] readonly GiftBox.PurpleFactory _animatedGiftBoxFactory = null!;
    [Resolve] readonly ButtonClicks _clicks = null!;
    [Resolve] readonly VideoNotice _notice = null!;

    /// <summary>
    /// Kept for GetExtraOpenParameters, so it must be set before Open.
    /// </summary>
    WordBankOpenCommand? _command;

    protected override string ScreenName => "word_bank";

    protected override string[] LayoutIgnoredItems => [LayoutKeys.Currency];

    protected override bool hasSafeArea => true;

    public void Initialize() => this.FollowEvent<WordBankOpenCommand>(Show);

    public override void Dismiss()
    {
        base.Dismiss();
        this.UnfollowEvent<WordBankOpenCommand>(Show);
    }

    protected override Dictionary<string, object?> GetExtraOpenParameters() =>
        new() { ["source"] = _command?.Source, ["entry_screen"] = _command?.EntryScreen };

    protected override void Build()
    {
        _clicks.Bind(view.Card.CloseButton, Close);
        view.Card.Dim.Tapped += Close;
        _clicks.Bind(view.CollectButton, () => Collect(1));
        _clicks.Bind(view.DoubleRewardsButton, WatchForDouble);

        var collect = Localization.GetText("CollectText");
        view.CollectButton.Get<Caption>()!.Text = collect;
        view.DoubleRewardsButton.Get<Caption>()!.Text = collect + " X2";
        view.Motto.SetLocalized("ExtraWordsHeader");
        view.WordsTitle.SetLocalized("HippoBankPopupText");
        // 18 of 25 leaves 7. It can be zero or less once the bank is full, when the other text is
        // chosen.
        var left = _tracker.ObjectiveTarget - _tracker.Progress;
        view.Description.SetTextRtl(Localization.GetText(_tracker.IsReadyToCollect ? "HippoBankFullText" : "HippoBankMenuPopupText").Fill(left));

        var words = _session?.BonusWords ?? [];
        view.Arrange(hasWords: !_viewConfig.ShowMenuTitle && words.Count > 0, _tracker.IsReadyToCollect);
        view.SetProgress(_tracker.Progress, _tracker.ObjectiveTarget);
        view.SetWords(words);
        _staticGiftBoxFactory.Spawn(view.Gift).Transform.Scale = new(GiftScale);
    }

    void Show(WordBankOpenCommand command)
    {
        _command = command;
        // A full bank counts as seen however it was opened, by button too. The tracker clears this
        // mark when a gift is collected.
        if (_tracker.IsReadyToCollect)
            _tracker.MarkAutoOpened();
        Open(forceOpen: false, QueuePriority);
    }

    // While the video is asked for neither button collects: one gift, whatever is pressed meanwhile.
    void WatchForDouble()
    {
        AllowButtons(false);
        Ads.RewardedInter.Show(WordBank.Screen, "double", result =>
        {
            // The popup may have closed while the video ran. Nothing is collected then, and the
            // bank stays full.
            if (!isOpen)
                return;
            // Whatever the result, the buttons come back first, so that after a failed video the
            // single gift can still be taken.
            AllowButtons(true);
            if (result == RewardedAttemptResult.Success)
                Collect(2);
            else
                _notice.Explain(result);
        });
    }

    void AllowButtons(bool allowed) => view.CollectButton.interactable = view.DoubleRewardsButton.interactable = allowed;

    void Collect(int times)
    {
        // The multiplier applies to each reward's count: 3 becomes 6 when doubled.
        var items = RewardStringParser.Parse(_config.Reward)
            .Select(reward => _rewardsController.CreateRewardItemData(reward.Type, reward.Count * times)).ToList();
        // The order matters: with no items the tracker isn't asked, so the words aren't spent on
        // an empty gift.
        if (items.Count == 0 || !_tracker.Collect(items))
        {
            Close();
            return;
        }
        // A bank can still be full after a gift: 52 words less 25 leave 27. Another press would
        // then collect the next gift behind this popup.
        AllowButtons(false);
        // By now the tracker has granted the gift and taken its words off; this popup passes the
        // chunks on to Deliver.
        _rewardsController.OpenGiftPopup(new GiftClaimPopupModel
        {
            RewardItems = items,
            GiftBoxBase = _animatedGiftBoxFactory.Spawn(view.Gift),
            OnChunkDelivered = _rewardsController.Deliver,
            OnClose = Close,
        });
    }
}
