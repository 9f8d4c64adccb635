namespace Tervin.Quassel.Native;

/// <summary>Shows the dialogs of the operating system.</summary>
abstract class BaseNativePopup
{
    public abstract void Show(string title, string description, NativeButton button);

    public abstract void Show(string title, string description, NativeButton firstButton, NativeButton secondButton);

    public abstract void Show(string title, string description, NativeButton firstButton, NativeButton secondButton, NativeButton thirdButton);

    public abstract void ShowSingleTextBoxForm(string title, string description, string formText, NativeFormButton okButton, NativeFormButton cancelButton);

    public abstract void ShowWithLink(string title, string description, string linkLabel, string linkURL, NativeButton button);

    public abstract void ShowWithImage(string title, string description, string imagePath, params NativeButton[] buttons);
}
