/*
 * Two purchasers are taken from an order to the transactions their products deliver: one sends the
 * player to a browser, the other asks a store on the device. Open hands a purchaser two products
 * whose callback adds to the shared Delivered list, which the constructor empties. Browser
 * payments go over HTTP to the nested Provider, and its Status decides what the next answer says;
 * DeviceStore does the same with its static Error. Tests therefore set Status or Error first, then
 * act, then wait for the result before they compare it.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Net;
using System.Text;
using System.Threading;
using Tervin.Engine;
using Tervin.Platform.Store;
using Tervin.Quassel.Core;
using Tervin.Quassel.Monetization;
using Xunit;

namespace Velk.Tests.Sdk;

/// <summary>The two other ways to pay, against small copies of what stands behind them.</summary>
public sealed class OtherStoreTests : IDisposable
{
    /// <summary>
    /// Static, so shared between the instances that xUnit makes, one for each test; tests of one
    /// class run one after another, so emptying it in the constructor is enough.
    /// </summary>
    static readonly List<Transaction> Delivered = [];

    readonly Provider _provider = new();
    readonly ProgramRun _run;

    public OtherStoreTests()
    {
        Delivered.Clear();
        // Field initializers run before this body, so the provider already has an address to put
        // into the settings.
        _run = new ProgramRun(beforeStart: () =>
        {
            Resources.Register(nameof(ResourceData), new ResourceData
            {
                Canvas = new Template<Canvas>("Canvas"),
                LoadingBlocker = new Template<Shape>("Blocker"),
                SamsungIAP = new Template<DeviceStore>("Store"),
            });
            Resources.Register(nameof(QuasselData), new QuasselData
            {
                RussianStoreAddress = _provider.Address,
                RussianStoreShopID = "shop",
                RussianStoreSecretKey = "secret",
            });
        });
    }

    public void Dispose()
    {
        // The program ends before the server it asks, so nothing is sent to a closed address.
        _run.Dispose();
        _provider.Dispose();
    }

    [Fact]
    public void A_payment_is_made_in_the_browser_and_confirmed_on_the_way_back()
    {
        var (purchaser, outcomes) = (Open(new YooKassaPurchaser()), new List<IAPAttemptResult>());
        purchaser.BuyProduct("coins", outcomes.Add);
        // The page to open comes with the provider's first answer. Changing Status before that
        // would let the order itself be answered as paid.
        _run.WaitFor(() => _run.Host.Services.OpenedUrls.Count == 1);

        _provider.Status = "\"paid\":true,\"status\":\"succeeded\"";
        ComeBack();
        _run.WaitFor(() => outcomes.Count == 1);

        // Only the beginning is compared, because a user ID follows that the test does not fix.
        // The price of 14.99 is expected as 1499.
        Assert.StartsWith(
            """POST /v3/payments {"amount":{"value":"1499","currency":"RUB"},"capture":"True","confirmation":{"type":"redirect","url":""},"description":"coins","metadata":{"user_id":""" + "\"",
            _provider.Asked[0]);
        // HTTP Basic authentication: shop ID and key, joined by a colon, in Base64.
        Assert.Equal("Basic c2hvcDpzZWNyZXQ=", _provider.Authorization);
        Assert.Equal([new("coins", "p1", "", false, IAPAttemptResult.Succeeded)], Delivered);
        Assert.DoesNotContain("secret", _run.Log);
    }

    [Fact]
    public void What_is_paid_but_not_confirmed_in_time_is_delivered_once_by_restoring()
    {
        var (purchaser, outcomes, restored) = (Open(new YooKassaPurchaser()), new List<IAPAttemptResult>(), 0);
        purchaser.BuyProduct("coins", outcomes.Add);
        _run.WaitFor(() => _run.Host.Services.OpenedUrls.Count == 1);
        ComeBack();
        _run.WaitFor(() => outcomes.Count == 1);
        // The provider still says pending, so the attempt ends without a verdict, and the pause
        // must end with it.
        Assert.Equal((IAPAttemptResult.ExistingPurchasePending, false), (outcomes[0], AppPauseTracker.IsPaused));

        // No answer is no refusal.
        _provider.Status = null;
        // The answer is now plain text and not JSON. The callback has to come all the same, and
        // the payment must stay on record for the next try.
        purchaser.RestorePurchases(_ => restored++);
        _run.WaitFor(() => restored == 1);
        _provider.Status = "\"paid\":true";
        purchaser.RestorePurchases(_ => restored++);
        _run.WaitFor(() => restored == 2);
        // A third round, with the provider still saying paid, shows that a delivered payment is
        // not delivered again.
        purchaser.RestorePurchases(_ => restored++);
        _run.WaitFor(() => restored == 3);

        // Attempts that did not succeed can reach Delivered too, so they are filtered out before
        // counting.
        Assert.Equal([new("coins", "p1", "", false, IAPAttemptResult.Succeeded)], Delivered.Where(t => t.Result == IAPAttemptResult.Succeeded));
    }

    [Fact]
    public void What_was_paid_for_comes_also_when_it_is_offered_only_later()
    {
        // The player never comes back here, which leaves the payment open for the next purchaser
        // to find.
        Open(new YooKassaPurchaser()).BuyProduct("coins", null);
        _run.WaitFor(() => _run.Host.Services.OpenedUrls.Count == 1);
        _provider.Status = "\"paid\":true";

        // As after a restart without that offer.
        var asked = _provider.Asked.Count;
        var purchaser = new YooKassaPurchaser();
        // Coins are missing from this offer, so the paid order has no product whose callback could
        // take it.
        purchaser.Init([new TervinProduct("free", ProductType.Consumable, 0, Delivered.Add)]);
        _run.WaitFor(() => _provider.Asked.Count > asked);
        // The provider notes a request before it answers, so the answer may still be on its way.
        // Twenty rounds of 5 ms give a wrong delivery time to show.
        for (var i = 0; i < 20; i++)
        {
            _run.Host.Frames();
            Thread.Sleep(5);
        }
        Assert.Empty(Delivered);

        // A second Init on the same purchaser brings the coins, and with them the delivery that
        // was held back.
        Open(purchaser);
        _run.WaitFor(() => Delivered.Count > 0);
        Assert.Equal([new("coins", "p1", "", false, IAPAttemptResult.Succeeded)], Delivered);
    }

    [Fact]
    public void The_devices_own_store_tells_prices_in_its_currency_and_delivers()
    {
        var purchaser = Open(new SamsungPurchaser());
        // DeviceStore answers within the call, so no waiting is needed. Its price of 1200 replaces
        // the 14.99 given in Open.
        Assert.Equal((true, "KRW", 1200f, "1200.00 KRW"), (
            purchaser.Initialized, purchaser.Currency, purchaser.GetProductPrice("coins"), purchaser.GetProductPriceString("coins")));
        // The store lists this one at 0.00, and what costs nothing is not for sale.
        Assert.False(purchaser.IsProductAvailable("free"));

        purchaser.BuyProduct("coins", null);
        // Set only after Init, so that the refusal meets the payment and not the product list. The
        // error's text names the expected result.
        DeviceStore.Error = new SamsungError(-1, "PaymentDeclined");
        purchaser.BuyProduct("coins", null);

        Assert.Equal([IAPAttemptResult.Succeeded, IAPAttemptResult.PaymentDeclined], Delivered.Select(static transaction => transaction.Result));
    }

    static BasePurchaserController Open(BasePurchaserController purchaser)
    {
        purchaser.Init([
            new TervinProduct("coins", ProductType.Consumable, 14.99f, Delivered.Add),
            new TervinProduct("free", ProductType.Consumable, 0, Delivered.Add),
        ]);
        return purchaser;
    }

    void ComeBack()
    {
        _run.Host.Focus(false);
        // Focus must be lost first, or there would be no return for the purchaser to notice.
        _run.Host.Focus(true);
    }

    sealed class DeviceStore : Component, ISamsungStore
    {
        /// <summary>
        /// Static, because the program makes the component from a template and the test has no
        /// reference to it. Code 0 stands for success.
        /// </summary>
        public static SamsungError Error { get; set; } = new(0, "");

        /// <summary>
        /// Puts success back when the program ends, so a refusal does not leak into the next test.
        /// </summary>
        protected override void OnDestroyed() => Error = new(0, "");

        public void SetOperationMode(bool isTest)
        {
        }

        public void GetOwnedList(Action<SamsungError?, IReadOnlyList<string>> answered) => answered(Error, []);

        public void GetProductsDetails(Action<SamsungError?, IReadOnlyList<SamsungProduct>> answered) =>
            answered(Error, [new("coins", "1200", "KRW"), new("free", "0.00", "KRW")]);

        public void StartPayment(string productId, string passThroughParameter, Action<SamsungError?, SamsungPurchase> answered) =>
            answered(Error, new(productId, "s1"));
    }

    /// <summary>A payment provider on this computer.</summary>
    sealed class Provider : LocalServer
    {
        public List<string> Asked { get; } = [];

        public string? Authorization { get; private set; }

        /// <summary>What it says about the payment; nothing sends an answer that cannot be read.</summary>
        public volatile string? Status = "\"paid\":false,\"status\":\"pending\"";

        /// <summary>
        /// Ordering and asking later get the same answer with the same ID; only the part from
        /// Status differs.
        /// </summary>
        protected override void Answer(HttpListenerRequest request, HttpListenerResponse response)
        {
            Asked.Add($"{request.HttpMethod} {request.RawUrl} {new StreamReader(request.InputStream).ReadToEnd()}");
            Authorization = request.Headers["Authorization"];
            // Status is spliced in as bare JSON members, so it needs its own quotes and commas but
            // no braces: "paid":true closes the object after the description.
            var answer = Status == null
                ? "unavailable"
                : $$"""{"id":"p1","confirmation":{"confirmation_url":"https://pay.example/p1"},"description":"coins",{{Status}}}""";
            response.Close(Encoding.UTF8.GetBytes(answer), willBlock: true);
        }
    }
}
