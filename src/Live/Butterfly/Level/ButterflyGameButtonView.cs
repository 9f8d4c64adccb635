using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;

namespace Velk.Butterfly;

/// <summary>The butterfly beside the gear, with words left, the time of its rest, or a gift.</summary>
public sealed class ButterflyGameButtonView : Component
{
    internal Group Fading { get; set; } = null!;

    internal Caption Note { get; set; } = null!;

    internal Caption Claim { get; set; } = null!;

    internal Picture IconImage { get; set; } = null!;

    public Button Button { get; internal set; } = null!;

    /// <summary>Where a caught butterfly flies to.</summary>
    public Transform IconRect => IconImage.Transform;

    public void SetIcon(string icon) => IconImage.Source = Icons.Load(icon);

    public void SetNote(string text, bool isClaim)
    {
        Note.Object.Active = !isClaim;
        Claim.Object.Active = isClaim;
        (isClaim ? Claim : Note).Text = text;
    }
}
