using System;

namespace Tervin.Platform.Dialogs;

/// <summary>A button of a question.</summary>
/// <param name="pressed">Hears the answer; by then the question is gone.</param>
public sealed class DialogAnswer(string text, Action pressed)
{
    public event Action? EnabledChanged;

    public string Text => text;

    public bool IsEnabled { get; private set; } = true;

    public void SetEnabled(bool isEnabled)
    {
        IsEnabled = isEnabled;
        EnabledChanged?.Invoke();
    }

    public void Press() => pressed();
}
