using System;
using System.Collections.Generic;
using System.Numerics;

namespace Tervin.Engine;

/// <summary>Shows one of several choices, and all of them while it is open.</summary>
public sealed class DropDown : Selectable, IPointerClick, ISubmit
{
    /// <summary>Above everything that has an order of its own.</summary>
    const int Topmost = 30_000;

    IReadOnlyList<string> _choices = [];
    int _index;
    SceneObject? _outside;

    /// <summary>Heard when the player or the program takes another choice; assign none to drop all listeners.</summary>
    public Action<int>? Changed { get; set; }

    /// <summary>Shows the present choice; a template sets it.</summary>
    public Label Caption { get; set; } = null!;

    /// <summary>Where the choices appear, hidden until then; a template sets it.</summary>
    public ScrollList List { get; set; } = null!;

    /// <summary>What is hidden and shown with the list, such as the card it lies on; the list itself when nothing is set.</summary>
    public SceneObject? Panel { get; set; }

    public Template<DropDownRow> Row { get; set; } = null!;

    /// <summary>Tells which entries are only headings.</summary>
    public Func<int, bool>? IsLocked { get; set; }

    public IReadOnlyList<string> Choices
    {
        get => _choices;
        set
        {
            _choices = value;
            SetWithoutNotify(_index);
            if (IsOpen)
                ShowRows();
        }
    }

    public int Index
    {
        get => _index;
        set
        {
            var before = _index;
            SetWithoutNotify(value);
            if (_index != before)
                Changed?.Invoke(_index);
        }
    }

    /// <summary>The present choice, or nothing when there is none.</summary>
    public string Text => _index < _choices.Count ? _choices[_index] : "";

    public bool IsOpen => Shown.Active;

    SceneObject Shown => Panel ?? List.Object;

    /// <summary>That of the canvas on which the field itself is drawn.</summary>
    int Layer
    {
        get
        {
            var canvas = Object.GetInParents<Canvas>();
            while (canvas is { IsApart: false })
                canvas = canvas.Object.Parent?.GetInParents<Canvas>();
            return canvas?.Layer ?? 0;
        }
    }

    public void SetWithoutNotify(int index)
    {
        _index = Math.Clamp(index, 0, Math.Max(0, _choices.Count - 1));
        Caption.Text = Text;
    }

    public void Open()
    {
        if (IsOpen || _choices.Count == 0 || !IsInteractable())
            return;
        _outside ??= CatchOutside();
        _outside.Get<Canvas>()!.Layer = Shown.Get<Canvas>()!.Layer = Layer;
        _outside.Active = true;
        Shown.Active = true;
        ShowRows();
        List.ScrollTo(_index, glides: false);
    }

    public void Close()
    {
        Shown.Active = false;
        if (_outside.Exists())
            _outside.Active = false;
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (pointer.Button == PointerButton.Left)
            OnSubmit();
    }

    public void OnSubmit()
    {
        if (IsOpen)
            Close();
        else
            Open();
    }

    protected override void OnCreated()
    {
        var canvas = Shown.Get<Canvas>() ?? Shown.Add<Canvas>();
        canvas.Order = Topmost + 1;
        Shown.Active = false;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Close();
    }

    // A press anywhere else closes the list and does nothing more.
    SceneObject CatchOutside()
    {
        var outside = new SceneObject("Outside", Object);
        outside.Transform.Size = new Vector2(10_000);
        outside.Add<Canvas>().Order = Topmost;
        outside.Add<HitArea>();
        outside.Add<OutsidePress>().Pressed = Close;
        return outside;
    }

    void ShowRows() => List.Show(_choices.Count, Row, (row, index) =>
    {
        row.Chosen = Choose;
        row.Show(index, _choices[index], index == _index, IsLocked?.Invoke(index) == true);
    });

    void Choose(int index)
    {
        Close();
        Index = index;
    }

    sealed class OutsidePress : Component, IPointerPress
    {
        public Action Pressed { get; set; } = null!;

        public void OnPointerDown(PointerEvent pointer) => Pressed();

        public void OnPointerUp(PointerEvent pointer)
        {
        }
    }
}
