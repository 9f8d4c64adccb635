using System.Collections.Generic;
using System.Numerics;
using Tervin.Palvo.Pool;
using Tervin.Palvo.ServiceLocator;

namespace Tervin.Palvo.Example;

/// <summary>The latest words on the board. A row that falls out of the list is handed out again for the next word.</summary>
public sealed class WordList : IInitializable, IDismissible
{
    public const int Length = 6;

    const float RowHeight = 34;

    [Resolve] readonly ObjectPool<WordRow> _pool = null!;
    [Resolve] readonly BoardController _board = null!;

    readonly Queue<WordRow> _rows = new();

    public void Initialize() => this.FollowEvent<WordFoundEvent>(Add);

    public void Dismiss() => this.UnfollowEvent<WordFoundEvent>(Add);

    void Add(WordFoundEvent found)
    {
        if (_rows.Count == Length)
            _pool.Despawn(_rows.Dequeue());
        var row = _pool.Spawn(_board.List);
        row.Word.Text = found.Word;
        _rows.Enqueue(row);

        var y = 0f;
        foreach (var shown in _rows)
        {
            shown.Transform.AnchoredPosition = new Vector2(0, y);
            y -= RowHeight;
        }
    }
}
