/*
 * Opens the play button in the layout's holder if that layout is already open, then fills it for
 * the current level. A tap only sends a PlayCommand; whoever handles that starts the round.
 */
using System.Globalization;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Levels;
using Tervin.Trellan.Progress;
using Tervin.Trellan.Texts;

namespace Tervin.Trellan.Play;

/// <summary>Shows which level comes next and leads to it.</summary>
public sealed class PlayButtonViewController : ViewController<PlayButtonView>, IInitializable
{
    const char HARD_LETTER = 'E';

    [Resolve] readonly IFullscreenButtonLayoutController _fullscreenButtonLayout = null!;
    [Resolve] readonly ProgressTracker _progressTracker = null!;
    [Resolve] readonly DifficultyService _difficulty = null!;
    /// <summary>
    /// May be null where no such round is registered; ShowBadge then goes by difficulty alone.
    /// </summary>
    [Resolve(throwIfNotFound: false)] readonly IPlayOverride? _playOverride;
    [Resolve] readonly ButtonClicks _clicks = null!;

    public void Initialize()
    {
        if (_fullscreenButtonLayout.isOpen)
            Open(_fullscreenButtonLayout.ViewController, _fullscreenButtonLayout.PrimaryButtonHolder);
    }

    protected override void Build()
    {
        // Views come from a pool and may still carry listeners; without this, one tap could send
        // several commands.
        view.Button.ResetAllListeners();
        _clicks.Bind(view.Button, () => this.SendEvent(new PlayCommand()));
        var level = _progressTracker.CurrentLevel;
        view.LevelText.Label.SetTextRtl(Localization.GetText("LevelText") + " " + level.ToString(CultureInfo.InvariantCulture));
        ShowBadge(level);
    }

    void ShowBadge(int level)
    {
        // An active override goes before difficulty, so a hard level shows the bonus badge while
        // one is waiting.
        if (_playOverride is { IsActive: true })
        {
            view.ApplyBonusSkin();
            view.Badge.Label.SetLocalized(_playOverride.BadgeLocalizationKey);
        }
        else if (_difficulty.GetDifficulty(level).Letter == HARD_LETTER)
        {
            view.ApplyHardSkin();
            view.Badge.Label.SetLocalized("HardText");
        }
        else
        {
            // Switched off explicitly, since a reused view may still show the badge of an earlier
            // level.
            view.Badge.Object.Active = false;
            return;
        }
        view.Badge.Object.Active = true;
    }
}
