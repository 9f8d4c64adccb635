using System;
using System.Globalization;
using System.Text;
using System.Text.Json;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;

namespace Tervin.Quassel.Monetization;

/// <summary>Speaks to the payment provider. The secret key goes into one header and nowhere else.</summary>
static class YooKassaClient
{
    const double TimeLimit = 3;

    /// <summary>Whether somebody has set up an account with the provider.</summary>
    public static bool IsConfigured => QuasselData.Instance is { RussianStoreAddress: not "", RussianStoreShopID: not "", RussianStoreSecretKey: not "" };

    /// <param name="productId">What is bought.</param>
    /// <param name="roubles">What it costs.</param>
    public static WebRequest CreatePayment(string productId, decimal roubles)
    {
        var request = Ask("/v3/payments", "POST");
        request.TimeLimit = TimeLimit;
        // The same key twice would be the same payment.
        request.Headers["Idempotence-Key"] = Guid.NewGuid().ToString();
        request.Body = JsonSerializer.SerializeToUtf8Bytes(new
        {
            amount = new { value = roubles.ToString("0.##", CultureInfo.InvariantCulture), currency = YooKassaPurchaser.Roubles },
            capture = "True",
            confirmation = new { type = "redirect", url = "" },
            description = productId,
            metadata = new { user_id = UserIdentification.GetID() ?? "" },
        });
        return request;
    }

    public static WebRequest ReadPayment(string paymentId)
    {
        var request = Ask("/v3/payments/" + Uri.EscapeDataString(paymentId), "GET");
        request.TimeLimit = TimeLimit;
        return request;
    }

    static WebRequest Ask(string path, string method)
    {
        var account = QuasselData.Instance;
        var credentials = Encoding.Latin1.GetBytes($"{account.RussianStoreShopID}:{account.RussianStoreSecretKey}");
        return new WebRequest(account.RussianStoreAddress.TrimEnd('/') + path, method)
        {
            Headers = { ["Authorization"] = "Basic " + Convert.ToBase64String(credentials) },
        };
    }
}
