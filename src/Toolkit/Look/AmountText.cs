using System.Globalization;

namespace Tervin.Trellan.Look;

/// <summary>Writes large amounts in groups of three, with a thin gap between them.</summary>
public static class AmountText
{
    const char ThinGap = '\u202F';

    public static string Format(long amount) => amount.ToString("N0", CultureInfo.InvariantCulture).Replace(',', ThinGap);
}
