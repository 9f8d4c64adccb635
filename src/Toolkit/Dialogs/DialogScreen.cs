using Tervin.Platform.Dialogs;
using Tervin.Quassel.Tools;

namespace Tervin.Trellan.Dialogs;

/// <summary>Asks the questions of the system in the window, so that they look like the game's own.</summary>
public sealed class DialogScreen : IDialogScreen
{
    public void Show(SystemDialog dialog) => DialogCard.Open(dialog);

    public void TellCopied() => Tell("copied");

    public void TellSaved() => Tell("saved");

    void Tell(string notice) => Show(new SystemDialog(
        Text(notice, "title"), Text(notice, "text"), [new DialogAnswer(Text(notice, "button"), static () => { })], Field: null, CanBeLeft: true));

    static string Text(string notice, string part) => Localization.GetText($"sharing.{notice}.{part}");
}
