/*
 * Shows the current level number with a localized caption at the top centre of the game layout.
 * Initialize opens the view only if that layout is already open when it runs, and Build then fills
 * both labels.
 */
using System.Globalization;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.Progress;
using Tervin.Trellan.Texts;

namespace Velk.Board.Layouts;

public sealed class LevelDisplayController : ViewController<LevelDisplay>, IInitializable
{
    [Resolve] readonly GameUILayoutController _gameUILayout = null!;
    [Resolve] readonly ProgressTracker _progress = null!;

    public void Initialize()
    {
        if (_gameUILayout.isOpen)
            Open(_gameUILayout, _gameUILayout.TopCenterButtonHolder);
    }

    protected override void Build()
    {
        view.LevelLabel.SetLocalized("LevelText");
        view.LevelText.SetTextRtl(_progress.CurrentLevel.ToString(CultureInfo.InvariantCulture));
    }
}
