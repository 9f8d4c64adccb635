using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.General;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Items;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Levels;
using Tervin.Trellan.Rewards;
using Velk.Economy.Shop;

namespace Velk.Economy.CoinButton;

/// <summary>Keeps the coins on the screen up to date and leads to the shop, also when the player wants more than they can pay.</summary>
public sealed class ShopButtonViewController : ViewController<ShopButtonView>, IInitializable, IDismissible
{
    const string Source = "shop_button";
    const float ShakeTime = 0.35f;
    const float ShakeWidth = 12;
    const int ShakeVibrato = 14;

    [Resolve] readonly IButtonLayoutController _layout = null!;
    [Resolve] readonly FinalInventory _inventory = null!;
    [Resolve] readonly RewardHolderManager _holders = null!;
    [Resolve] readonly ButtonClicks _clicks = null!;
    [Resolve] readonly PopupStack _popups = null!;
    [Resolve(false)] readonly InteractionManager? _interaction;

    Tween? _shake;

    public void Initialize()
    {
        _inventory.AddListener<CoinInventoryItem>(ShowCoins);
        this.FollowEvent<InsufficientFundsEvent>(Shake);
        if (_layout.isOpen)
            Open(_layout.ViewController, _layout.TopLeftButtonHolder);
    }

    public void Dismiss()
    {
        _inventory.RemoveListener<CoinInventoryItem>(ShowCoins);
        this.UnfollowEvent<InsufficientFundsEvent>(Shake);
        _shake?.Kill();
    }

    protected override void Build()
    {
        var (icon, counter) = (view.CoinIcon, view.Object);
        view.Button.ResetAllListeners();
        _clicks.Bind(view.Button, Press);
        view.SetCoinAmount(_inventory.Get<CoinInventoryItem>());
        viewOperator!.OnStartedOpening += () => _holders.AssignHolder(RewardType.Coin, icon, counter);
        viewOperator.OnCompletedClosing += () => _holders.RemoveHolder(RewardType.Coin, icon);
    }

    void ShowCoins(int diff, int amount)
    {
        if (isOpen)
            view.SetCoinAmount(amount);
    }

    // Where it shines above a popup it belongs to that, and not to a level that is over.
    void Press()
    {
        if (_popups.HasOpenPopup || _interaction?.IsBlocked(InteractionGroup.UI) != true)
            OpenShop(Source);
    }

    // However often it is asked in the meantime, the shop opens once.
    void Shake(InsufficientFundsEvent shortage)
    {
        if (!isOpen)
            return;
        _shake?.Kill();
        view.Transform.AnchoredPosition = default;
        _shake = view.Transform.PunchPlace(new(ShakeWidth, 0), ShakeTime, ShakeVibrato).OnComplete(() => OpenShop(shortage.Source));
    }

    void OpenShop(string source) => this.SendEvent(new ShopOpenCommand(source));
}
