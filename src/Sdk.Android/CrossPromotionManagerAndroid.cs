/*
 * Sends the player to another program's store page through Android view intents. ShowPopup tries
 * the store app first and falls back to the page's address when that throws; if this fails too, it
 * is only logged. Whether a program is installed is found out by asking for its package.
 */
using System;
using Tervin.Platform.Android;
using Tervin.Quassel.Core;
using Tervin.Quassel.Native;

namespace Tervin.Quassel.Monetization;

/// <summary>Asks a phone which programs it has, and opens the store for the others.</summary>
sealed class CrossPromotionManagerAndroid : BaseCrossPromotionManager
{
    const string PLAY_STORE_PACKAGE = "com.android.vending";

    public override void ShowPopup(string appBundleId)
    {
        try
        {
            View("market://details?id=" + appBundleId, PLAY_STORE_PACKAGE);
        }
        catch (Exception exception)
        {
            Log.Error(Tag.CROSSPROMO, "Error launching Play Store app: " + exception.Message);
            ShowPage(appBundleId);
        }
    }

    protected override bool IsAppInstalled(string appId)
    {
        try
        {
            using var packages = NativeBridgeAndroid.Context.Call<JavaObject>("getPackageManager");
            // Android throws when it finds no such package, so the exception is the answer no.
            // Other failures count as not installed too.
            packages.Call("getPackageInfo", appId, 0);
            return true;
        }
        catch (Exception)
        {
            return false;
        }
    }

    static void ShowPage(string appBundleId)
    {
        try
        {
            View(QuasselData.GetStorePage(appBundleId), package: null);
        }
        catch (Exception exception)
        {
            Log.Error(Tag.CROSSPROMO, "Error launching Play Store in browser: " + exception.Message);
        }
    }

    static void View(string address, string? package)
    {
        using var intent = JavaObject.Create("android.content.Intent", "android.intent.action.VIEW");
        // Naming the package binds the intent to that app, so it fails if the app is missing,
        // which starts the fallback. With null, Android chooses who opens the address.
        if (package != null)
            intent.Call("setPackage", package);
        intent.Call("setData", NativeBridgeAndroid.CallStaticMethod<JavaObject>("android.net.Uri", "parse", address));
        intent.Call("setFlags", NativeBridgeAndroid.NewTask);
        NativeBridgeAndroid.CurrentActivity.Call("startActivity", intent);
    }
}
