namespace Tervin.Platform.Android;

/// <summary>
/// The games service, as the app's Java side offers it: a player signs in and keeps texts there. Here that is the folder which the
/// player has chosen in the settings, so nobody can be signed in without having chosen one.
/// </summary>
public sealed class PlayGamesManager
{
    const string Interfaces = "com.tervin.playgamesmanager.PlayGamesManager$";
    const int SignedIn = 0;

    public PlayGamesManager(object activity)
    {
    }

    public void Authenticate(JavaProxy callback) => IsAuthenticated(callback);

    public void IsAuthenticated(JavaProxy callback) =>
        callback.Tell(Interfaces + "AuthenticationCallback", "onAuthenticationComplete", CloudFolder.IsChosen ? SignedIn : (int)CloudAnswer.NotSignedIn);

    public void SaveStringToCloud(string key, string value, JavaProxy callback) =>
        CloudFolder.Save(key, value, answer => callback.Tell(Interfaces + "CloudSaveCallback", "onCloudSaveComplete", (int)answer, ""));

    public void LoadStringFromCloud(string key, JavaProxy callback) =>
        CloudFolder.Load(key, (text, answer) => callback.Tell(Interfaces + "CloudLoadCallback", "onCloudLoadComplete", text, (int)answer, ""));
}
