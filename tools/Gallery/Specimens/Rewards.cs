/*
 * Plays reward popups over a coin counter, again and again. Build draws the place and the counter,
 * then opens the services, which fill the Resolve fields and call Initialize; _coins must exist by
 * then. Initialize sets the coins and starts Show, which parses Items, grants them and passes them
 * to the subclass's Open. CardWithRewards opens a card there and GiftWithRewards a gift box. Both
 * hand over ShowAgain as OnClose, which starts the next round one second after closing.
 */
using System.Linq;
using Tervin.Engine;
using Tervin.Palvo.Inventory;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Items;
using Tervin.Trellan.Look;
using Tervin.Trellan.Rewards;

namespace Velk.Gallery.Specimens;

/// <summary>Rewards on their way into a coin counter. They come again when all have arrived.</summary>
abstract class Rewards : Specimen, IInitializable
{
    [Resolve] readonly RewardsController _rewards = null!;
    [Resolve] readonly RewardHolderManager _holders = null!;
    [Resolve] readonly FinalInventory _inventory = null!;

    Counter _coins = null!;

    /// <summary>When somebody taps to collect.</summary>
    protected virtual double Tap => 100;

    /// <summary>
    /// A type and a count joined by a colon, with a bar between rewards: coin:50|hint:1 gives two
    /// of them.
    /// </summary>
    protected abstract string Items { get; }

    /// <summary>
    /// Can be read only after Build has made the counter.
    /// </summary>
    protected Transform Stage => _coins.Object.Parent!.Transform;

    public sealed override void Build(Ui ui)
    {
        ui.Place(Sceneries.Canyon);
        _coins = ui.Column().Counter(Icons.Coin).At(Corner.TopLeft, 10, -30);
        ProgramServices.Open(new Services(this));
    }

    public void Initialize()
    {
        // Adds the difference, so the count ends at 1250 whatever was there: from 1500 it adds
        // -250.
        _inventory.Add<CoinInventoryItem>(1250 - _inventory.Get<CoinInventoryItem>());
        // Added after the correction above and so not told of it, which is why the first number is
        // written by hand below.
        _inventory.AddListener<CoinInventoryItem>((_, coins) => ShowCoins(coins));
        _holders.AssignHolder(RewardType.Coin, _coins.Icon.Transform, _coins.Object);
        ShowCoins(1250);
        Show();
    }

    protected abstract void Open(RewardsController rewards, RewardItemData[] items);

    void Show()
    {
        var items = RewardStringParser.Parse(Items).Select(static item => new RewardItemData(item.Type, item.Count)).ToArray();
        // The grant comes before the popup opens; Deliver follows later, chunk by chunk, from the
        // popup's own callback.
        foreach (var item in items)
            _rewards.GrantImmediate(item, "gallery");
        Open(_rewards, items);
        // Presses the claim button in place of a player, and does nothing if no popup stands by
        // then. The default Tap of 100 lies far beyond the Seconds of each specimen, so only
        // RewardFlight gets to see its tap.
        Tweens.Call(Tap, static () => Scenes.Find<BaseRewardPopupView>()?.ClaimButton.OnSubmit());
    }

    protected void ShowAgain() => Tweens.Call(1, Show);

    void ShowCoins(int coins) => _coins.Text = AmountText.Format(coins);

    /// <summary>The few services of a game that rewards need.</summary>
    sealed class Services(Rewards specimen) : ScriptableObjectInstaller
    {
        public override void Install(Context context)
        {
            context.Register<ImmediateInventory>().FromNew().NonLazy();
            context.Register<FinalInventory>().FromNew();
            context.Register<ConsoleLogger>().FromNew().To<ItemLogger>(FirebaseLogger.Id);
            context.Register<GrantLedger>().FromNew();
            RewardsInstaller.AddTo(context);
            // Registers the specimen that already exists, not a new one, so that Initialize runs
            // on the object that holds _coins.
            context.Register<Rewards>().FromInstance(specimen).NonLazy();
        }
    }
}

/// <summary>Rewards on a card, with texts of the game.</summary>
abstract class CardWithRewards : Rewards
{
    /// <summary>
    /// Title and Text are keys for Localization, not the words that appear.
    /// </summary>
    protected abstract string Title { get; }

    protected abstract string Text { get; }

    public override double Seconds => 5.5;

    protected sealed override void Open(RewardsController rewards, RewardItemData[] items) => rewards.OpenRewardsPopup(new RewardClaimPopupModel
    {
        HeaderText = Localization.GetText(Title),
        BodyText = Localization.GetText(Text),
        RewardItems = items,
        OnChunkDelivered = rewards.Deliver,
        OnClose = ShowAgain,
    });
}

sealed class OneReward : CardWithRewards
{
    protected override string Title => "CongratsText";

    protected override string Text => "HippoBankFullText";

    protected override string Items => "coin:250";
}

sealed class FourRewards : CardWithRewards
{
    protected override string Title => "MissionCenterStageCompletedText";

    protected override string Text => "CompletedLowerText";

    protected override string Items => "coin:500|hint:5|magnet_hint:3|rocket:10";
}

sealed class SevenRewards : CardWithRewards
{
    protected override string Title => "CongratsText";

    protected override string Text => "WordTrailCompletedText";

    protected override string Items => "coin:500|hint:5|magnet_hint:3|rocket:10|xp:50|double_trail:120|endless_offer:15";
}

/// <summary>A gift box that opens.</summary>
abstract class GiftWithRewards : Rewards
{
    [Resolve] readonly GiftBox.PurpleFactory _boxes = null!;

    protected override string Items => "coin:50|hint:1|magnet_hint:1";

    protected sealed override void Open(RewardsController rewards, RewardItemData[] items)
    {
        // Each round spawns a box of its own and hands it to the popup in the model. It starts at
        // a fifth of its size, 300 below its anchor.
        var box = _boxes.Spawn(Stage);
        box.Transform.Scale = new(0.2f, 0.2f, 1);
        box.Transform.AnchoredPosition = new(0, -300);
        rewards.OpenGiftPopup(new GiftClaimPopupModel
        {
            HeaderText = Localization.GetText("CongratsText"),
            BodyText = Localization.GetText("ButterflyReadyText"),
            GiftBoxBase = box,
            RewardItems = items,
            OnChunkDelivered = rewards.Deliver,
            OnClose = ShowAgain,
        });
    }
}

/// <summary>
/// This and the next two specimens differ only in Seconds: 1.1, 2.1 and 4 are three moments of the
/// same opening.
/// </summary>
sealed class GiftLanded : GiftWithRewards
{
    public override double Seconds => 1.1;
}

sealed class GiftOpening : GiftWithRewards
{
    public override double Seconds => 2.1;
}

sealed class GiftOpen : GiftWithRewards
{
    public override double Seconds => 4;
}

/// <summary>What was given flies into its counter.</summary>
sealed class RewardFlight : GiftWithRewards
{
    /// <summary>
    /// Counted from the tap, here 4 + 1.9 = 5.9, so a change of Tap moves it along.
    /// </summary>
    public override double Seconds => Tap + 1.9;

    /// <summary>
    /// The same moment at which GiftOpen shows its box, so the tap meets an open one.
    /// </summary>
    protected override double Tap => 4;
}
