using System;

namespace Tervin.Platform.Android;

/// <summary>The number by which a maker knows all its programs on one device. There is no such register here, so each asker gets a new one to keep.</summary>
public sealed class AppSet
{
    const int OnlyThisProgram = 1;

    public static AppSet GetClient(object context) => new();

    public AppSet GetAppSetIdInfo() => this;

    public void AddOnSuccessListener(JavaProxy listener) => listener.Tell("com.google.android.gms.tasks.OnSuccessListener", "onSuccess", this);

    public string GetId() => Guid.NewGuid().ToString();

    public int GetScope() => OnlyThisProgram;
}
