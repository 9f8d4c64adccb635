using Tervin.Engine;
using Tervin.Platform.Dialogs;
using Tervin.Quassel.Tools;

namespace Tervin.Trellan.Startup;

/// <summary>Tells the player which file of the content is spoiled, and ends the program: it could only stand still.</summary>
public static class ContentNotice
{
    public static void Init() => Resources.FollowSpoiled(static (file, isHeld) =>
    {
        var close = new DialogAnswer(Text("spoiled.button", "Close"), App.Quit);
        SystemDialog.Screen?.Show(isHeld
            ? Notice(
                Text("held.title", "A file is in use"),
                Text("held.text", "Another program is holding this file, perhaps a backup or a virus scanner. Your progress is safe."),
                new DialogAnswer(Text("held.button", "Try again"), App.StartAnew),
                close)
            : Notice(
                Text("spoiled.title", "A file is damaged"),
                Text("spoiled.text", "This file cannot be read. Please install the game again. Your progress stays."),
                close));

        SystemDialog Notice(string title, string text, params DialogAnswer[] answers) =>
            new(title, $"{text}\n\n{file}", answers, Field: null, CanBeLeft: true) { Left = App.Quit };
    });

    // The spoiled file may be the one with the texts.
    static string Text(string part, string inEnglish) =>
        Localization.GetText("content." + part) is var text && text != TextTable.Missing ? text : inEnglish;
}
