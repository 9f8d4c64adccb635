using System;
using System.Linq;
using System.Numerics;
using System.Text;

namespace Tervin.Engine;

/// <summary>A field to type into. Its label shows the text; the field adds caret, selection and scrolling.</summary>
public sealed class TextField : Selectable, IPointerDrag
{
    readonly TextEditor _editor = new();
    TextFieldMarks _marks = null!;
    DrawnLetter[]? _drawn;
    bool _isEditing;

    /// <summary>Two take a word, three everything.</summary>
    int _clicks;
    double _clickTime = double.NegativeInfinity;
    Vector2 _clickPosition;

    /// <summary>The place in the text that was pressed.</summary>
    int _pressed;

    /// <summary>Heard with every change of the text; assign none to drop all listeners.</summary>
    public Action<string>? Changed { get; set; }

    /// <summary>Heard when the player is done: with Enter, or by going elsewhere.</summary>
    public Action<string>? Edited { get; set; }

    /// <summary>Shows the text; a template sets it.</summary>
    public Label Label { get; set; } = null!;

    /// <summary>Shown while the field is empty.</summary>
    public SceneObject? Placeholder { get; set; }

    public Color MarkColor { get; set; } = Color.Hex("2C8F8C");

    /// <summary>The greatest length; 0 for any.</summary>
    public int Limit
    {
        get => _editor.Limit;
        set => _editor.Limit = value;
    }

    /// <summary>Whether Enter starts a new line in place of ending the edit.</summary>
    public bool HasLines
    {
        get => _editor.HasLines;
        set => _editor.HasLines = value;
    }

    /// <summary>Tells which characters may be typed; all when there is none.</summary>
    public Func<Rune, bool>? Accepts
    {
        get => _editor.Accepts;
        set => _editor.Accepts = value;
    }

    /// <summary>Whether small letters become large ones as they come in.</summary>
    public bool HasCapitals
    {
        get => _editor.HasCapitals;
        set => _editor.HasCapitals = value;
    }

    /// <summary>Whether a double click takes the whole text, as if it were one word.</summary>
    public bool IsOneWord { get; set; }

    /// <summary>For a field whose look shows the letters in a way of its own: finds the place in the text that lies nearest to a point of the field.</summary>
    public Func<Vector2, int>? FindsPlace { get; set; }

    /// <summary>For scripts whose letters join or run to the left: gives the letters in the order in which the label takes them. Without it the text stands as it is.</summary>
    public Func<string, DrawnLetter[]>? Draws { get; set; }

    /// <summary>Where typing goes on; none while the player is elsewhere.</summary>
    public int? Caret => _isEditing ? _editor.Caret : null;

    public string Text
    {
        get => _editor.Text;
        set
        {
            if (value == _editor.Text)
                return;
            SetWithoutNotify(value);
            Changed?.Invoke(value);
        }
    }

    internal TextEditor Editor => _editor;

    internal bool IsEditing => _isEditing;

    /// <summary>What the label draws at one of its own places.</summary>
    internal DrawnLetter DrawnAt(int index) => _drawn?[index] ?? new DrawnLetter(Label.Text[index], index, Label.Style.IsRightToLeft);

    public void SetWithoutNotify(string text)
    {
        _editor.Set(text);
        Show();
    }

    public override void OnSelect()
    {
        base.OnSelect();
        if (!IsInteractable())
            return;
        _isEditing = Selection.IsTyping = true;
        // What nobody sees selected must not be lost with the next letter.
        if (FindsPlace == null)
            _editor.SelectAll();
        else
            _editor.MoveTo(Text.Length, selects: false);
        Show();
    }

