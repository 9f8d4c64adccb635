using System.Collections.Generic;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.Factory;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;
using Velk.Board.Dragging;
using Velk.Board.Grid;
using Velk.Board.Levels;

namespace Velk.Board.Views;

/// <summary>The letters on their card, with the capsules between them. Cells are given here as they are seen.</summary>
public sealed class BoardView : Component
{
    /// <summary>What the magnet leaves of a letter.</summary>
    static readonly Color RemovedColor = DefaultLetterColor.WithAlpha(0.1f);

    /// <summary>How much is seen of a letter that cannot be touched yet.</summary>
    const float SleepingAlpha = 0.3f;

    const float WakeTime = 0.25f;

    Color _plainColor = DefaultLetterColor;
    LetterView[,] _letterViews = new LetterView[0, 0];
    BoardLayout? _layout;

    public static Color DefaultLetterColor => Palette.Ink;

    /// <summary>What stays free around the letters, for the card's rim and its lower edge.</summary>
    public Vector2 Padding { get; internal set; }

    public float MaxCellSize { get; internal set; }

    /// <summary>Fades the board.</summary>
    public Group CanvasGroup { get; internal set; } = null!;

    /// <summary>What the flip turns: the card with all that lies on it.</summary>
    public Transform FlipRoot { get; internal set; } = null!;

    /// <summary>Holds the letters; its units are those of the board, from the middle.</summary>
    public Transform LetterGrid { get; internal set; } = null!;

    /// <summary>Holds the capsules of found words, below all else that lies under the letters.</summary>
    public Transform FoundOverlay { get; internal set; } = null!;

    /// <summary>Holds the dots of shown letters, and above them what the finger draws.</summary>
    public Transform HighlightOverlay { get; internal set; } = null!;

    public Transform MagnetOverlayAnchor { get; internal set; } = null!;

    public Transform ButterflyOverlayAnchor { get; internal set; } = null!;

    public BoardInputView InputView { get; internal set; } = null!;

    internal Block Card { get; set; } = null!;

    public bool HasLayout => _layout != null;

    public int Cols => Layout.Cols;

    public int Rows => Layout.Rows;

    public float CellSize => Layout.CellW;

    public float CellHeight => Layout.CellH;

    public bool Transposed => Layout.Transposed;

    /// <summary>Who needs which letter white.</summary>
    public LetterTintRegistry LetterTinting { get; private set; } = null!;

    /// <summary>What the magnet has taken.</summary>
    public FillerRemovalRegistry FillerRemovals { get; private set; } = null!;

    /// <summary>Row by row.</summary>
    public IEnumerable<Transform> LetterRects
    {
        get
        {
            for (var y = 0; y < _letterViews.GetLength(1); y++)
            {
                for (var x = 0; x < _letterViews.GetLength(0); x++)
                    yield return _letterViews[x, y].Transform;
            }
        }
    }

    BoardLayout Layout => _layout.GetValueOrDefault();

    public LetterView? GetLetterAt(CellPos cell) => IsOnBoard(cell) ? _letterViews[cell.X, cell.Y] : null;

    public char LetterAt(CellPos cell) => IsOnBoard(cell) ? Layout.Letters[cell.X, cell.Y] : '\0';

    public bool TryCellAtLocalPoint(Vector2 point, out CellPos cell)
    {
        cell = default;
        return HasLayout && BoardCellMath.TryCellAt(point, Cols, Rows, CellSize, CellHeight, out cell);
    }

    public Vector2 GetCellCenterLocalPosition(CellPos cell) =>
        HasLayout ? BoardCellMath.CenterOf(cell, Cols, Rows, CellSize, CellHeight) : Vector2.Zero;

    public CellPos ClampToGrid(CellPos cell) => HasLayout ? BoardCellMath.ClampToGrid(cell, Cols, Rows) : default;

    /// <summary>Shows a board. All marks of one shown before are gone; their owners mark again.</summary>
    public void Render(BoardLayout layout, IViewSource<LetterView> letters)
    {
        foreach (var letter in _letterViews)
            letters.Despawn(letter);
        _layout = layout;
        FlipRoot.Scale = Vector3.One;
        Transform.SizeDelta = new Vector2(layout.Width, layout.TotalHeight);
        Card.Transform.SizeDelta = new Vector2(Cols * CellSize, Rows * CellHeight) + new Vector2(2 * Measures.BoardRim);

        _letterViews = new LetterView[Cols, Rows];
        for (var y = 0; y < Rows; y++)
        {
            for (var x = 0; x < Cols; x++)
                _letterViews[x, y] = ShowLetter(new CellPos(x, y), letters);
        }
        LetterTinting = new LetterTintRegistry(ApplyLetterColor, DefaultLetterColor);
        FillerRemovals = new FillerRemovalRegistry();
        FillerRemovals.Changed += (cell, isRemoved) => ApplyLetterColor(Turn(cell), isRemoved ? RemovedColor : DefaultLetterColor);
    }

    /// <summary>
    /// Lays a capsule under a found word, whose letters are white from now on. Dots of words that cross it stay on top: they were paid for.
    /// </summary>
    public void ShowFound(HighlightView capsule, DragPathSnap.Path run)
    {
        capsule.Object.SetParent(FoundOverlay.Object, keepPlace: false);
        capsule.SetSpan(GetCellCenterLocalPosition(run.StartCell), GetCellCenterLocalPosition(run.EndCell), CellSize);
        for (var i = 0; i < run.Length; i++)
            LetterTinting.MarkWhite(run[i]);
    }

    /// <summary>Paints a letter. One that the magnet has taken stays pale when it would get its own colour back.</summary>
    public void ApplyLetterColor(CellPos cell, Color color)
    {
        if (color == DefaultLetterColor)
            color = FillerRemovals.Contains(Turn(cell)) ? RemovedColor : _plainColor;
        GetLetterAt(cell)?.SetTextColor(color);
    }

    /// <summary>The letters stay pale until they can be touched.</summary>
    public void Sleep() => ShowPlainLetters(SleepingAlpha);

    public void Wake()
    {
        if (_plainColor != DefaultLetterColor)
            Tweens.Number(SleepingAlpha, 1, WakeTime, ShowPlainLetters).TiedTo(Object);
    }

    void ShowPlainLetters(float alpha)
    {
        _plainColor = DefaultLetterColor.WithAlpha(alpha);
        for (var y = 0; y < Rows; y++)
        {
            for (var x = 0; x < Cols; x++)
            {
                if (new CellPos(x, y) is var cell && !LetterTinting.IsWhite(cell))
                    ApplyLetterColor(cell, DefaultLetterColor);
            }
        }
    }

    LetterView ShowLetter(CellPos cell, IViewSource<LetterView> letters)
    {
        var letter = letters.Spawn(LetterGrid);
        letter.SetCell(new Vector2(CellSize, CellHeight));
        letter.Transform.AnchoredPosition = GetCellCenterLocalPosition(cell);
        letter.Transform.Scale = Vector3.One;
        letter.SetLetter(LetterAt(cell));
        letter.SetTextColor(DefaultLetterColor);
        return letter;
    }

    bool IsOnBoard(CellPos cell) =>
        cell.X >= 0 && cell.X < _letterViews.GetLength(0) && cell.Y >= 0 && cell.Y < _letterViews.GetLength(1);

    /// <summary>From a cell as it is seen to the one in the level file, and back.</summary>
    CellPos Turn(CellPos cell) => Transposed ? new CellPos(cell.Y, cell.X) : cell;

    public sealed class Factory : ObjectFactory<BoardView>;
}
