/*
 * Counts the found words and asks WonderfulBadgeDecisionEngine at each one whether to praise it.
 * If so, Open leads to Build, which dresses the view and starts its animation; that calls Announce
 * as the ribbon begins to grow and Close once it has shrunk. The last ordinal, colour and text are
 * kept so that two words running are not both praised and the look changes from one praise to the
 * next.
 */
using System.Linq;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.Tools;
using Tervin.Palvo.View;
using Tervin.Trellan.Texts;
using Velk.Board.Layouts;
using Velk.Board.Session;

namespace Velk.Board.Praise;

/// <summary>Has a kind word for some of the words that are found.</summary>
public sealed class WonderfulBadgeViewController : ViewController<WonderfulBadgeView, WonderfulBadgeView.Model>, IInitializable, IDismissible
{
    /// <summary>
    /// Range takes a start and a count, so the keys run from Ribbon1 to Ribbon7.
    /// </summary>
    static readonly string[] TextKeys = [.. Enumerable.Range(1, 7).Select(number => $"Ribbon{number}")];

    static readonly Color[] Colors = [Color.Hex("8048FA"), Color.Hex("FF563D"), Color.Hex("0DADFF"), Color.Hex("00C01A")];

    [Resolve] readonly GameUILayoutController _gameUILayout = null!;
    [Resolve] readonly ILevelSessionSummary _session = null!;
    [Resolve] readonly WonderfulBadgeAudioSource _audio = null!;
    [Resolve] readonly WonderfulBadgeHapticSource _haptics = null!;

    readonly PCGRandom _rng = new();
    int _wordsFound;
    /// <summary>
    /// With 0 the engine would skip word 1, as it skips the word right after the last one praised.
    /// </summary>
    int _lastTriggerOrdinal = -1;
    /// <summary>
    /// A negative index makes PickIndex avoid nothing, so the first praise can take any colour.
    /// </summary>
    int _lastColorIndex = -1;
    int _lastTextIndex = -1;

    public void Initialize()
    {
        // A level may begin with words found: after 3 of them the next is word 4, and the last
        // still equals TotalWordCount.
        _wordsFound = _session.FoundWordsCount;
        this.FollowEvent<IWordFoundEvent>(Praise);
    }

    public void Dismiss() => this.UnfollowEvent<IWordFoundEvent>(Praise);

    protected override void Build(WonderfulBadgeView.Model model)
    {
        view.Ribbon.Label.SetLocalized(model.LocalizationKey);
        view.Ribbon.Color = model.Color;
        view.PlayAnimation(Announce, Close);
    }

    void Announce()
    {
        _audio.PlayShow();
        _haptics.PlayShow();
    }

    void Praise(IWordFoundEvent found)
    {
        // Raised before the decision, as ordinals begin at 1, and also for words that earn
        // nothing.
        _wordsFound++;
        var decision = WonderfulBadgeDecisionEngine.Decide(new WonderfulBadgeDecisionInput
        {
            IsBestWord = found.IsBestWord,
            WordLength = found.WordLength,
            LongestWordLength = _session.LongestWordLength,
            WordOrdinal = _wordsFound,
            TotalWordCount = _session.TotalWordCount,
            BadgeAlreadyOpen = isOpen,
            LastTriggerOrdinal = _lastTriggerOrdinal,
            ColorCount = Colors.Length,
            TextCount = TextKeys.Length,
            LastColorIndex = _lastColorIndex,
            LastTextIndex = _lastTextIndex,
            Rng = _rng,
        });
        // Returns before anything is remembered, so a praise held back by a closed layout does not
        // silence the next word.
        if (!decision.ShouldFire || !_gameUILayout.isOpen)
            return;
        (_lastTriggerOrdinal, _lastColorIndex, _lastTextIndex) = (_wordsFound, decision.ColorIndex, decision.TextIndex);
        Open(new(_gameUILayout, _gameUILayout.WonderfulBadgeHolder, TextKeys[decision.TextIndex], Colors[decision.ColorIndex]));
    }
}
