using System;
using Tervin.Engine;

namespace Tervin.Quassel.Tools;

/// <summary>One remote value that was replaced on this device: its name leads to it, its cross gives it back.</summary>
public sealed class ModifiedRCValue : Component
{
    public AdminButton SelectButton { get; set; } = null!;

    public AdminButton DeleteButton { get; set; } = null!;

    internal string Key { get; private set; } = "";

    internal void Create(string paramKey, Action<ModifiedRCValue> onSelectEvent, Action<ModifiedRCValue> onDestroyEvent)
    {
        Key = SelectButton.Text = paramKey;
        SelectButton.Clicked = () => onSelectEvent(this);
        DeleteButton.Clicked = () => onDestroyEvent(this);
    }
}
