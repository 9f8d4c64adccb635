/*
 * Drives purchases in a headless game program, from the request to the coins that arrive, and
 * through restarts and file trouble in between. Buy asks for a product, runs until the cover is up
 * and taps one of its buttons, while Purchase only asks and reports what was answered at once.
 * Between runs the tests put back, damage, lock or block the file at Book and then look at what
 * the next run delivers. Coins are compared with the balance that the constructor noted, and xUnit
 * makes a new instance, and so a new program, for every case.
 */
using System;
using System.IO;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Platform.Store;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Monetization;
using Tervin.Trellan.Items;
using Tervin.Trellan.Purchases;
using Tervin.Trellan.StandIns;
using Velk.Desktop;
using Xunit;

namespace Velk.Tests.Game.Economy;

public sealed class PurchaseTests : IDisposable
{
    const string Coins = "velk.coins1";
    const string NoAds = "velk.noads";

    readonly HeadlessProgram _program = new(Composition.Create());
    readonly int _coinsBefore;

    public PurchaseTests()
    {
        // The balance is read only after the start has run, so anything granted by then is not
        // taken for a purchase.
        _program.Host.Run(3);
        _coinsBefore = CoinsNow;
    }

    string Book => Path.Combine(_program.Folder, "test-purchases.json");

    /// <summary>What is granted and what has already been shown.</summary>
    static int CoinsNow => Get<ImmediateInventory>().Get<CoinInventoryItem>() + Get<FinalInventory>().Get<CoinInventoryItem>();

    public void Dispose() => _program.Dispose();

    /// <summary>
    /// The choice is the index of the button tapped on the cover: 0 pays and brings 500 coins, 1
    /// leaves the payment pending, 2 is declined and 3 cancels, and the last three bring nothing.
    /// </summary>
    [Theory]
    [InlineData(0, IAPAttemptResult.Succeeded, 500)]
    [InlineData(1, IAPAttemptResult.ExistingPurchasePending, 0)]
    [InlineData(2, IAPAttemptResult.PaymentDeclined, 0)]
    [InlineData(3, IAPAttemptResult.UserCancelled, 0)]
    public void The_game_waits_for_the_answer_and_delivers_what_is_paid(int choice, IAPAttemptResult expected, int coins)
    {
        var result = Buy(Coins, choice);

        Assert.Equal((expected, coins), (result, CoinsNow - _coinsBefore));
        // The game must go on as soon as the answer is in, while the cover itself may take a
        // little longer to go.
        Assert.False(App.IsHeld);
        _program.Host.Run(1);
        Assert.Null(Scenes.Find<Cover>());
    }

    [Fact]
    public void What_is_paid_later_is_delivered_and_shown_when_the_payment_comes()
    {
        Buy(Coins, choice: 1);
        // Nothing is run here, so the refusal has to come within the call itself.
        Assert.Equal(IAPAttemptResult.ExistingPurchasePending, Purchase(Coins));

        _program.Host.Run(31);

        // Two attempts were made for the same product, but only one purchase may be counted.
        Assert.Equal((500, 1), (CoinsNow - _coinsBefore, Purchaser.GetPurchaseCount()));
        // Nothing may be left as granted but not yet shown.
        Assert.Equal(0, Get<ImmediateInventory>().Get<CoinInventoryItem>());
    }

    [Fact]
    public void A_program_that_dies_around_a_purchase_delivers_it_once()
    {
        Buy(Coins, choice: 1);
        // Copied while the payment is pending, so this text knows of the purchase but not of its
        // delivery.
        var paid = File.ReadAllText(Book);

        // Paid while the program was away; then the store hears nothing of the delivery, twice.
        for (var i = 0; i < 3; i++)
        {
            // Putting the old copy back makes each new run find the purchase undelivered. A second
            // delivery would show as 1000 coins or a count of 2.
            _program.Restart(() => File.WriteAllText(Book, paid));
            _program.Host.Run(40);
            Assert.Equal((500, 1), (CoinsNow - _coinsBefore, Purchaser.GetPurchaseCount()));
        }
    }

    [Fact]
    public void A_book_that_is_out_of_reach_is_never_replaced_and_nothing_is_sold_meanwhile()
    {
        Buy(Coins, choice: 1);
        FileStream? scanner = null;
        // FileShare.None keeps everyone else from opening the file until the stream is disposed.
        _program.Restart(() => scanner = new FileStream(Book, FileMode.Open, FileAccess.ReadWrite, FileShare.None));
        _program.Host.Run(3);
        // A refusal is right here: starting with an empty book would forget the coins that are
        // still to be paid.
        Assert.Equal(IAPAttemptResult.NotInitialized, Purchase(NoAds));
        scanner!.Dispose();
        // The result does not matter. The attempt only gives the store an occasion to open now
        // that the file is free.
        Purchase(NoAds);
        _program.Host.Run(31);

        Assert.Equal((500, 1), (CoinsNow - _coinsBefore, Purchaser.GetPurchaseCount()));
        Assert.Equal(IAPAttemptResult.Succeeded, Buy(NoAds, choice: 0));
    }

    [Fact]
    public void A_book_that_makes_no_sense_is_kept_and_told()
    {
        Buy(Coins, choice: 1);
        // Without its last five characters the text is no longer a complete book.
        var damaged = File.ReadAllText(Book)[..^5];
        _program.Restart(() => File.WriteAllText(Book, damaged));
        _program.Host.Run(3);
        SavedFileFault? fault = null;
        // Nothing runs after this line, so a fault found during the start must reach a follower
        // who comes later.
        SavedFiles.Follow(found => fault = found);

        Assert.Equal((SavedFileFault.Damaged, damaged), (fault, File.ReadAllText(Book + ".corrupted")));
    }

