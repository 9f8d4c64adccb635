/*
 * Lets a finger draw capsules over a grid of letters and find a level's hidden words. Show must
 * run first: it builds the letters and finds the first three words by itself. Then a press begins
 * a capsule, each drag goes through Follow, which snaps the path, fills the pill and looks for a
 * match, and a release without a match throws the capsule away. They share _capsule, which is null
 * while nothing is drawn. Find clears it, so the rest of a drag after a hit is ignored.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Look;
using Velk.Board.Dragging;
using Velk.Board.Grid;
using Velk.Board.Highlights;
using Velk.Board.Levels;

namespace Velk.Gallery.Specimens;

/// <summary>A board to draw on. It knows just enough of the rules to show how finding and missing a word feel.</summary>
sealed class PlayedBoard : Component, IPointerPress, IPointerDrag
{
    static readonly Vector2 Room = new(332, 374);

    readonly HighlightColorRotator _colors = new();
    readonly List<WordPlacement> _hidden = [];
    readonly List<(Capsule Capsule, DragPathSnap.Path Path)> _found = [];
    BoardGrid _board = null!;
    BoardLetter[,] _letters = null!;
    Dictionary<string, ListedWord> _list = null!;
    WordPill _pill = null!;
    Ui _capsules;
    SoundSource _sounds = null!;
    float _cell;

    Capsule? _capsule;
    int _finger;
    int _colorIndex;
    DragPathSnap.Path _path;
    string _word = "";

    public void Show(LevelData level, BoardGrid board, Dictionary<string, ListedWord> list, WordPill pill)
    {
        (_board, _list, _pill) = (board, list, pill);
        // A copy, so that Find can remove words from it while the loop below still walks
        // level.Words.
        _hidden.AddRange(level.Words);
        _sounds = Add<SoundSource>();
        // The smaller ratio keeps the cells square and the whole board inside Room: 8 columns and
        // 10 rows give min(41.5, 37.4) = 37.4.
        _cell = MathF.Min(Room.X / board.Cols, Room.Y / board.Rows);
        var ui = new Ui(Object);
        var size = new Vector2(board.Cols, board.Rows) * _cell;
        Transform.SizeDelta = size;
        ui.Board(size);
        _capsules = ui.Inside("Capsules");
        _letters = new BoardLetter[board.Cols, board.Rows];
        for (var y = 0; y < board.Rows; y++)
        {
            for (var x = 0; x < board.Cols; x++)
            {
                var middle = CenterOf(new CellPos(x, y));
                _letters[x, y] = ui.BoardLetter(board.Letters[x, y].ToString(), _cell).At(middle.X, middle.Y);
            }
        }
        _pill.Object.Active = false;
        // Comes after the letters are made, because Find ends in Cover, which walks all of
        // _letters.
        foreach (var word in level.Words.Take(3))
            Find(word, Begin(), isNew: false);
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        // A second finger, or another button, does not draw.
        if (_capsule != null || pointer.Button != PointerButton.Left)
            return;
        if (!BoardCellMath.TryCellAt(pointer.In(Transform), _board.Cols, _board.Rows, _cell, _cell, out var cell))
            return;
        _finger = pointer.Id;
        _capsule = Begin();
        _capsule.IsDragged = true;
        _pill.Color = _capsule.Color;
        _pill.Appear();
        // Length 0 differs from any path that holds the pressed letter, so Follow does not return
        // early and the first letter gets its sound and its place in the pill.
        _path = new DragPathSnap.Path(cell, new CellPos(1, 0), 0);
        Follow(pointer, cell);
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (_capsule != null && pointer.Id == _finger)
            Follow(pointer, _path.StartCell);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (_capsule == null || pointer.Id != _finger)
            return;
        _sounds.PlayOnce(Resources.Load<SoundClip>("sounds/board/word-wrong"));
        // Only a dropped capsule gives its color back; a found one keeps it.
        _colors.Release(_colorIndex);
        _capsule.Object.Destroy();
        // Must be null before Cover runs, or the letters of the dropped path would stay covered.
        _capsule = null;
        _pill.Refuse();
        Cover();
    }

    /// <summary>Draws the capsule up to the finger, along the nearest of the eight directions.</summary>
    void Follow(PointerEvent pointer, CellPos start)
    {
        var from = CenterOf(start);
        var way = pointer.In(Transform) - from;
        var path = DragPathSnap.Snap(start, way, _cell, _cell, _board.Cols, _board.Rows, 0.35f * _cell);
        var step = DragPathSnap.StepOf(path.Direction, _cell, _cell);
        // The part of the finger's way that lies along the snapped direction. With a step of (30,
        // 0) and a way of (50, 10) it is 50. A finger behind the start would give a negative
        // length, hence the 0.
        var reach = MathF.Max(0, Vector2.Dot(way, step) / step.Length());
        // Where the next cell is off the board, the capsule stops at the middle of its last
        // letter: 4 letters in a row of 30 wide cells end at 90.
        if (!IsOnBoard(path.NextCell))
            reach = MathF.Min(reach, (path.Length - 1) * step.Length());
        _capsule!.Span(from, from + step / step.Length() * reach);
        // The capsule stretches with each move, but sound, word and covering change only with the
        // path.
        if (path == _path)
            return;

        // Lengths 1 to 12 play letter-01 to letter-12, and 13 starts again at letter-01. A turn
        // that keeps the length plays nothing.
        if (path.Length != _path.Length)
            _sounds.PlayOnce(Resources.Load<SoundClip>($"sounds/board/letter-{(path.Length - 1) % 12 + 1:00}"));
        _path = path;
        _word = string.Concat(Enumerable.Range(0, path.Length).Select(i => _board.Letters[path[i].X, path[i].Y]));
        _pill.Text = _word;
        Cover();
        // A word counts as soon as the path fits it, without waiting for the release.
        if (_hidden.Find(Matches) is { } word)
            Find(word, _capsule, isNew: true);
    }

    /// <summary>
    /// Compares places, not letters: the path must join the word's two ends, in either order. The
    /// same letters elsewhere on the board do not count.
    /// </summary>
    bool Matches(WordPlacement word)
    {
        var (first, last) = EndsOf(word);
        return (first, last) == (_path.StartCell, _path.EndCell) || (last, first) == (_path.StartCell, _path.EndCell);
    }

    /// <summary>
    /// Moves a word from hidden to found and lays its capsule exactly from end to end. The word
    /// must be a key of _list, or the lookup throws. Words given by Show pass isNew as false and
    /// skip the swell, the pill and the sound.
    /// </summary>
    void Find(WordPlacement word, Capsule capsule, bool isNew)
    {
        var (first, last) = EndsOf(word);
        _hidden.Remove(word);
        _found.Add((capsule, new DragPathSnap.Path(first, word.Direction.ToVector(), word.Length)));
        capsule.IsDragged = false;
        capsule.Span(CenterOf(first), CenterOf(last));
        _list[word.Word].Strike(capsule.Color, isNew);
        _capsule = null;
        Cover();
        if (!isNew)
            return;
        capsule.Transform.Swell();
        _pill.Accept();
        _sounds.PlayOnce(Resources.Load<SoundClip>("sounds/board/word-found"));
    }

    Capsule Begin()
    {
        (_colorIndex, var color) = _colors.GetNext();
        return _capsules.Capsule(color, _cell);
    }

    /// <summary>
    /// Works the covering out anew from all paths, since words can cross: uncovering just a dropped
    /// path would also bare the letters it shares with a found word.
    /// </summary>
    void Cover()
    {
        foreach (var letter in _letters)
            letter.IsCovered = false;
        foreach (var (_, path) in _found)
            Cover(path);
        if (_capsule != null)
            Cover(_path);
    }

    void Cover(DragPathSnap.Path path)
    {
        for (var i = 0; i < path.Length; i++)
            _letters[path[i].X, path[i].Y].IsCovered = true;
    }

    /// <summary>
    /// Clamping moves only a cell that lies outside the grid, so an unchanged cell is on the board.
    /// </summary>
    bool IsOnBoard(CellPos cell) => BoardCellMath.ClampToGrid(cell, _board.Cols, _board.Rows) == cell;

    Vector2 CenterOf(CellPos cell) => BoardCellMath.CenterOf(cell, _board.Cols, _board.Rows, _cell, _cell);

    static (CellPos First, CellPos Last) EndsOf(WordPlacement word)
    {
        var path = new DragPathSnap.Path(new CellPos(word.X, word.Y), word.Direction.ToVector(), word.Length);
        return (path.StartCell, path.EndCell);
    }
}
