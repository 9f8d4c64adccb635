using Tervin.Engine;
using Tervin.Palvo.View;

namespace Tervin.Trellan.General;

/// <summary>
/// What comes unasked answers presses that begin once it has stood still for a moment: those before were meant for something else. What
/// opens as the answer to a click or a key hears them at once.
/// </summary>
public sealed class Arrival(Group view)
{
    /// <summary>Seconds. Together with its coming it is at least 0.7: a finger that swipes or is about to tap stops after some 0.3.</summary>
    const float Moment = 0.4f;

    // It may be asked for now and have to wait for its turn.
    readonly bool _isAnswer = Input.HasJustActed;

    public void Follow(ViewOperator opening)
    {
        opening.OnStartedOpening += Begin;
        opening.OnCompletedOpening += Rest;
    }

    /// <summary>It begins to come.</summary>
    public void Begin() => view.ClicksFrom = _isAnswer ? 0 : double.PositiveInfinity;

    /// <summary>It stands still.</summary>
    public void Rest()
    {
        if (!_isAnswer)
            view.ClicksFrom = Clock.SeenTime + Moment;
    }
}
