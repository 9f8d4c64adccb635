/*
 * Shares a text or a picture by building an Android send intent and letting Choose open the
 * system's list of programs. A picture must first be in the gallery, because the intent carries
 * its address and not its bytes.
 */
using System.Collections.Generic;
using Tervin.Platform.Android;
using Tervin.Quassel.Core;

namespace Tervin.Quassel.Native;

/// <summary>Hands texts and pictures to whatever program of a phone the player chooses.</summary>
sealed class SocialMediaManagerAndroid : BaseSocialMediaManager
{
    const string Send = "android.intent.action.SEND";
    const int GrantReadAndWrite = 3;

    /// <summary>
    /// Maps an image name to its gallery address. The name alone decides: sharing under a known
    /// name reuses the address and does not save the bytes again.
    /// </summary>
    readonly Dictionary<string, string> _savedImages = [];

    public override void Share(string text)
    {
        using var intent = JavaObject.Create("android.content.Intent", Send);
        intent.Call("setType", "text/plain");
        intent.Call("putExtra", "android.intent.extra.TEXT", text);
        Choose(intent, "Share to");
    }

    public override void Share(byte[] image, string imageName)
    {
        var address = _savedImages.GetValueOrDefault(imageName) ?? NativeGallery.SaveImageToGallery(image, image.Length, imageName);
        if (string.IsNullOrEmpty(address))
        {
            // Leaving here keeps the failed address out of the map, so the next share under this
            // name tries to save again.
            Log.Error(Tag.MEDIA, "Failed to save image to gallery");
            return;
        }
        _savedImages.TryAdd(imageName, address);
        using var intent = JavaObject.Create("android.content.Intent", Send);
        intent.Call("setType", "image/png");
        intent.Call("putExtra", "android.intent.extra.STREAM", NativeBridgeAndroid.CallStaticMethod<JavaObject>("android.net.Uri", "parse", address));
        // 3 is 1 for reading plus 2 for writing, the permissions that let the chosen program open
        // the address.
        intent.Call("setFlags", GrantReadAndWrite);
        Choose(intent, "Share Image");
    }

    static void Choose(JavaObject intent, string title)
    {
        using var chooser = NativeBridgeAndroid.CallStaticMethod<JavaObject>("android.content.Intent", "createChooser", intent, title);
        NativeBridgeAndroid.CurrentActivity.Call("startActivity", chooser);
    }
}
