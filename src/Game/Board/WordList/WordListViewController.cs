/*
 * Ties the level session, the cover registry and two events to a WordListView, which does the
 * drawing. Build fills the view from the level and from the words already found; afterwards the
 * events update single words. Calls that name a word go through TryGetWordView, so they change
 * nothing while there is no view or the word is not listed.
 */
using System.Collections.Generic;
using System.Diagnostics.CodeAnalysis;
using System.Linq;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.General;
using Velk.Board.Covers;
using Velk.Board.Layouts;
using Velk.Board.Session;
using Velk.Board.Words;

namespace Velk.Board.WordList;

/// <summary>Shows the words of a regular level and marks each when its letters have arrived.</summary>
public sealed class WordListViewController : ViewController<WordListView>, IWordListController, IInitializable, IDismissible
{
    [Resolve] readonly GameUILayoutController _gameUILayout = null!;
    [Resolve] readonly LevelSessionTracker _session = null!;
    [Resolve] readonly WordListWordView.Pool _wordPool = null!;
    [Resolve] readonly WordCoverRegistry _covers = null!;
    [Resolve] readonly AlphabetService _alphabets = null!;
    [Resolve] readonly ILanguageService _languages = null!;

    public WordListView? View => view;

    public Transform? CounterHolder => view?.CounterHolder;

    public float ContentHeight => view?.ContentHeight ?? 0;

    public Group? ViewCanvasGroup => view?.CanvasGroup;

    /// <summary>
    /// If the layout is already open at this point, the list opens into it at once.
    /// </summary>
    public void Initialize()
    {
        this.FollowEvent<WordFoundFlightLandedEvent>(MarkFound);
        this.FollowEvent<WordCoverChangedEvent>(ShowCover);
        if (_gameUILayout.isOpen)
            Open(_gameUILayout, _gameUILayout.TargetHolder);
    }

    public void Dismiss()
    {
        this.UnfollowEvent<WordFoundFlightLandedEvent>(MarkFound);
        this.UnfollowEvent<WordCoverChangedEvent>(ShowCover);
    }

    public bool TryGetWordView(string word, [NotNullWhen(true)] out WordListWordView? wordView)
    {
        wordView = null;
        return view != null && view.TryGetWordView(word, out wordView);
    }

    public void TintWord(string word, Color color)
    {
        if (TryGetWordView(word, out var wordView))
            wordView.SetTintColor(color);
    }

    public void SwellWord(string word)
    {
        if (TryGetWordView(word, out var wordView))
            wordView.Swell();
    }

    public void SetFoundColor(string word, Color color)
    {
        if (TryGetWordView(word, out var wordView))
            wordView.SetFoundColor(color);
    }

    /// <summary>
    /// An unlisted word passes null on, which gives false, no positions and size 0. PlainWord is
    /// used instead of the shown text, so a covered word is still measured by its real letters.
    /// </summary>
    public bool TryGetLetterTargets(string word, out IReadOnlyList<Vector2> worldPositions, out float targetWorldFontSize)
    {
        TryGetWordView(word, out var wordView);
        return WordGlyphTargets.TryGet(wordView?.Text, wordView?.PlainWord, out worldPositions, out targetWorldFontSize);
    }

    protected override void Build()
    {
        var level = _session.Level;
        // The level's id is the seed, so building the same level again gives the same order.
        var words = WordListShuffler.Shuffle(level.Words, level.LevelId).Select(word => word.Word).ToList();
        view.Render(level.CategoryName ?? "", words, _wordPool);
        // Render must come first, since it makes the word views and sets the font size for covers.
        // The found words must come after, since SetFound writes the plain word over a cover.
        words.ForEach(ShowCover);
        foreach (var word in _session.FoundWords)
        {
            if (view.TryGetWordView(word, out var wordView))
                wordView.SetFound(true);
        }
    }

    void MarkFound(WordFoundFlightLandedEvent landed)
    {
        if (landed.Placement is { } placement && TryGetWordView(placement.Word, out var wordView))
            wordView.SetFoundAnimated(true);
    }

    void ShowCover(WordCoverChangedEvent changed) => ShowCover(changed.Word);

    void ShowCover(string word)
    {
        // Without a registered cover the word keeps the look it has.
        if (view == null || !_covers.TryGet(word, out var style))
            return;
        var vowels = _alphabets.GetVowelsForLanguage(_languages.Current);
        view.ApplyCover(word, style, CoverPlanBuilder.Build(word, style, _session.Level.CategoryType, vowels));
    }
}
