/*
 * Lets testers read the wheel's state and act on it through admin entries. Nothing is stored here:
 * each getter asks the state services anew, and each method hands straight over to one of them.
 */
using Tervin.Palvo.ServiceLocator;

namespace Velk.FortuneWheel;

/// <summary>Lets testers see how the wheel stands and drive it.</summary>
public sealed class FortuneWheelAdmin
{
    /// <summary>
    /// Other classes put their entries under this prefix too. It must keep its closing slash, since
    /// names are simply appended: "FortuneWheel/" + "State".
    /// </summary>
    public const string ROOT = "FortuneWheel/";

    [Resolve] readonly Standard.IState _standard = null!;
    [Resolve] readonly Golden.IState _golden = null!;
    [Resolve] readonly StateManager _state = null!;

    [AdminValue(ROOT + "State")]
    public string State => _state.GetState().ToString();

    [AdminValue(ROOT + "Remaining Spins")]
    public int RemainingSpins => _standard.GetActualRemainingSpinCount();

    [AdminValue(ROOT + "Free Spins")]
    public int FreeSpins => _standard.GetFreeSpinCount();

    [AdminValue(ROOT + "Total Spins")]
    public int TotalSpins => _standard.GetTotalSpinCount();

    /// <summary>
    /// Can be written as well as read: while it is true, Controller.Open() picks the golden face
    /// before the daily one.
    /// </summary>
    [AdminValue(ROOT + "Golden Pending")]
    public bool GoldenPending
    {
        get => _golden.PendingDelivery;
        set => _golden.PendingDelivery = value;
    }

    [AdminMethod(ROOT + "Complete Round")]
    public void CompleteRound() => _standard.CompleteRound();

    [AdminMethod(ROOT + "Reset")]
    public void Reset() => _state.ResetForTesting();

    [AdminMethod(ROOT + "Recheck Gate")]
    public void RecheckGate() => _state.BootstrapAndEvaluate();
}
