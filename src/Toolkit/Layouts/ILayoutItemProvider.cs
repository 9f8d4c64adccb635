using Tervin.Engine;

namespace Tervin.Trellan.Layouts;

/// <summary>A view whose pieces slide away when a popup opens. What places a piece moves its parent, never the piece itself.</summary>
public interface ILayoutItemProvider
{
    LayoutItemDictionary Items { get; }

    float BaseMoveDistance { get; }

    float OpenDuration { get; }

    float CloseDuration { get; }

    Ease Ease { get; }

    bool AnimateOnFirstOpen { get; }

    bool AnimateOnSceneChange { get; }
}
