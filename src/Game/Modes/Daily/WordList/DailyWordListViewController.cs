/*
 * Shows the quote as the word list of a daily level and keeps its gaps, suns and counter up to
 * date. Build renders the quote, fits it, lays a word view over each link and prepares the sun's
 * flight. After that, DailySunController moves the sun from word to word, while a landing event
 * uncovers the word whose letters have arrived. Most lookups go through the links in the text,
 * whose ids lead back to the level's tokens.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.General;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;
using Velk.Board.Layouts;
using Velk.Board.Session;
using Velk.Board.WordList;
using Velk.Board.Words;

namespace Velk.Modes.Daily;

/// <summary>Shows the saying in the place of the words to find; each fills its gap when its letters have arrived.</summary>
public sealed class DailyWordListViewController : ViewController<DailyWordListView>, IWordListController, IInitializable, IDismissible
{
    const string Ink = "#24394AFF";

    [Resolve] readonly GameUILayoutController _layout = null!;
    [Resolve] readonly LevelSessionTracker _session = null!;
    [Resolve] readonly AlphabetService _alphabets = null!;
    [Resolve] readonly ILanguageService _languages = null!;
    [Resolve] readonly DailyWordListAudioSource _audio = null!;

    /// <summary>
    /// Words drawn as found. Build seeds it from the session and OnLanded adds to it, so a word
    /// found while the view is up stays hidden until its letters land.
    /// </summary>
    readonly HashSet<string> _found = [];
    DailyQuoteRenderer _renderer = null!;
    SunFlight? _flight;

    public float ContentHeight => view?.ContentHeight ?? 0;

    public Group? ViewCanvasGroup => view?.CanvasGroup;

    /// <summary>
    /// Requires a daily level in the session; the cast throws for another kind.
    /// </summary>
    DailyLevelData Level => (DailyLevelData)_session.Level;

    public void Initialize()
    {
        this.FollowEvent<WordFoundFlightLandedEvent>(OnLanded);
        if (_layout.isOpen)
            Open(_layout, _layout.TargetHolder);
    }

    public void Dismiss()
    {
        this.UnfollowEvent<WordFoundFlightLandedEvent>(OnLanded);
        _flight?.Stop();
    }

    /// <summary>Where a word stands in the saying; the first lesson points at it.</summary>
    public DailyWordListWordView? GetWordView(string? word) => word == null ? null : view?.Words.GetValueOrDefault(word);

    /// <summary>The height at which the saying and its voice end.</summary>
    public float Foot => view.AuthorText.Transform.Position.Y - DailyWordListTemplates.VoiceReach;

    public void TintWord(string word, Color color) => GetWordView(word)?.SetTintColor(color);

    public void SwellWord(string word) => GetWordView(word)?.Transform.Jump();

    /// <summary>The saying keeps its ink: nothing in it is struck.</summary>
    public void SetFoundColor(string word, Color color)
    {
    }

    public bool TryGetLetterTargets(string word, out IReadOnlyList<Vector2> worldPositions, out float targetWorldFontSize)
    {
        (worldPositions, targetWorldFontSize) = ([], 0);
        // On false the caller gets an empty list and size 0, either because there is no view yet
        // or because the word is not among the hidden ones.
        if (view == null || LinkOf(word) is not { } link)
            return false;
        // The letters are there already, only invisible: who flies lands exactly on them.
        var text = view.QuoteText.Layout;
        var places = new List<Vector2>();
        for (var i = 0; i < link.Count; i++)
            places.Add(view.QuoteText.Transform.ToWorld(text[link.First + i].Center));
        worldPositions = places;
        // The font size is scaled by the X factor of the world matrix: size 20 under a scale of
        // 0.5 gives 10.
        targetWorldFontSize = text[link.First].Size * view.QuoteText.Transform.ToWorldMatrix.M11;
        return true;
    }

    /// <summary>Lets the sun rise at a word, and set at all others.</summary>
    public void SetSunWord(string? word)
    {
        if (view == null)
            return;
        // A null word equals no key, so every sun sets; DailySunController passes null once no
        // word is left to find.
        foreach (var (text, wordView) in view.Words)
            wordView.SetSunActive(text == word);
    }

    public void SetSunCount(int count)
    {
        if (view != null)
            view.SunCounter.Text = count.ToString(CultureInfo.InvariantCulture);
    }

    public void PlaySunCelebration(string foundWord, int newCount)
    {
        if (GetWordView(foundWord) is not { } word)
            return;
        // DailySunController has moved the sun on before this call, which began shrinking the one
        // here. Cutting that short leaves just the flying sun to be seen.
        word.HideSunInstantly();
        _flight?.Play(word.SunPlace.ToWorld(Vector2.Zero), newCount);
    }

    protected override void Build()
    {
        _alphabets.TryGetAlphabetEntry(AlphabetServiceIdResolver.IdFor(_languages.Current), out var letters);
        _renderer = new DailyQuoteRenderer(letters!);
        view.SunCounter = new Ui(_layout.TopCenterButtonHolder.Object).Counter(Icons.Sun, "0", sells: false);
        view.SunCounter.At(-30, 0).Add<Group>().BlocksInput = false;
        view.AuthorText.Text = Level.CategoryName ?? "";
        // The order matters from here: rendering needs the found words, Fit measures the rendered
        // text, and AddWords reads letter positions that Fit has settled. Swapping the last two
        // would leave the strokes beside their gaps.
        _found.UnionWith(_session.FoundWords);
        RenderQuote();
        DailyWordListTemplates.Fit(view, Level.Quote ?? "");
        AddWords();
        _flight = new SunFlight(view, _audio);
    }

    void OnLanded(WordFoundFlightLandedEvent landed)
    {
        // Add returns false for a word that is already shown, so a repeated landing changes
        // nothing.
        if (view == null || landed.Placement is not { } placement || !_found.Add(placement.Word))
            return;
        GetWordView(placement.Word)?.SetFound();
        RenderQuote();
    }

    // Only a colour changes, so every word keeps its place.
    void RenderQuote() => view.QuoteText.SetTextRtl(_renderer.Build(Level, _found, Ink));

    void AddWords()
    {
        var text = view.QuoteText.Layout;
        var tokens = Level.QuoteTokens;
        foreach (var link in text.Links)
        {
            // The id is one letter followed by the token index, so "h12" leads to tokens[12].
            var word = _renderer.WordOf(tokens[int.Parse(link.Id.AsSpan(1), CultureInfo.InvariantCulture)]);
            var wordView = DailyWordListWordView.Add(view.QuoteText, link, word);
            view.Words[word] = wordView;
            if (_found.Contains(word))
                wordView.SetFound();
        }
    }

    /// <summary>
    /// A link knows its token's index but not its word, so the tokens are normalized one by one
    /// until one matches; null when none does.
    /// </summary>
    TextLink? LinkOf(string word)
    {
        var tokens = Level.QuoteTokens;
        foreach (var link in view.QuoteText.Layout.Links)
        {
            if (_renderer.WordOf(tokens[int.Parse(link.Id.AsSpan(1), CultureInfo.InvariantCulture)]) == word)
                return link;
        }
        return null;
    }
}
