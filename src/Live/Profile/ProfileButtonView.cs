/*
 * Builds the button that carries the player's portrait, and hands both out for a controller to
 * bind and fill.
 */
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;

namespace Velk.Profile;

/// <summary>The player's own portrait, beside the gear.</summary>
public sealed class ProfileButtonView : Component
{
    public static readonly Template<ProfileButtonView> Template = new(nameof(ProfileButtonView), static (view, ui) =>
    {
        view.Button = ui.ProfileButton();
        // The frame comes with the button, so the button has to be made first.
        view.Portrait = view.Button.Object.GetInChildren<MemberFrame>()!;
    });

    public Button Button { get; private set; } = null!;

    public MemberFrame Portrait { get; private set; } = null!;
}
