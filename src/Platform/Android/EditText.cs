using Tervin.Platform.Dialogs;

namespace Tervin.Platform.Android;

/// <summary>A line to type into, within a question.</summary>
sealed class EditText
{
    const string Watcher = "android.text.TextWatcher";

    /// <param name="owner">There is only one window to type in.</param>
    public EditText(Activity owner)
    {
    }

    public DialogField Field { get; } = new();

    /// <summary>A computer's keyboard has the keys for every kind of text.</summary>
    public void SetInputType(int type)
    {
    }

    public void AddTextChangedListener(JavaProxy watcher) => Field.Changed += text => watcher.Tell(Watcher, "afterTextChanged", text);

    public void SetText(string text) => Field.Text = text;

    public string GetText() => Field.Text;
}
