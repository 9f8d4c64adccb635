/*
 * Shows Android alert dialogs with one to three buttons, and a form with one text field. The work
 * is handed to the screen thread, where Build assembles the dialog and its listener turns a click
 * into a MessageState, which selects the button action to run. In the form, a TextWatcher enables
 * the positive button only while the text looks like an e-mail address. Descriptions pass through
 * Html.fromHtml, so markup in them is interpreted.
 */
using System;
using System.Text.RegularExpressions;
using Tervin.Platform.Android;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Native;

/// <summary>Asks in the phone's own dialogs. Their calls come on the thread that draws them, and are answered there.</summary>
sealed partial class NativePopupAndroid : BaseNativePopup
{
    const int PositiveButton = -1;
    const int EmailAddress = 32;

    /// <summary>How the phone names the buttons, as the complement of its own numbers.</summary>
    enum MessageState
    {
        Accepted = 0,
        Declined = 1,
        Remind = 2,
    }

    public override void Show(string title, string description, NativeButton button) => ShowDialog(title, description, button);

    public override void Show(string title, string description, NativeButton firstButton, NativeButton secondButton) =>
        ShowDialog(title, description, firstButton, secondButton);

    public override void Show(string title, string description, NativeButton firstButton, NativeButton secondButton, NativeButton thirdButton) =>
        ShowDialog(title, description, firstButton, secondButton, thirdButton);

    /// <summary>
    /// The label must not be empty, as string.Replace throws on that, and must occur in the
    /// description, or no link appears. Each occurrence becomes a link.
    /// </summary>
    public override void ShowWithLink(string title, string description, string linkLabel, string linkURL, NativeButton button) =>
        ShowDialog(title, description.Replace(linkLabel, $"<a href=\"{linkURL}\">{linkLabel}</a>"), button);

    public override void ShowSingleTextBoxForm(
        string title, string description, string formText, NativeFormButton okButton, NativeFormButton cancelButton) => OnScreenThread(() =>
    {
        var field = JavaObject.Create("android.widget.EditText", NativeBridgeAndroid.CurrentActivity);
        field.Call("setInputType", EmailAddress);
        using var dialog = Build(title, description, state =>
        {
            var pressed = state == MessageState.Accepted ? okButton : cancelButton;
            // Both buttons receive the trimmed text, so a cancel action also learns what was
            // typed.
            pressed.Action.SafeInvoke(field.Call<string>("getText").Trim());
        }, okButton.Label, cancelButton.Label);
        dialog.Call("setView", field);
        dialog.Call("setCancelable", false);
        // Must precede getButton, because an AlertDialog creates its buttons only when shown.
        dialog.Call("show");
        try
        {
            var ok = dialog.Call<JavaObject>("getButton", PositiveButton);
            // The watcher is attached before the text is set, so that setting it triggers the
            // first check. An empty formText thus leaves the button disabled from the start.
            field.Call("addTextChangedListener", new TextWatcher(ok));
            field.Call("setText", formText);
        }
        catch (Exception exception)
        {
            Log.Error(Tag.IAP, exception.Message);
        }
    });

    public override void ShowWithImage(string title, string description, string imagePath, params NativeButton[] buttons) =>
        Log.Error(Tag.NATIVE, "ShowWithImage is not implemented in this platform");

    internal static bool IsEmailAddress(string text) => Address().IsMatch(text);

    static void ShowDialog(string title, string description, params NativeButton[] buttons) => OnScreenThread(() =>
    {
        using var dialog = Build(title, description, Answer, Array.ConvertAll(buttons, static button => button.Label));
        dialog.Call("show");

        void Answer(MessageState state)
        {
            // With two buttons, Declined picks the last, buttons[1]; with three, Remind picks
            // buttons[1] and Declined buttons[2]. This must mirror the label order in Build.
            var pressed = state switch { MessageState.Accepted => buttons[0], MessageState.Remind => buttons[1], _ => buttons[^1] };
            pressed.Action.SafeInvoke();
        }
    });

    /// <summary>Each dialog has a listener of its own, so that none runs what belongs to another.</summary>
    static JavaObject Build(string title, string description, Action<MessageState> answered, params string[] labels)
    {
        var listener = new OnClickListener(answered);
        using var message = NativeBridgeAndroid.CallStaticMethod<JavaObject>("android.text.Html", "fromHtml", description, 0);
        using var builder = JavaObject.Create("android.app.AlertDialog$Builder", NativeBridgeAndroid.CurrentActivity);
        builder.Call("setTitle", title);
        builder.Call("setMessage", message);
        builder.Call("setPositiveButton", labels[0], listener);
        // The middle label is used only when there are three; the last one is the negative button
        // whenever there are at least two. At least one label is required.
        if (labels.Length > 2)
            builder.Call("setNeutralButton", labels[1], listener);
        if (labels.Length > 1)
            builder.Call("setNegativeButton", labels[^1], listener);
        var dialog = builder.Call<JavaObject>("create");
        // Covers touches beside the dialog only; the back key depends on setCancelable, which the
        // form alone turns off.
        dialog.Call("setCanceledOnTouchOutside", false);
        return dialog;
    }

    /// <summary>
    /// Off the screen thread the action is merely posted, so a Show method can return before its
    /// dialog exists.
    /// </summary>
    static void OnScreenThread(Action action) => NativeBridgeAndroid.CurrentActivity.Call("runOnUiThread", new JavaRunnable(action));

    [GeneratedRegex(@"[A-Za-z0-9].*@[A-Za-z].*\..*")]
    private static partial Regex Address();

    sealed class OnClickListener(Action<MessageState> answered) : JavaProxy("android.content.DialogInterface$OnClickListener")
    {
        Action<MessageState>? _answered = answered;

        public void OnClick(JavaObject dialog, int which)
        {
            // A dialog is answered once.
            var answered = _answered;
            // Cleared before the action runs, so a further click finds null and does nothing.
            _answered = null;
            // Android numbers the positive, negative and neutral buttons -1, -2 and -3; the
            // complement turns these into 0, 1 and 2, the values of MessageState.
            answered?.Invoke((MessageState)~which);
        }
    }

    /// <summary>Keeps the button asleep until the text looks like an e-mail address.</summary>
    sealed class TextWatcher(JavaObject okButton) : JavaProxy("android.text.TextWatcher")
    {
        public void AfterTextChanged(string text)
        {
            // Trimmed just as in the form's answer, so the checked text is the delivered one.
            text = text.Trim();
            Log.Info(Tag.IAP, $"Text changed: {text.Length} characters");
            var isValid = IsEmailAddress(text);
            Log.Info(Tag.IAP, $"Is valid: {isValid}");
            okButton.Call("setEnabled", isValid);
        }
    }
}
