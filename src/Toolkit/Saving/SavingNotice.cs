using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools;

namespace Tervin.Trellan.Saving;

/// <summary>Tells the player when progress is in danger.</summary>
public static class SavingNotice
{
    public static void Init() => PersistentData.FailingChanged += static isFailing =>
    {
        if (isFailing)
            Show("refused");
    };

    public static void ShowRunningAlready() => Show("running");

    // In a window of the system: this may happen before the game has one popup ready.
    static void Show(string notice)
    {
        Computer.Ask(Text("title"), Text("text"), Text("button"));

        string Text(string key) => Localization.GetText($"saving.{notice}.{key}");
    }
}
