using Tervin.Engine;
using Tervin.Platform.Dialogs;
using Tervin.Quassel.Tools;

namespace Tervin.Trellan.Startup;

/// <summary>Tells the player which file of the content is spoiled, and ends the program: it could only stand still.</summary>
public static class ContentNotice
{
    public static void Init() => Resources.FollowSpoiled(static file => SystemDialog.Screen?.Show(new SystemDialog(
        Text("title", "A file is damaged"),
        $"{Text("text", "This file cannot be read. Please install the game again. Your progress stays.")}\n\n{file}",
        [new DialogAnswer(Text("button", "Close"), App.Quit)],
        Field: null,
        CanBeLeft: true)
    {
        Left = App.Quit,
    }));

    // The spoiled file may be the one with the texts.
    static string Text(string part, string inEnglish) =>
        Localization.GetText("content.spoiled." + part) is var text && text != TextTable.Missing ? text : inEnglish;
}
