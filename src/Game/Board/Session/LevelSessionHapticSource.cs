/*
 * Holds the haptic for each key in a table given to the base constructor, and plays it through a
 * method of its own. The two landings use an entry with default settings, while the unlocking of
 * the word bank and the finding of all words ask for the Success preset.
 */
using Tervin.Trellan.Haptics;
using Tervin.Vibrations;

namespace Velk.Board.Session;

public enum LevelSessionHapticKey
{
    WordFoundFlightLanded,
    BonusWordFlightLanded,
    WordBankUnlocked,
    AllWordsFound,
}

/// <summary>What the progress of a level feels like.</summary>
public sealed class LevelSessionHapticSource() : BaseHapticSource<LevelSessionHapticKey>(new()
{
    [LevelSessionHapticKey.WordFoundFlightLanded] = new(),
    [LevelSessionHapticKey.BonusWordFlightLanded] = new(),
    [LevelSessionHapticKey.WordBankUnlocked] = new() { Preset = VibrationPreset.Success },
    [LevelSessionHapticKey.AllWordsFound] = new() { Preset = VibrationPreset.Success },
})
{
    public void PlayWordFoundFlightLanded() => Play(LevelSessionHapticKey.WordFoundFlightLanded);

    public void PlayBonusWordFlightLanded() => Play(LevelSessionHapticKey.BonusWordFlightLanded);

    public void PlayWordBankUnlocked() => Play(LevelSessionHapticKey.WordBankUnlocked);

    public void PlayAllWordsFound() => Play(LevelSessionHapticKey.AllWordsFound);
}
