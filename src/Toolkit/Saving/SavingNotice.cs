using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools;

namespace Tervin.Trellan.Saving;

/// <summary>Tells the player when the disk refuses what should be saved.</summary>
public static class SavingNotice
{
    public static void Init() => PersistentData.FailingChanged += static isFailing =>
    {
        if (isFailing)
            Show();
    };

    // In a window of the system: this may happen before the game has one popup ready.
    static void Show()
    {
        var texts = QuasselJson.Deserialize<Dictionary<string, string>>(Resources.Text("texts/english")) ?? [];
        string Text(string key) => texts.GetValueOrDefault($"saving.refused.{key}", key);
        Computer.Ask(Text("title"), Text("text"), Text("button"));
    }
}
