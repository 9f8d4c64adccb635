/*
 * Declares the club's toggle, its installers for project, menu and end screen, and the stored keys
 * under the service's "VelkClub" domain.
 */
using Tervin.Trellan.Envelope;

namespace Velk.Economy.Offers.Club;

/// <summary>The club with its daily gift.</summary>
public static class VelkClubFeature
{
    public static readonly Feature Record = new("VelkClub")
    {
        IsOn = static toggles => toggles.VelkClub,
        Project = [typeof(VelkClubInstaller)],
        Menu = [typeof(VelkClubMenuInstaller)],
        EndScreen = [typeof(VelkClubMenuInstaller)],
        StoredKeys = new() { Travelling = ["VelkClub/*"] },
    };
}
