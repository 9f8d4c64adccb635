using Tervin.Engine;
using Tervin.Platform.Dialogs;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools;

namespace Tervin.Trellan.Saving;

/// <summary>Tells the player when progress is in danger.</summary>
public static class SavingNotice
{
    static bool _isRefusedTold;

    public static void Init()
    {
        _isRefusedTold = false;
        PersistentData.FailingChanged += TellRefused;
        Preferences.FailingChanged += TellRefused;
        SavedFiles.Follow(static fault => Show(fault switch
        {
            SavedFileFault.Damaged => "damaged",
            SavedFileFault.Replaced => "replaced",
            _ => "unreadable",
        }));
    }

    public static void ShowRunningAlready() => Show("running");

    // Both stores lie on the same disk, so one word is enough for both.
    static void TellRefused(bool isFailing)
    {
        if (isFailing && !_isRefusedTold)
            Show("refused");
        _isRefusedTold = PersistentData.IsFailing || Preferences.IsFailing;
    }

    // The system's own box is for those who have no window: it may lack letters, and nobody can end the program behind it.
    static void Show(string notice)
    {
        if (SystemDialog.Screen is { } screen)
            screen.Show(new SystemDialog(Text("title"), Text("text"), [new DialogAnswer(Text("button"), static () => { })], Field: null, CanBeLeft: true));
        else
            Computer.Ask(Text("title"), Text("text"), Text("button"));

        string Text(string key) => Localization.GetText($"saving.{notice}.{key}");
    }
}
