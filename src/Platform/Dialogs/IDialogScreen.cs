namespace Tervin.Platform.Dialogs;

/// <summary>Puts questions of the system before the player.</summary>
public interface IDialogScreen
{
    /// <summary>Covers the game, which waits until an answer is pressed or the question is left.</summary>
    void Show(SystemDialog dialog);

    /// <summary>Says that what was shared is in the clipboard.</summary>
    void TellCopied();

    /// <summary>Says that what was shared is among the player's pictures.</summary>
    void TellSaved();
}
