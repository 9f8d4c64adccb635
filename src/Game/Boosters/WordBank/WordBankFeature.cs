/*
 * Registers the word bank's installers by context, one for the menu and another shared by the
 * rest, and names its stored keys, which match the tracker's "WordBank_" domains.
 */
using Tervin.Trellan.Envelope;

namespace Velk.Boosters.WordBank;

/// <summary>The bank that turns other words into a gift.</summary>
public static class WordBankFeature
{
    public static readonly Feature Record = new("WordBank")
    {
        Menu = [typeof(WordBankMenuInstaller)],
        Level = [typeof(WordBankGameInstaller)],
        DailyPuzzle = [typeof(WordBankGameInstaller)],
        BonusRound = [typeof(WordBankGameInstaller)],
        StoredKeys = new() { Travelling = ["WordBank_*/*"] },
    };
}
