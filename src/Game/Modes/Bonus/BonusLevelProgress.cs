using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;

namespace Velk.Modes.Bonus;

/// <summary>Which bonus level comes next, from 1, in each language.</summary>
public sealed class BonusLevelProgress
{
    const string KEY = "current_level";

    [Resolve] readonly PersistentDataManager _data = null!;
    [Resolve(false)] readonly ILanguageService? _languageService;

    public int Current => _data.Get(KEY, DomainKey, 1);

    public string DomainKey => "BonusProgress_" + _languageService.LevelFolder();

    /// <summary>Goes on to the next level, or to the first after the last; with an unknown total there is no last.</summary>
    public void Advance(int totalAvailable)
    {
        var next = Current + 1;
        SetCurrent(totalAvailable > 0 && next > totalAvailable ? 1 : next);
    }

    public void SetCurrent(int index) => _data.Set(KEY, DomainKey, int.Max(index, 1));
}