    public override void OnDeselect()
    {
        base.OnDeselect();
        EndEdit();
    }

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        if (!_isEditing || pointer.Button != PointerButton.Left)
            return;
        var isNext = Clock.SeenTime - _clickTime < Input.SecondClick
            && Vector2.Distance(pointer.Position, _clickPosition) < Pointers.SecondClickReach * Screen.Scale;
        _clicks = isNext ? _clicks + 1 : 1;
        (_clickTime, _clickPosition) = (Clock.SeenTime, pointer.Position);
        Select(pointer, isDrag: false);
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (_isEditing)
            Select(pointer, isDrag: true);
    }

    protected override void OnCreated()
    {
        // The text moves behind a window of its own size when it is longer than the field.
        var place = Label.Transform;
        var window = new SceneObject("Window", Label.Object.Parent);
        window.SiblingIndex = Label.Object.SiblingIndex;
        window.Transform.AnchorMin = place.AnchorMin;
        window.Transform.AnchorMax = place.AnchorMax;
        window.Transform.Pivot = place.Pivot;
        window.Transform.SizeDelta = place.SizeDelta;
        window.Transform.AnchoredPosition = place.AnchoredPosition;
        window.Add<Clip>();
        window.Transform.Turns = false;
        Label.Object.SetParent(window, keepPlace: false);
        place.Fill();
        var style = Label.Style with { HasTags = false, Wraps = HasLines };
        Label.Style = HasLines ? style with { Anchor = TextAnchor.Top } : style;

        var marks = new SceneObject("Marks", Label.Object);
        marks.Transform.Pivot = place.Pivot;
        marks.Transform.Fill();
        _marks = marks.Add<TextFieldMarks>();
        _marks.Field = this;
        Show();
    }

    protected override void OnDisabled()
    {
        EndEdit();
        base.OnDisabled();
    }

    protected override void OnUpdate()
    {
        if (!_isEditing)
            return;
        var before = _editor.Text;
        var events = Input.Events;
        for (var i = 0; i < events.Count && _isEditing; i++)
        {
            if (events[i].Kind == InputKind.Text)
                _editor.Insert(events[i].Text ?? "");
            else if (events[i] is { Kind: InputKind.KeyDown, Alt: false })
                React(events[i]);
            else
                continue;
            Show();
        }
        if (_editor.Text != before)
            Changed?.Invoke(_editor.Text);
    }

    /// <summary>The arrow that points to the beginning of a line.</summary>
    Key Back => Label.Style.IsRightToLeft ? Key.Right : Key.Left;

    void React(in InputEvent key)
    {
        switch (key.Key)
        {
            case Key.Enter when !HasLines:
                Selection.Clear();
                break;
            case Key.Enter:
                _editor.Insert("\n");
                break;
            case Key.Backspace:
                _editor.Backspace();
                break;
            case Key.Delete:
                _editor.Delete();
                break;
            case Key.Left or Key.Right when key.Control:
            case Key.Home or Key.End:
                _editor.MoveTo(key.Key == Key.Home || key.Key == Back ? 0 : Text.Length, key.Shift);
                break;
            case Key.Left or Key.Right:
                _editor.Step(key.Key == Back ? -1 : 1, key.Shift);
                break;
            case Key.Up or Key.Down when HasLines:
                _editor.MoveTo(_marks.Beside(_editor.Caret, key.Key == Key.Up ? 1 : -1), key.Shift);
                break;
            case Key.A when key.Control:
                _editor.SelectAll();
                break;
            case Key.C or Key.X when key.Control && _editor.First != _editor.Last:
                Computer.Clipboard = _editor.Selected;
                if (key.Key == Key.X)
                    _editor.Delete();
                break;
            case Key.V when key.Control:
                _editor.Insert(Computer.Clipboard);
                break;
        }
    }

    void Select(PointerEvent pointer, bool isDrag)
    {
        var place = FindsPlace?.Invoke(pointer.In(Transform)) ?? _marks.PlaceAt(pointer.In(Label.Transform));
        if (!isDrag)
            _pressed = place;
        if (FindsPlace != null)
            _editor.MoveTo(place, selects: false);
        else if (_clicks == 1)
            _editor.MoveTo(place, selects: isDrag);
        else if (_clicks == 2 && !IsOneWord)
            _editor.SelectWords(_pressed, place);
        else
            _editor.SelectAll();
        Show();
    }

    void EndEdit()
    {
        if (!_isEditing)
            return;
        _isEditing = Selection.IsTyping = false;
        Show();
        Edited?.Invoke(Text);
    }

    void Show()
    {
        if (!IsCreated)
            return;
        _drawn = Draws?.Invoke(Text);
        Label.Text = _drawn == null ? Text : string.Concat(_drawn.Select(static drawn => drawn.Letter));
        if (Placeholder.Exists())
            Placeholder.Active = Text == "";
        _marks.Follow();
    }
}