    [Fact]
    public void A_purchase_that_could_not_be_written_down_was_not_made()
    {
        // A directory of this name stops a file from being written there for as long as it exists.
        var obstacle = Directory.CreateDirectory(Book + ".tmp");
        Assert.Equal(IAPAttemptResult.Unknown, Buy(Coins, choice: 0));
        obstacle.Delete();
        // This purchase has the book written again. Had the failed one stayed in memory, it would
        // be saved along with it and bring its coins after the restart.
        Buy(NoAds, choice: 0);
        _program.Restart();
        _program.Host.Run(4);
        Assert.Equal(0, CoinsNow - _coinsBefore);
    }

    [Fact]
    public void A_book_that_something_holds_for_a_moment_delays_a_purchase_but_no_picture()
    {
        // The lock ends with this statement. Buy returns null because the answer is still open
        // when the tap is over; it may only come once the file is free.
        using (new FileStream(Book + ".tmp", FileMode.Create, FileAccess.Write, FileShare.None))
            Assert.Null(Buy(Coins, choice: 0));
        _program.Host.Run(0.5);
        Assert.Equal(500, CoinsNow - _coinsBefore);
    }

    [Fact]
    public void What_was_bought_while_something_held_a_file_is_soon_for_sale_again()
    {
        // This time the obstacle is in the way of the preferences, not of the book.
        var obstacle = Directory.CreateDirectory(Path.Combine(_program.Folder, "preferences.before.tmp"));
        Buy(Coins, choice: 0);
        obstacle.Delete();
        _program.Host.Run(2);

        // A tuple is filled from left to right, so the second purchase is made before the coins
        // are counted: 2 x 500 = 1000.
        Assert.Equal((IAPAttemptResult.Succeeded, 1000), (Buy(Coins, choice: 0), CoinsNow - _coinsBefore));
    }

    [Fact]
    public void However_much_is_bought_at_another_computer_nothing_from_here_is_handed_over_again()
    {
        Buy(Coins, choice: 0);
        var here = Preferences.GetText("IAP.PaidHere");
        // A hundred transactions with the ids 0 to 99 go past the store straight to PaidGoods. The
        // preference is then set back to its value right after the one purchase made here, which
        // must not be delivered again.
        for (var i = 0; i < 100; i++)
            Get<PaidGoods>().Give(new Transaction(Coins, $"{i}", "", IsRestored: false, IAPAttemptResult.Succeeded), static _ => "");
        Preferences.Set("IAP.PaidHere", here);
        _program.Restart();
        _program.Host.Run(3);
        Assert.Equal(500, CoinsNow - _coinsBefore);
    }

    [Fact]
    public void What_a_run_cannot_keep_is_delivered_at_the_next_start()
    {
        SavedFiles.AreKept = false;
        Buy(Coins, choice: 0);

        _program.Restart();
        _program.Host.Run(4);

        Assert.Equal((500, 1), (CoinsNow - _coinsBefore, Purchaser.GetPurchaseCount()));
    }

    [Fact]
    public void A_store_that_did_not_answer_at_the_start_opens_for_the_next_attempt()
    {
        // Set as part of the restart, so that the obstacle is already there when the new run first
        // turns to the store.
        _program.Restart(static () => LocalStore.Obstacle = StoreFailure.PurchasingUnavailable);
        _program.Host.Run(3);
        LocalStore.Obstacle = null;
        // This attempt is still refused, but the store must be open a moment later.
        Assert.Equal(IAPAttemptResult.NotInitialized, Purchase(Coins));
        _program.Host.Run(0.1);

        Assert.Equal((IAPAttemptResult.Succeeded, 500), (Buy(Coins, choice: 0), CoinsNow - _coinsBefore));
        Assert.True(Purchaser.IsProductAvailable("velk.endlessoffer1"));
    }

    [Fact]
    public void Lasting_goods_are_bought_once_and_come_back_when_restored()
    {
        Assert.Equal(IAPAttemptResult.Succeeded, Buy(NoAds, choice: 0));
        Assert.True(UserData.HasPermanentNoAds());
        Assert.Equal(IAPAttemptResult.DuplicateTransaction, Purchase(NoAds));

        // Only the game forgets the goods. The store still knows the purchase, so restoring brings
        // them back without a second one.
        UserData.RevokeNoAds();
        // Starts as a failure, so a callback that never comes cannot pass for success.
        var restored = RestorePurchasesResult.NoConnection;
        Purchaser.RestorePurchases(result => restored = result);

        Assert.Equal((RestorePurchasesResult.Succeeded, true, 1), (restored, UserData.HasPermanentNoAds(), Purchaser.GetPurchaseCount()));
    }

    /// <summary>
    /// Looked up on each call and not kept, because a restart replaces the objects of the run
    /// before.
    /// </summary>
    static T Get<T>() => Scenes.Find<Viewer>()!.Resolve<T>();

    /// <summary>
    /// Gives null if the answer has not come by the time BuyProduct returns.
    /// </summary>
    static IAPAttemptResult? Purchase(string product)
    {
        IAPAttemptResult? outcome = null;
        Purchaser.BuyProduct(product, result => outcome = result);
        return outcome;
    }

    /// <summary>
    /// Expects the cover to appear and fails if the game is not held meanwhile. The result is null
    /// if the tap alone does not settle the purchase.
    /// </summary>
    IAPAttemptResult? Buy(string product, int choice)
    {
        IAPAttemptResult? outcome = null;
        Purchaser.BuyProduct(product, result => outcome = result);
        _program.Host.Run(0.5);
        Assert.True(App.IsHeld);
        _program.Host.Tap(Scenes.Find<Cover>()!.Object.AllInChildren<Button>()[choice]);
        return outcome;
    }
}
