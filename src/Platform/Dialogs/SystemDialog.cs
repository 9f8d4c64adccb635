using System;
using System.Collections.Generic;
using Tervin.Engine;

namespace Tervin.Platform.Dialogs;

/// <summary>A question of the system to the player.</summary>
/// <param name="Title">May be empty.</param>
/// <param name="Message">With the tags that labels know.</param>
/// <param name="Answers">One to three, in the order of the question.</param>
/// <param name="Field">Something to be typed first.</param>
/// <param name="CanBeLeft">Whether the player may go without an answer.</param>
public sealed record SystemDialog(string Title, string Message, IReadOnlyList<DialogAnswer> Answers, DialogField? Field, bool CanBeLeft)
{
    /// <summary>Hears that the player went without an answer.</summary>
    public Action? Left { get; init; }

    static SystemDialog() => App.Ended += static () => Screen = null;

    /// <summary>Where questions appear; without one nobody is asked.</summary>
    public static IDialogScreen? Screen { get; set; }
}
