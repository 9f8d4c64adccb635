/*
 * Shows the club's state in the admin panel and passes its commands straight to VelkClubService,
 * keeping no state here.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.GameData;

namespace Velk.Economy.Offers.Club;

/// <summary>Lets testers see and move the club's day.</summary>
public sealed class VelkClubAdmin
{
    const string Root = "VelkClub/";

    [Resolve] readonly VelkClubService _service = null!;

    [AdminValue(Root + "State")]
    public string State => _service.State.ToString();

    [AdminValue(Root + "Has Pro")]
    public bool HasPro => UserData.HasPro();

    [AdminValue(Root + "Has Free Trial")]
    public bool HasFreeTrial => _service.HasFreeTrial;

    [AdminValue(Root + "Last Claim Date")]
    public string LastClaimDate => _service.LastClaimDate;

    /// <summary>
    /// Changes between the trial and the plain subscription with the service's AllowTrial and the
    /// trial's availability.
    /// </summary>
    [AdminValue(Root + "Product Id")]
    public string ProductId => _service.Product.ProductId;

    [AdminMethod(Root + "Claim Now")]
    public void Claim() => _service.MarkTaken();

    /// <summary>
    /// Clears the ledger entry as well as the date, since either one alone keeps the state at
    /// Countdown.
    /// </summary>
    [AdminMethod(Root + "Reset Last Claim")]
    public void Reset() => _service.ForgetTaken();

    [AdminMethod(Root + "Refresh")]
    public void Refresh() => _service.Refresh();
}
