using Tervin.Trellan.Envelope;

namespace Velk.Profile;

/// <summary>Who the player is, and the strip that counts up their points.</summary>
public static class ProfileFeature
{
    public static readonly Feature Record = new("Profile")
    {
        Project = [typeof(ProfileServicesInstaller)],
        Menu = [typeof(ProfileEditInstaller), typeof(ProfileInstaller)],
        EndScreen = [typeof(ProfileEditInstaller)],
        StoredKeys = new() { Travelling = ["UserProfile/*"] },
    };
}
