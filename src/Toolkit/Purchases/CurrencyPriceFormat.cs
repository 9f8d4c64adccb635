/*
 * Turns float amounts into price text from a table that gives each ISO currency code its symbol,
 * the symbol's place and spacing, and its number separators. The lookups go through TryGetSpec:
 * TryFormat then writes number and symbol together and fails for an unknown code, while AmountText
 * writes the number alone and falls back to a neutral style. The table and the lists of distinct
 * symbols and separators are built once by static initialisers, which run from top to bottom, so
 * their order in the class matters.
 */
using System.Collections.Generic;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Linq;

namespace Tervin.Trellan.Purchases;

/// <summary>How prices are written in the countries that use a currency.</summary>
public static class CurrencyPriceFormat
{
    /// <summary>
    /// These four must stand above _specs, whose initialiser copies the references; placed below
    /// it, they would still be null when the table is filled.
    /// </summary>
    static readonly NumberFormatInfo _usNumbers = Numbers(".", ",");
    static readonly NumberFormatInfo _euNumbers = Numbers(",", ".");
    static readonly NumberFormatInfo _spacedNumbers = Numbers(",", " ");
    static readonly NumberFormatInfo _swissNumbers = Numbers(".", "'");

    /// <summary>
    /// Keys are written in capitals because TryGetSpec raises the code before looking it up. A code
    /// entered twice would not throw: the indexer lets the later entry replace the earlier one.
    /// </summary>
    static readonly OrderedDictionary<string, CurrencySpec> _specs = new()
    {
        ["USD"] = Prefix("$", _usNumbers),
        ["CAD"] = Prefix("$", _usNumbers),
        ["AUD"] = Prefix("$", _usNumbers),
        ["NZD"] = Prefix("$", _usNumbers),
        ["SGD"] = Prefix("$", _usNumbers),
        ["HKD"] = Prefix("$", _usNumbers),
        ["MXN"] = Prefix("$", _usNumbers),
        ["TWD"] = Prefix("NT$", _usNumbers, wholeNumber: true),
        ["GBP"] = Prefix("£", _usNumbers),
        ["JPY"] = Prefix("¥", _usNumbers, wholeNumber: true),
        ["CNY"] = Prefix("¥", _usNumbers),
        ["INR"] = Prefix("₹", _usNumbers),
        ["KRW"] = Prefix("₩", _usNumbers, wholeNumber: true),
        ["PHP"] = Prefix("₱", _usNumbers),
        ["NGN"] = Prefix("₦", _usNumbers),
        ["MYR"] = Prefix("RM", _usNumbers),
        ["PKR"] = PrefixSpaced("Rs", _usNumbers),
        ["ILS"] = Suffixed("₪", _usNumbers),
        ["TRY"] = Suffixed("TL", _euNumbers),
        ["EUR"] = Suffixed("€", _euNumbers),
        ["RON"] = Suffixed("lei", _euNumbers),
        ["AZN"] = Suffixed("₼", _euNumbers),
        ["DKK"] = Suffixed("kr.", _euNumbers),
        ["ISK"] = Suffixed("kr.", _euNumbers, wholeNumber: true),
        ["VND"] = Suffixed("₫", _euNumbers, wholeNumber: true),
        ["BRL"] = PrefixSpaced("R$", _euNumbers),
        ["ARS"] = PrefixSpaced("$", _euNumbers),
        ["UYU"] = PrefixSpaced("$", _euNumbers),
        ["COP"] = PrefixSpaced("$", _euNumbers, wholeNumber: true),
        ["CLP"] = Prefix("$", _euNumbers, wholeNumber: true),
        ["IDR"] = Prefix("Rp", _euNumbers, wholeNumber: true),
        ["PLN"] = Suffixed("zł", _spacedNumbers),
        ["CZK"] = Suffixed("Kč", _spacedNumbers),
        ["HUF"] = Suffixed("Ft", _spacedNumbers, wholeNumber: true),
        ["RUB"] = Suffixed("₽", _spacedNumbers),
        ["UAH"] = Suffixed("грн", _spacedNumbers),
        ["GEL"] = Suffixed("₾", _spacedNumbers),
        ["KZT"] = Suffixed("₸", _spacedNumbers),
        ["SEK"] = Suffixed("kr", _spacedNumbers),
        ["NOK"] = Suffixed("kr", _spacedNumbers),
        ["ZAR"] = Prefix("R", _spacedNumbers),
        ["CHF"] = PrefixSpaced("CHF", _swissNumbers),
    };

