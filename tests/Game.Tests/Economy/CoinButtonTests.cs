/*
 * Checks the coin button in a played level: events about missing coins open the shop after a short
 * delay, and the counter shows the balance.
 */
using Tervin.Engine;
using Tervin.Trellan.Items;
using Tervin.Trellan.Look;
using Velk.Economy.CoinButton;
using Velk.Economy.Shop;
using Velk.Tests.Game.Board;
using Xunit;

namespace Velk.Tests.Game.Economy;

public sealed class CoinButtonTests
{
    [Fact]
    public void Who_has_too_few_coins_is_led_to_the_shop_once_however_often_they_try()
    {
        using var level = new PlayedLevel();
        var (host, button) = (level.Program.Host, level.Get<ShopButtonViewController>());
        button.SendEvent(new InsufficientFundsEvent("hint"));
        host.Run(0.2);
        button.SendEvent(new InsufficientFundsEvent("magnet"));
        // Half a second after the first event the shop is still closed. It opens within the next
        // second, and once closed it must not return for the second event.
        host.Run(0.3);
        Assert.Null(Scenes.Find<ShopView>());
        host.Run(1);

        Assert.NotNull(Scenes.Find<ShopView>());
        Scenes.Find<ShopView>()!.CloseButton.OnSubmit();
        host.Run(1);
        Assert.Null(Scenes.Find<ShopView>());
    }

    [Fact]
    public void The_counter_follows_the_coins()
    {
        using var level = new PlayedLevel();
        level.Get<FinalInventory>().Add<CoinInventoryItem>(1000);

        // The player starts with 250 coins, and a narrow no-break space separates the thousands.
        Assert.Equal("1\u202F250", Scenes.Find<ShopButtonView>()!.Object.GetInChildren<Counter>()!.Text);
    }
}
