using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;

namespace Tervin.Trellan.Tutorials;

/// <summary>What lies above the screen while something is taught.</summary>
public sealed class TutorialOverlayView : Component
{
    /// <summary>Keeps the finger away from everything that was not lifted above it.</summary>
    public SceneObject Blocker { get; set; } = null!;

    public Dim FadePanel { get; set; } = null!;

    public Transform TopAnchor { get; set; } = null!;

    public Transform MiddleAnchor { get; set; } = null!;

    public Transform BottomAnchor { get; set; } = null!;

    /// <summary>The card that carries the text.</summary>
    public Transform TextHolder { get; set; } = null!;

    public Label Text { get; set; } = null!;

    public Pointer Arrow { get; set; } = null!;

    public Button CloseButton { get; set; } = null!;

    public Label CloseButtonLabel { get; set; } = null!;

    public Group CanvasGroup { get; set; } = null!;

    /// <summary>Runs on every frame, after everything has moved.</summary>
    public Action? LateUpdateCallback { get; set; }

    /// <summary>Makes the card as high as its text, with the button at its end if there is one.</summary>
    /// <param name="least">How wide it is, and how high at least, if not as usual.</param>
    public void FitText(Vector2? least) => TutorialOverlayTemplate.FitText(this, least ?? TutorialOverlayTemplate.Card);

    protected override void OnLateUpdate() => LateUpdateCallback?.Invoke();
}
