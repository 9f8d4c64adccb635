using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.View;

namespace Tervin.Trellan.Tutorials;

public enum BasicDirection
{
    Up,
    Down,
    Left,
    Right,
}

/// <summary>The band of the screen in which a text stands.</summary>
public enum TutorialTextLocation
{
    Top,
    Middle,
    Bottom,
}

/// <summary>What one run of a tutorial shows. It opens at once and never waits in a queue.</summary>
public sealed class TutorialDataModel() : ViewModel(forceOpen: true, queuePriority: 0)
{
    /// <summary>What the tutorial is about; it can be lifted above the dimmed screen.</summary>
    public Transform? Target { get; init; }

    /// <summary>Without a key there is no text.</summary>
    public string TextLocalizationKey { get; init; } = "";

    /// <summary>Takes the place of every "%@" in the text.</summary>
    public string TextFormatArg { get; init; } = "";

    public TutorialTextLocation TextLocation { get; init; }

    /// <summary>How far the text stands from the middle of its band.</summary>
    public Vector2 TextOffset { get; init; }

    /// <summary>Where the text stands instead of in its band, which would lie over something that is needed. The card is as wide as this place, and at least as high.</summary>
    public Transform? TextPlace { get; init; }

    public float StartDelayInSeconds { get; init; }

    /// <summary>Whether the screen is dimmed.</summary>
    public bool NeedsFade { get; init; } = true;

    /// <summary>Whether an OK button ends the tutorial.</summary>
    public bool NeedsCloseButton { get; init; }

    /// <summary>Whether only what was lifted can be touched.</summary>
    public bool NeedsTouchBlocker { get; init; }

    public TutorialArrowDataModel? Arrow { get; init; }

    /// <summary>The player has read it, and presses “OK”. This and the next belong to the service that runs the tutorial.</summary>
    internal Action? OnAccepted { get; set; }

    internal Action? OnClosed { get; set; }
}

/// <summary>An arrow that points at something and follows it.</summary>
public sealed record TutorialArrowDataModel(Transform? Anchor, BasicDirection Direction = BasicDirection.Up, Vector2 Offset = default)
{
    /// <summary>Between its tip and what it points at.</summary>
    public float Gap { get; init; } = 10;

    /// <summary>How far it moves away and back.</summary>
    public float Sway { get; init; } = TutorialOverlayAnimator.ARROW_BOB_AMOUNT;
}
