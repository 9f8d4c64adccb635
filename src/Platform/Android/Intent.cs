/*
 * Gathers an address, a package and an extra, and Start then turns the action into something the
 * computer can do. The setters return the same object, so calls can be chained, and they must come
 * before Start. Categories, flags and types are accepted but have no effect.
 */
using System;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Platform.Dialogs;

namespace Tervin.Platform.Android;

/// <summary>A wish that another program shall fulfil.</summary>
sealed class Intent(string action)
{
    const string View = "android.intent.action.VIEW";
    const string Send = "android.intent.action.SEND";
    const string Settings = "android.settings.APPLICATION_DETAILS_SETTINGS";

    Address? _address;
    string? _package;
    object? _extra;

    public Intent(string action, Address address) : this(action) => _address = address;

    /// <summary>There is one program for everything, so nothing is left to choose.</summary>
    public static Intent CreateChooser(Intent intent, string title) => intent;

    public Intent AddCategory(string category) => this;

    public Intent SetFlags(int flags) => this;

    public Intent SetData(Address address)
    {
        _address = address;
        return this;
    }

    public Intent SetType(string type) => this;

    /// <summary>What is handed over: a text, or the address of a file.</summary>
    public Intent PutExtra(string name, object extra)
    {
        // One slot serves all names, so a second extra replaces the first.
        _extra = extra;
        return this;
    }

    public Intent SetPackage(string name)
    {
        _package = name;
        return this;
    }

    public void Start()
    {
        switch (action)
        {
            // Stands first, so a named package throws even when the action and address could be
            // served.
            case var _ when _package != null:
                throw new KeyNotFoundException($"No program {_package} is installed.");
            // The link is opened within the guard: if OpenUrl returns false, no later case matches
            // View and the default throws.
            case View when _address != null && Computer.OpenUrl(_address.ToString()):
                break;
            case Send when _extra is string text:
                Computer.Clipboard = text;
                SystemDialog.Screen?.TellCopied();
                break;
            // Only the kind of extra counts here; the address itself is not used.
            case Send when _extra is Address:
                SystemDialog.Screen?.TellSaved();
                break;
            case Settings:
                ConsoleLog.Write("A computer has no page with settings for one program.");
                break;
            default:
                throw new InvalidOperationException($"Nothing answers {action} {_address}.");
        }
    }
}
