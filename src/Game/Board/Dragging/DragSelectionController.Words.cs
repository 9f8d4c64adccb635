/*
 * Decides what the drawn letters count as. Tick calls SubmitEarly while the finger is down, which
 * accepts only words of the level; lifting the finger calls Submit, which also takes bonus words
 * and looks back at earlier frames. Both hand a level word to Find before End, because Find takes
 * the capsule out of the highlight that End clears. Restore and LoadDictionary serve Initialize.
 */
using System.Linq;
using Tervin.Trellan.General;
using Tervin.Trellan.Levels;
using Tervin.Trellan.Look;
using Velk.Board.Levels;
using Velk.Board.Matching;
using Velk.Board.Session;

namespace Velk.Board.Dragging;

/// <summary>What the drawn letters mean.</summary>
public sealed partial class DragSelectionController
{
    void LoadDictionary()
    {
        if (_languages.Dictionary() is { } key)
            _dictionary.Load(key);
    }

    /// <summary>Lays the capsules of a level that was left, in fresh colours.</summary>
    void Restore()
    {
        foreach (var index in _session.FoundPlacementIndices)
        {
            var placement = _session.Level.Words[index];
            _foundWords.MarkFound(placement);
            var capsule = _pool.Spawn(_board!.FoundOverlay);
            var (colorIndex, color) = _rotator.GetNext();
            capsule.SetColor(color, colorIndex);
            _boardVC.ShowFound(placement, capsule, _mapper.RunOf(placement));
        }
        _matcher.RestoreBonusWords(_session.BonusWords);
    }

    /// <summary>
    /// A lone letter is not tried. Text that was looked up before gets another try only while the
    /// validator still matches it to an unfound word.
    /// </summary>
    bool IsWorthATry() => _trail.Path.Length > 1
        && (!_tried.WasTried(_trail.Text) || _validator.TryMatchTextUnfound(_trail.Text, _session.Level, _foundWords, out _));

    void SubmitEarly()
    {
        _tried.MarkTried(_trail.Text);
        if (_matcher.TryMatchLevelOnly(_trail.Text, _trail.Path, out var placement, out var run) != WordMatchResult.LevelWord)
            return;
        Find(placement!, run);
        End(isSuccess: true);
    }

    void Submit()
    {
        // An early match has already ended the drag, so lifting the finger afterwards must not
        // count as a failure.
        if (!_isDragging)
            return;
        // The board was closed since the last frame: the time is up.
        if (_interaction.IsBlocked(InteractionGroup.Game))
        {
            End(isSuccess: false);
            return;
        }
        // Movement since the last tick is taken in first, or the newest candidate would be out of
        // date.
        if (_trail.IsBehind)
            Follow();
        var result = _matcher.TryMatchLookback(_trail.Candidates(), out var placement, out var run, out var sawDuplicate);
        switch (result)
        {
            case WordMatchResult.LevelWord:
                Find(placement!, run);
                break;
            case WordMatchResult.BonusWord:
                var path = _trail.Path;
                this.SendEvent(new BonusWordFoundEvent(
                    _trail.Text.ToUpperInvariant(), [.. Enumerable.Range(0, path.Length).Select(i => path[i])]));
                _wordAudio.PlayWordExtra();
                break;
            case WordMatchResult.DuplicateBonusWord:
                this.SendEvent(new BonusWordRepeatedEvent(_trail.Text.ToUpperInvariant()));
                _wordAudio.PlayWordSame();
                break;
            default:
                if (sawDuplicate)
                    _wordAudio.PlayWordSame();
                else
                    _wordAudio.PlayWordWrong();
                break;
        }
        // A repeated bonus word is no failure here, while a duplicate seen with the result None
        // changes only the sound and still fails.
        End(isSuccess: result != WordMatchResult.None);
    }

    void Find(WordPlacement placement, DragPathSnap.Path run)
    {
        _foundWords.MarkFound(placement);
        // Release empties the highlight's capsule field, so the End that follows takes back only
        // the white letters and the capsule stays.
        var capsule = _highlight.Release();
        _boardVC.ShowFound(placement, capsule, run);
        capsule.Body.Transform.Swell();
        _wordAudio.PlayWordFound();
        this.SendEvent(new WordFoundEvent(placement, run.StartCell, run.Direction));
    }

    // Words are also found by their last letter being shown.
    void MarkFound(WordFoundEvent found) => _foundWords.MarkFound(found.Placement);
}
