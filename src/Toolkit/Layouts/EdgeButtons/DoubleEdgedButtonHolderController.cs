using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;

namespace Tervin.Trellan.Layouts;

/// <summary>
/// Stacks event buttons upwards from a corner. Those that come before the column stands wait for it, and those that find it full wait
/// for a place.
/// </summary>
public abstract class DoubleEdgedButtonHolderController : ViewController<DoubleEdgedButtonHolder>, IDoubleEdgedButtonHolder, IDismissible
{
    const int MaxButtons = 4;
    const float ButtonSize = 65;
    const float Step = 70;

    readonly List<IMenuEventButton> _buttons = [];
    readonly List<IMenuEventButton> _waiting = [];

    /// <summary>The corner at which the column begins.</summary>
    protected abstract Vector2 PivotAnchor { get; }

    public void Open(IMenuEventButton button)
    {
        if (_buttons.Count >= MaxButtons)
        {
            _waiting.Add(button);
            return;
        }
        // Behind those of the same priority, so that nobody changes places.
        var index = _buttons.FindIndex(other => other.Priority < button.Priority);
        _buttons.Insert(index < 0 ? _buttons.Count : index, button);
        if (!isOpen)
            return;
        button.Open(this, view.Transform);
        Reposition();
    }

    public void Close(IMenuEventButton button)
    {
        if (_waiting.Remove(button) || !_buttons.Remove(button))
            return;
        if (isOpen)
        {
            button.Close();
            Reposition();
        }
        if (_waiting.MaxBy(static waiting => waiting.Priority) is not { } next)
            return;
        _waiting.Remove(next);
        Open(next);
    }

    public void Dismiss()
    {
        _buttons.Clear();
        _waiting.Clear();
    }

    protected override void Build()
    {
        Pin(view.Transform, Vector2.Zero, Vector2.Zero);
        viewOperator!.OnStartedOpening += () =>
        {
            foreach (var button in _buttons)
                button.Open(this, view.Transform);
            Reposition();
        };
    }

    void Reposition()
    {
        for (var i = 0; i < _buttons.Count; i++)
            Pin(_buttons[i].ViewTransform, new Vector2(0, i * Step), new Vector2(ButtonSize));
    }

    void Pin(Tervin.Engine.Transform transform, Vector2 position, Vector2 size)
    {
        transform.Pivot = PivotAnchor;
        transform.Pin(PivotAnchor, position, size);
    }
}
