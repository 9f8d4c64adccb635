/*
 * Passes each kind of dialog to one platform implementation, which is looked up on first use and
 * dropped when the app ends. Only the dialog with a picture does work of its own: the picture goes
 * to the platform as a file path, so it is written to the data folder first and deleted after the
 * call.
 */
using System.IO;
using SkiaSharp;
using Tervin.Engine;
using Tervin.Quassel.Core.Internal;

namespace Tervin.Quassel.Native;

/// <summary>Asks the player through the operating system's own dialogs.</summary>
public static class NativePopup
{
    const string TEMP_POPUP_IMAGE_NAME = "temp_popup_image.png";

    static BaseNativePopup? _instance;

    static NativePopup() => App.Ended += static () => _instance = null;

    static BaseNativePopup Instance => _instance ??= ReflectionHelper.GetServiceInstance<BaseNativePopup>();

    public static void Prompt(string title, string description, NativeButton button) => Instance.Show(title, description, button);

    public static void Prompt(string title, string description, NativeButton firstButton, NativeButton secondButton) =>
        Instance.Show(title, description, firstButton, secondButton);

    public static void Prompt(string title, string description, NativeButton firstButton, NativeButton secondButton, NativeButton thirdButton) =>
        Instance.Show(title, description, firstButton, secondButton, thirdButton);

    /// <summary>Turns the label into a link wherever it stands in the description.</summary>
    public static void Prompt(string title, string description, string linkLabel, string linkURL, NativeButton button) =>
        Instance.ShowWithLink(title, description, linkLabel, linkURL, button);

    /// <summary>Asks for a line of text, such as an e-mail address.</summary>
    public static void PromptForm(string title, string description, string formText, NativeFormButton okButton, NativeFormButton cancelButton) =>
        Instance.ShowSingleTextBoxForm(title, description, formText, okButton, cancelButton);

    /// <summary>Shows a picture above one to three buttons.</summary>
    public static void PromptWithImage(string title, string description, SKImage image, params NativeButton[] buttons)
    {
        // The name is fixed, so there is one such file at a time and File.Create overwrites
        // whatever an earlier dialog left there.
        var path = Path.Combine(NativeData.PersistentDataPath, TEMP_POPUP_IMAGE_NAME);
        // The block closes the file before the dialog is shown; otherwise the platform could open
        // it while it is still locked or not fully written.
        using (var file = File.Create(path))
        using (var png = image.Encode(SKEncodedImageFormat.Png, 100))
            png.SaveTo(file);
        // An implementation has to read the picture before it returns, because the file is deleted
        // right after.
        Instance.ShowWithImage(title, description, path, buttons);
        File.Delete(path);
    }
}
