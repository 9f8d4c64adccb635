using System.Globalization;
using Tervin.Engine;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Velk.Butterfly;

/// <summary>One flower of the garden: how many have come to it, and the one that is here just now in a round frame.</summary>
public sealed class ButterflyCollectableView : Component
{
    internal Caption Count { get; set; } = null!;

    internal Picture Resting { get; set; } = null!;

    internal SceneObject ActivePanel { get; set; } = null!;

    internal Caption Moves { get; set; } = null!;

    internal Caption Time { get; set; } = null!;

    internal Caption Claim { get; set; } = null!;

    public void SetCount(int count) => Count.Text = count.ToString(CultureInfo.InvariantCulture);

    public void SetActiveOpen(bool isOpen)
    {
        ActivePanel.Active = isOpen;
        Resting.Object.Active = !isOpen;
    }

    /// <summary>How many words are left, how long it rests, or that a gift waits.</summary>
    public void ShowState(ButterflyEventStateRefreshEvent butterfly, string claimText)
    {
        Moves.Object.Active = butterfly.State == ButterflyState.Catching;
        Time.Object.Active = butterfly.State == ButterflyState.Waiting;
        Claim.Object.Active = butterfly.State == ButterflyState.Ready;
        Moves.Text = butterfly.CatchingMovesLeft.ToString(CultureInfo.InvariantCulture);
        Time.Text = TimerText.Format(butterfly.WaitingRemaining);
        Claim.Text = claimText;
    }
}
