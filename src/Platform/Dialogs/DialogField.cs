/*
 * Holds typed text and announces every assignment, even an unchanged one.
 */
using System;

namespace Tervin.Platform.Dialogs;

/// <summary>A line that the player types.</summary>
public sealed class DialogField
{
    string _text = "";

    public event Action<string>? Changed;

    public string Text
    {
        get => _text;
        set
        {
            // Stored first, so that listeners reading Text see it.
            _text = value;
            Changed?.Invoke(value);
        }
    }
}
