using System;
using Tervin.Platform.Dialogs;
using Tervin.Quassel.Tools;

namespace Tervin.Trellan.Dialogs;

/// <summary>Asks whether the game may remind. Who goes without an answer has said no.</summary>
public static class ReminderQuestion
{
    public static SystemDialog Ask(Action<bool> answered) => new(
        Text("title"), Text("text"),
        [new DialogAnswer(Text("yes"), () => answered(true)), new DialogAnswer(Text("no"), () => answered(false))],
        Field: null, CanBeLeft: true)
    {
        Left = () => answered(false),
    };

    static string Text(string part) => Localization.GetText("reminders.question." + part);
}
