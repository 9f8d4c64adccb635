using System;
using System.Collections.Generic;

namespace Tervin.Trellan.General;

/// <summary>The open popups, so that the back key closes the top one.</summary>
public sealed class PopupStack
{
    /// <summary>The top one stands at the end.</summary>
    readonly List<IBackInputDismissible> _stack = [];

    /// <summary>
    /// Presses “OK” on a lesson's card, if one is seen: so the key does when no popup is open. A swipe does not, as it may draw a word on
    /// the board below the card.
    /// </summary>
    public Func<bool>? TryAcceptLesson { get; set; }

    public bool HasOpenPopup
    {
        get
        {
            PruneClosed();
            return _stack.Count > 0;
        }
    }

    public void Push(IBackInputDismissible popup)
    {
        _stack.Remove(popup);
        _stack.Add(popup);
    }

    public void Remove(IBackInputDismissible popup) => _stack.Remove(popup);

    /// <summary>Closes the top popup if that allows it; false when none is open.</summary>
    public bool CloseTopIfDismissible()
    {
        if (!HasOpenPopup)
            return false;
        var top = _stack[^1];
        if (top.DismissibleByBackInput)
            top.CloseFromBackInput();
        return true;
    }

    void PruneClosed() => _stack.RemoveAll(static popup => !popup.IsOpen);
}
