/*
 * Answers each request for a dialog by writing one log line through Refuse and returning at once.
 * No button's action is invoked, so code that goes on only from such an action does not go on
 * here.
 */
using Tervin.Quassel.Core;

namespace Tervin.Quassel.Native;

/// <summary>Shows nothing; no button is ever pressed.</summary>
sealed class NativePopupPlaceholder : BaseNativePopup
{
    public override void Show(string title, string description, NativeButton button) => Refuse();

    public override void Show(string title, string description, NativeButton firstButton, NativeButton secondButton) => Refuse();

    public override void Show(string title, string description, NativeButton firstButton, NativeButton secondButton, NativeButton thirdButton) =>
        Refuse();

    public override void ShowSingleTextBoxForm(
        string title, string description, string formText, NativeFormButton okButton, NativeFormButton cancelButton) => Refuse();

    public override void ShowWithLink(string title, string description, string linkLabel, string linkURL, NativeButton button) => Refuse();

    /// <summary>
    /// The file at imagePath is not opened; NativePopup.PromptWithImage still writes it before this
    /// call and deletes it after.
    /// </summary>
    public override void ShowWithImage(string title, string description, string imagePath, params NativeButton[] buttons) => Refuse();

    static void Refuse() => Log.Info(Tag.NATIVE, "Native popup is not supported on this platform");
}
