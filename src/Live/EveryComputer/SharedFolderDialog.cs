using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Threading.Tasks;
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Platform.Dialogs;
using Tervin.Quassel.Tools;
using Tervin.Quassel.Tools.Misc;

namespace Velk.EveryComputer;

/// <summary>
/// Explains how the journey gets to the player's other computers, and lets them choose the folder that all share. Data of two computers
/// are brought together only while the game starts, so it starts anew after each choice.
/// </summary>
static class SharedFolderDialog
{
    public static void Open()
    {
        List<DialogAnswer> answers = [new(Text(CloudFolder.IsChosen ? "other" : "choose"), Choose)];
        if (CloudFolder.IsChosen)
            answers.Add(new(Text("none"), () => Use("")));
        answers.Add(new(Text("back"), static () => { }));
        Show("title", CloudFolder.IsChosen ? Text(CloudFolder.IsOutOfReach ? "gone" : "chosen") + "\n\n" + Shorten(CloudFolder.Path) : Text("text"), answers);
    }

    /// <summary>Says that the journey went on elsewhere, and follows it. Whoever closes the window instead does so at the next start.</summary>
    public static void TellNews() => Show("news.title", Text("news.text"), [new(Text("news.follow"), App.StartAnew)], canBeLeft: false);

    static void Choose() => Computer.ChooseFolderAsync(CloudFolder.Path).ContinueWith(static choice =>
    {
        var folder = choice.Result;
        var isUsable = folder is { Length: > 0 } && IsUsable(folder);
        MainThreadDispatcher.Enqueue(() =>
        {
            if (isUsable)
                Use(folder!);
            else if (folder != "")
                Show("title", Text(folder == null ? "missing" : "unusable"), [new(Text("back"), static () => { })]);
        });
    }, TaskScheduler.Default);

    static void Use(string folder)
    {
        CloudFolder.Path = folder;
        App.StartAnew();
    }

    static bool IsUsable(string folder)
    {
        var probe = Path.Combine(folder, Path.GetRandomFileName());
        try
        {
            File.WriteAllText(probe, "");
            File.Delete(probe);
            return true;
        }
        catch (System.Exception exception) when (exception is IOException or System.UnauthorizedAccessException)
        {
            return false;
        }
    }

    // On one line it can be read in every language, also from right to left.
    static string Shorten(string folder) =>
        string.Join(Path.DirectorySeparatorChar, folder.Split(Path.DirectorySeparatorChar, System.StringSplitOptions.RemoveEmptyEntries).TakeLast(2));

    static void Show(string titleKey, string message, IReadOnlyList<DialogAnswer> answers, bool canBeLeft = true) =>
        SystemDialog.Screen?.Show(new SystemDialog(Text(titleKey), message, answers, Field: null, canBeLeft));

    static string Text(string part) => Localization.GetText("computers." + part);
}
