/*
 * Carries out on the real board, list, session and sound what the hint logic asks for through
 * IHintSideEffects. It keeps no state of its own. Board calls do nothing while there is no view,
 * whereas saving goes to the session regardless.
 */
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Look;
using Velk.Board.Levels;
using Velk.Board.Session;
using Velk.Board.Views;
using Velk.Board.WordList;

namespace Velk.Boosters;

public sealed class HintSideEffects : IHintSideEffects
{
    [Resolve] readonly BoardViewController _board = null!;
    [Resolve] readonly HighlightView.Pool _highlights = null!;
    [Resolve] readonly LevelSessionTracker _session = null!;
    [Resolve] readonly HintAudioSource _audio = null!;
    /// <summary>
    /// Optional: in a level without a word list this is null and swelling a word does nothing.
    /// </summary>
    [Resolve(false)] readonly IWordListController? _wordList;

    /// <summary>
    /// Null when the board has no view, so callers must expect a hint without a dot.
    /// </summary>
    public HighlightView? SpawnHighlight(CellPos cell, Color color, int colorIndex) => _board.View?.ShowDot(_highlights, cell, color, colorIndex);

    public void DespawnHighlight(HighlightView view) => _highlights.Despawn(view);

    public void MarkLetterWhite(CellPos cell) => _board.View?.LetterTinting.MarkWhite(cell);

    public void UnmarkLetterWhite(CellPos cell) => _board.View?.LetterTinting.UnmarkWhite(cell);

    /// <summary>
    /// Goes by event rather than by a direct call; WordListTintingHandler passes it on to the list.
    /// </summary>
    public void TintWordInList(string word, Color color) => this.SendEvent(new HintWordTintEvent(word, color));

    public void Stamp(HighlightView view) => view.Body.Transform.StampDown(0);

    public void SwellWordInList(string word) => _wordList?.SwellWord(word);

    public void SaveHintState(int placementIndex, string word, int colorIndex, IReadOnlyCollection<int> letters) =>
        _session.SetHintState(placementIndex, word, colorIndex, letters);

    public void RemoveHintState(int placementIndex, string word) => _session.RemoveHintState(placementIndex, word);

    public void PlayHintSound() => _audio.Play(HintAudioKey.Hint);
}
