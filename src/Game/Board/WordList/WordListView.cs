using System.Collections.Generic;
using System.Diagnostics.CodeAnalysis;
using System.Linq;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.Factory;
using Tervin.Palvo.View;
using Tervin.Trellan.Texts;
using Velk.Board.Covers;

namespace Velk.Board.WordList;

/// <summary>The theme of the level and its words in up to three rows.</summary>
public sealed class WordListView : Component
{
    /// <summary>How wide a title can be beside a counter without getting smaller.</summary>
    public const float TitleRoom = 226;

    readonly List<WordListWordView> _spawned = [];
    readonly Dictionary<string, WordListWordView> _byWord = [];

    public WordListMeasures Measures { get; internal set; } = new();

    /// <summary>The area of the words; it is as wide as a row may be.</summary>
    public Transform WordHolder { get; internal set; } = null!;

    public Label HeaderText { get; internal set; } = null!;

    /// <summary>For an event that counts something in the level.</summary>
    public Transform CounterHolder { get; internal set; } = null!;

    public Group CanvasGroup { get; internal set; } = null!;

    public IReadOnlyList<WordListWordView> SpawnedViews => _spawned;

    public float ContentHeight { get; private set; }

    public float LastLayoutFontSize { get; private set; }

    public void Render(string title, IReadOnlyList<string> shuffledWords, IViewSource<WordListWordView> views)
    {
        HeaderText.SetTextRtl(title);
        _spawned.ForEach(views.Despawn);
        _spawned.Clear();
        _byWord.Clear();

        var layout = WordListLayoutComputer.Compute(shuffledWords, Measure, WordHolder.Size.X, Measures);
        foreach (var item in layout.Items)
        {
            var word = views.Spawn(WordHolder);
            word.SetWord(item.Word, layout.FontSize);
            word.Transform.Pin(new Vector2(0.5f), item.AnchoredPosition, item.Size);
            _spawned.Add(word);
            _byWord[item.Word] = word;
        }
        LastLayoutFontSize = layout.FontSize;
        // As high as with words of full size, whatever size they have.
        ContentHeight = Measures.HeightOf(layout.RowCount) - WordHolder.SizeDelta.Y;
        Transform.SizeDelta = Transform.SizeDelta with { Y = ContentHeight };
    }

    /// <summary>Keeps the title off the counter beside it.</summary>
    public void MakeRoomForCounter()
    {
        HeaderText.Transform.SizeDelta = new Vector2(TitleRoom, 22);
        HeaderText.Style = HeaderText.Style with { AutoSize = new SizeRange(10, HeaderText.Style.Size) };
    }

    public bool TryGetWordView(string word, [NotNullWhen(true)] out WordListWordView? view) => _byWord.TryGetValue(word, out view);

    /// <summary>Lets something peep out from behind a word, apart from the word beside it.</summary>
    public void SetAddon(string word, IPictureSource? addon)
    {
        const float room = 12;

        if (!TryGetWordView(word, out var view))
            return;
        view.SetAddon(addon);
        MakeRoom(view, view.CenterBackAddon.Transform, room);
    }

    /// <summary>Moves the next word aside, for who will sit at the end of this one.</summary>
    public void MakeRoomBehind(string word)
    {
        const float room = 14;

        if (TryGetWordView(word, out var view))
            MakeRoom(view, view.RightAddonParent, room);
    }

    public void ApplyCover(string word, HiddenStyle style, CoverPlan plan)
    {
        if (TryGetWordView(word, out var view))
            view.SetWord(word, LastLayoutFontSize, style, plan);
    }

    /// <summary>Parts a row beside a word, on the side where something belongs to it.</summary>
    void MakeRoom(WordListWordView word, Transform thing, float room)
    {
        var place = word.Transform.AnchoredPosition;
        var isLeft = thing.Position.X < word.Transform.Position.X;
        foreach (var other in _spawned.Select(static view => view.Transform).Where(other => other.AnchoredPosition.Y == place.Y))
        {
            var x = other.AnchoredPosition.X;
            other.AnchoredPosition += new Vector2(x > place.X || x == place.X && isLeft ? room / 2 : -room / 2, 0);
        }
    }

    float Measure(string word)
    {
        var layout = new TextLayout();
        layout.Set(LabelLocalizationExtensions.Shape(word), WordListWordView.StyleOf(Measures.ReferenceFontSize), default);
        return layout.Measure().X;
    }

    public sealed class Factory : ObjectFactory<WordListView>;
}
