/*
 * Checks how prices are written for a currency code: where the symbol stands, which separators are
 * used and how many decimals appear. It also covers amounts without a symbol and the lists of
 * symbols and separators.
 */
using System.Linq;
using Tervin.Trellan.Purchases;
using Xunit;

namespace Velk.Tests.Toolkit.Purchases;

public sealed class CurrencyPriceFormatTests
{
    /// <summary>
    /// The code may be in small letters, as "eur" shows. Yen, won, forint and Chilean peso get no
    /// decimals. An unknown, empty or null code makes the call return false and leaves the text
    /// null.
    /// </summary>
    [Theory]
    [InlineData("USD", 1234.5f, "$1,234.50")]
    [InlineData("eur", 1234.5f, "1.234,50 €")]
    [InlineData("JPY", 160, "¥160")]
    [InlineData("KRW", 1200, "₩1,200")]
    [InlineData("HUF", 1490, "1 490 Ft")]
    [InlineData("CHF", 1234.5f, "CHF 1'234.50")]
    [InlineData("ZAR", 19.99f, "R19,99")]
    [InlineData("PKR", 250, "Rs 250.00")]
    [InlineData("CLP", 4990, "$4.990")]
    [InlineData("XYZ", 1, null)]
    [InlineData("", 1, null)]
    [InlineData(null, 1, null)]
    public void A_price_is_written_as_in_its_country(string? currency, float amount, string? expected)
    {
        Assert.Equal(expected != null, CurrencyPriceFormat.TryFormat(currency, amount, out var text));
        Assert.Equal(expected, text);
    }

    /// <summary>
    /// Unlike TryFormat, this gives an answer for an unknown code too: grouping by comma and two
    /// decimals after a point.
    /// </summary>
    [Theory]
    [InlineData("EUR", 4.5f, "4,50")]
    [InlineData("XYZ", 1234.5f, "1,234.50")]
    public void An_amount_can_stand_without_its_symbol(string currency, float amount, string expected) =>
        Assert.Equal(expected, CurrencyPriceFormat.AmountText(currency, amount));

    [Fact]
    public void Symbols_and_separators_come_in_the_order_of_the_table()
    {
        Assert.Equal((29, "$", "CHF"), (CurrencyPriceFormat.AllSymbols.Count, CurrencyPriceFormat.AllSymbols[0], CurrencyPriceFormat.AllSymbols.Last()));
        Assert.Equal([".", ",", " ", "'"], CurrencyPriceFormat.AllSeparators);
    }
}
