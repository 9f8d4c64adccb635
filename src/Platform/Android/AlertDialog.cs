/*
 * Gathers a question through chained setters and hands it to SystemDialog.Screen on Show. Each
 * button becomes a DialogAnswer that calls its Java listener with this dialog and the button's
 * number.
 */
using System.Linq;
using Tervin.Engine;
using Tervin.Platform.Dialogs;

namespace Tervin.Platform.Android;

/// <summary>A question of the system, and what puts it together.</summary>
sealed class AlertDialog
{
    const string Listener = "android.content.DialogInterface$OnClickListener";
    /// <summary>
    /// These are the numbers that Android's DialogInterface gives its buttons; the listener
    /// receives them unchanged.
    /// </summary>
    const int Positive = -1;
    const int Negative = -2;
    const int Neutral = -3;

    /// <summary>In the order of the question: positive, neutral, negative.</summary>
    readonly DialogAnswer?[] _answers = new DialogAnswer?[3];
    string _title = "";
    string _message = "";
    EditText? _view;
    bool _canBeLeft = true;

    /// <param name="owner">There is only one window to ask in.</param>
    public AlertDialog(Activity owner)
    {
    }

    public AlertDialog SetTitle(string title)
    {
        _title = title;
        return this;
    }

    public AlertDialog SetMessage(string message)
    {
        _message = message;
        return this;
    }

    public AlertDialog SetView(EditText view)
    {
        _view = view;
        return this;
    }

    public AlertDialog SetPositiveButton(string label, JavaProxy listener) => Add(Positive, label, listener);

    public AlertDialog SetNeutralButton(string label, JavaProxy listener) => Add(Neutral, label, listener);

    public AlertDialog SetNegativeButton(string label, JavaProxy listener) => Add(Negative, label, listener);

    public AlertDialog Create() => this;

    /// <summary>A touch beside a question never ends it.</summary>
    public void SetCanceledOnTouchOutside(bool isOn)
    {
    }

    public void SetCancelable(bool isOn) => _canBeLeft = isOn;

    public void Show()
    {
        // Places without a button are null and OfType leaves them out: a positive and a negative
        // button make a list of two, still in order. Without a screen a warning is logged and no
        // listener is told.
        if (SystemDialog.Screen is { } screen)
            screen.Show(new SystemDialog(_title, _message, [.. _answers.OfType<DialogAnswer>()], _view?.Field, _canBeLeft));
        else
            ConsoleLog.Warning($"Nobody can be asked: {_title}");
    }

    /// <summary>
    /// Null as long as that button was not set.
    /// </summary>
    public DialogAnswer? GetButton(int which) => _answers[PlaceOf(which)];

    AlertDialog Add(int which, string label, JavaProxy listener)
    {
        // Setting the same button twice replaces the earlier answer.
        _answers[PlaceOf(which)] = new DialogAnswer(label, () => listener.Tell(Listener, "onClick", this, which));
        return this;
    }

    static int PlaceOf(int which) => which switch { Positive => 0, Neutral => 1, _ => 2 };
}
