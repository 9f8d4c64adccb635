using System;
using System.Collections.Generic;
using Tervin.Engine;

namespace Tervin.Platform.Android;

/// <summary>A wish that another program shall fulfil.</summary>
sealed class Intent(string action)
{
    const string View = "android.intent.action.VIEW";
    const string Settings = "android.settings.APPLICATION_DETAILS_SETTINGS";

    Address? _address;
    string? _package;

    public Intent(string action, Address address) : this(action) => _address = address;

    public Intent AddCategory(string category) => this;

    public Intent SetFlags(int flags) => this;

    public Intent SetData(Address address)
    {
        _address = address;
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
            case var _ when _package != null:
                throw new KeyNotFoundException($"No program {_package} is installed.");
            case View when _address != null && Computer.OpenUrl(_address.ToString()):
                break;
            case Settings:
                ConsoleLog.Write("A computer has no page with settings for one program.");
                break;
            default:
                throw new InvalidOperationException($"Nothing answers {action} {_address}.");
        }
    }
}
