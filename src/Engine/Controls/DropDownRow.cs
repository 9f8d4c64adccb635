using System;

namespace Tervin.Engine;

/// <summary>One choice in an opened drop-down.</summary>
public sealed class DropDownRow : Selectable, IPointerClick, ISubmit
{
    /// <summary>Shows the choice; a template sets it.</summary>
    public Label Label { get; set; } = null!;

    /// <summary>Something that is visible only on the present choice.</summary>
    public SceneObject? Mark { get; set; }

    internal Action<int>? Chosen { get; set; }

    int _index;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (pointer.Button == PointerButton.Left)
            OnSubmit();
    }

    public void OnSubmit()
    {
        if (IsInteractable())
            Chosen?.Invoke(_index);
    }

    internal void Show(int index, string text, bool isPresent, bool isLocked)
    {
        _index = index;
        Label.Text = text;
        Interactable = !isLocked;
        if (Mark.Exists())
            Mark.Active = isPresent;
    }
}
