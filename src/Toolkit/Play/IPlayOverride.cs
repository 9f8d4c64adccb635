using Tervin.Trellan.General;

namespace Tervin.Trellan.Play;

/// <summary>Another round that the play button leads to for once, such as the bonus round.</summary>
public interface IPlayOverride
{
    bool IsActive { get; }

    Scene Target { get; }

    /// <summary>The text of the button's badge.</summary>
    string BadgeLocalizationKey { get; }
}
