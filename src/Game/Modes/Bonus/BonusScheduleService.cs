using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;
using Tervin.Trellan.Levels;
using Tervin.Trellan.Play;
using Tervin.Trellan.Progress;

namespace Velk.Modes.Bonus;

/// <summary>Knows when a bonus round takes the place of a level: once at each level of its kind.</summary>
public sealed class BonusScheduleService : IPlayOverride
{
    [Resolve] readonly IPlayerLevel _progress = null!;
    [Resolve] readonly DifficultyService _difficulties = null!;
    [Resolve] readonly BonusSessionStore _session = null!;
    [Resolve] readonly BonusLevelProgress _bonusProgress = null!;
    [Resolve(false)] readonly ILanguageService? _languageService;

    public bool IsActive => ShouldOfferBonus;

    public Scene Target => Scene.BonusGame;

    public string BadgeLocalizationKey => "BonusLevelText";

    public bool ShouldOfferBonus =>
        EvaluateRules(_progress.CurrentLevel, _session.IsConsumedAt(_progress.CurrentLevel))
        && BonusLevelDataLoader.HasDataFor(_languageService.LevelFolder(), _bonusProgress.Current);

    public bool EvaluateRules(int rawLevel, bool alreadyConsumed) =>
        !alreadyConsumed && _difficulties.GetDifficulty(rawLevel).Letter == DifficultyLetters.Bonus;

    /// <summary>The round of the present level has been played.</summary>
    public void MarkConsumed() => _session.MarkConsumed(_progress.CurrentLevel);
}
