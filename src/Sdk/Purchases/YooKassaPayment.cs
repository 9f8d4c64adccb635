using System;
using System.Text.Json;

namespace Tervin.Quassel.Monetization;

/// <summary>What the payment provider says about a payment.</summary>
/// <param name="Description">The product, as it was named when the payment was created.</param>
/// <param name="ConfirmationUrl">The page on which the player pays.</param>
sealed record YooKassaPayment(string Id, bool IsPaid, string Description, string Status, string ConfirmationUrl)
{
    /// <summary>The payment in an answer; none in one that cannot be read.</summary>
    public static YooKassaPayment? Read(ReadOnlyMemory<byte> answer)
    {
        try
        {
            using var document = JsonDocument.Parse(answer);
            var payment = document.RootElement;
            if (payment.ValueKind != JsonValueKind.Object)
                return null;
            var confirmationUrl = payment.TryGetProperty("confirmation", out var confirmation) ? TextOf(confirmation, "confirmation_url") : "";
            var isPaid = payment.TryGetProperty("paid", out var paid) && paid.ValueKind == JsonValueKind.True;
            return new YooKassaPayment(TextOf(payment, "id"), isPaid, TextOf(payment, "description"), TextOf(payment, "status"), confirmationUrl);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    static string TextOf(JsonElement parent, string name) =>
        parent.ValueKind == JsonValueKind.Object && parent.TryGetProperty(name, out var text) && text.ValueKind == JsonValueKind.String
            ? text.GetString()!
            : "";
}
