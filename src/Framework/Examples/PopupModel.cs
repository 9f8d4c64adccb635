using System;
using Tervin.Palvo.View;

namespace Tervin.Palvo.Example;

/// <summary>What a popup says, and who waits for it to go.</summary>
public sealed class PopupModel(string text, int queuePriority, Action? whenClosed) : ViewModel(forceOpen: false, queuePriority)
{
    public string Text => text;

    public Action? WhenClosed => whenClosed;
}
