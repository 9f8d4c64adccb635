using Tervin.Engine;

namespace Tervin.Platform.Android;

/// <summary>Stands in for the store's word on newer versions; tests can have one, or a store that does not answer.</summary>
public sealed class AppUpdates
{
    const string Listener = "com.google.android.gms.tasks.OnCompleteListener";
    const int None = 1;
    const int Available = 2;

    static AppUpdates() => App.Ended += static () => IsAvailable = IsSilent = false;

    public static bool IsAvailable { get; set; }

    public static bool IsSilent { get; set; }

    public static AppUpdates Create(object activity) => new();

    public AppUpdates GetAppUpdateInfo() => this;

    public void AddOnCompleteListener(JavaProxy listener) => listener.Tell(Listener, "onComplete", this);

    public bool IsSuccessful() => !IsSilent;

    public AppUpdates GetResult() => this;

    public int UpdateAvailability() => IsAvailable ? Available : None;
}