    /// <summary>
    /// Read from _specs, so it has to stay below it. Symbols shared by several currencies, such as
    /// "$", appear once.
    /// </summary>
    public static IReadOnlyList<string> AllSymbols { get; } = [.. _specs.Values.Select(static spec => spec.Symbol).Distinct()];

    /// <summary>
    /// The four number styles overlap, so this comes down to point, comma, space and apostrophe.
    /// </summary>
    public static IReadOnlyList<string> AllSeparators { get; } =
        [.. _specs.Values.SelectMany(static spec => new[] { spec.Numbers.NumberDecimalSeparator, spec.Numbers.NumberGroupSeparator }).Distinct()];

    public static bool TryFormat(string? currencyCode, float amount, [NotNullWhen(true)] out string? text)
    {
        // Format never returns null, so a null text means exactly that the code is unknown.
        text = TryGetSpec(currencyCode, out var spec) ? spec.Format(amount) : null;
        return text != null;
    }

    /// <param name="currencyCode">The ISO code, in capitals or not.</param>
    /// <param name="spec">How prices are written in it.</param>
    public static bool TryGetSpec(string? currencyCode, out CurrencySpec spec)
    {
        // Assigned first because the check below may stop before the lookup. After a false result
        // the spec is empty, with null Symbol and Numbers, and must not be used.
        spec = default;
        // The invariant form keeps "inr" from turning into "İNR" on a Turkish system, which would
        // miss the table.
        return !string.IsNullOrEmpty(currencyCode) && _specs.TryGetValue(currencyCode.ToUpperInvariant(), out spec);
    }

    /// <summary>
    /// For 1234.5, "EUR" gives "1.234,50", and an unknown or empty code gives "1,234.50".
    /// </summary>
    public static string AmountText(string? currencyCode, float amount) =>
        TryGetSpec(currencyCode, out var spec) ? spec.Number(amount) : amount.ToString("N2", CultureInfo.InvariantCulture);

    static CurrencySpec Prefix(string symbol, NumberFormatInfo numbers, bool wholeNumber = false) =>
        new(symbol, Suffix: false, Space: false, wholeNumber, numbers);

    static CurrencySpec PrefixSpaced(string symbol, NumberFormatInfo numbers, bool wholeNumber = false) =>
        new(symbol, Suffix: false, Space: true, wholeNumber, numbers);

    static CurrencySpec Suffixed(string symbol, NumberFormatInfo numbers, bool wholeNumber = false) =>
        new(symbol, Suffix: true, Space: true, wholeNumber, numbers);

    static NumberFormatInfo Numbers(string decimals, string groups)
    {
        // The invariant format is read-only, so a clone is needed before the separators can be
        // set. Everything else stays invariant, including groups of three digits: 100000 in INR
        // becomes "₹100,000.00".
        var numbers = (NumberFormatInfo)CultureInfo.InvariantCulture.NumberFormat.Clone();
        numbers.NumberDecimalSeparator = decimals;
        numbers.NumberGroupSeparator = groups;
        return numbers;
    }

    /// <summary>Where the symbol stands, and how the number is written.</summary>
    public readonly record struct CurrencySpec(string Symbol, bool Suffix, bool Space, bool WholeNumber, NumberFormatInfo Numbers)
    {
        /// <summary>
        /// "N0" rounds to a whole number instead of cutting off: 199.6 in JPY is written "200".
        /// </summary>
        internal string Number(float amount) => amount.ToString(WholeNumber ? "N0" : "N2", Numbers);

        internal string Format(float amount)
        {
            // 1234.5 becomes "$1,234.50" in USD, "R$ 1.234,50" in BRL and "1.234,50 €" in EUR.
            var gap = Space ? " " : "";
            return Suffix ? Number(amount) + gap + Symbol : Symbol + gap + Number(amount);
        }
    }
}
