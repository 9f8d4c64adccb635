/*
 * Asks for the bank's popup at the start if the settings allow it, the bank is full and it hasn't
 * opened by itself before. HasAutoOpened is only read here, not set.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;

namespace Velk.Boosters.WordBank;

/// <summary>Shows a full bank once, when the player comes home.</summary>
public sealed class WordBankAutoOpener : IInitializable
{
    [Resolve] readonly WordBankTracker _tracker = null!;
    [Resolve] readonly WordBankConfig _config = null!;
    [Resolve] readonly ScreenTracker _screens = null!;

    public void Initialize()
    {
        if (_config.AutoOpen && _tracker is { IsReadyToCollect: true, HasAutoOpened: false })
            this.SendEvent(new WordBankOpenCommand("auto", _screens.GetEntryScreenName()));
    }
}
