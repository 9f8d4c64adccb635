/*
 * Carries the holders, pieces and timings of a screen, without moving anything itself.
 * SceneLayoutController makes one animator per entry of Items while it builds, so entries must be
 * in place by then.
 */
using Tervin.Engine;

namespace Tervin.Trellan.Layouts;

/// <summary>A screen of buttons: its template says where each feature's button goes, and how they all leave.</summary>
public sealed class FullscreenButtonLayout : Component, ILayoutItemProvider
{
    /// <summary>Takes all touches while the screen settles.</summary>
    public SceneObject ClickBlocker { get; set; } = null!;

    public Transform TopLeftButtonHolder { get; set; } = null!;

    public Transform TopCenterButtonHolder { get; set; } = null!;

    public Transform TopRightButtonHolder { get; set; } = null!;

    public Transform TopRightSecondButtonHolder { get; set; } = null!;

    public Transform BottomLeftButtonHolder { get; set; } = null!;

    public Transform BottomRightButtonHolder { get; set; } = null!;

    public Transform HeaderHolder { get; set; } = null!;

    public Transform CenterHolder { get; set; } = null!;

    public Transform PrimaryButtonHolder { get; set; } = null!;

    public Transform SecondaryButtonHolder { get; set; } = null!;

    public Transform RightButtonListHolder { get; set; } = null!;

    public Transform LeftButtonListHolder { get; set; } = null!;

    public LayoutItemDictionary Items { get; } = [];

    /// <summary>
    /// Multiplied by a piece's MoveFactor: 60 with factor 2 gives 120. A BaseDistanceOverride above
    /// 0 replaces it.
    /// </summary>
    public float BaseMoveDistance { get; set; } = 60;

    public float OpenDuration { get; set; } = 0.3f;

    /// <summary>
    /// A piece turned round half way needs only its share: 0.5 * 0.2 = 0.1.
    /// </summary>
    public float CloseDuration { get; set; } = 0.2f;

    public Ease Ease { get; set; } = Eases.OutCubic;

    /// <summary>
    /// When false, pieces are set to shown at build.
    /// </summary>
    public bool AnimateOnFirstOpen { get; set; } = true;

    /// <summary>
    /// When false, the layout doesn't follow the scene's unloading stream either.
    /// </summary>
    public bool AnimateOnSceneChange { get; set; } = true;
}
