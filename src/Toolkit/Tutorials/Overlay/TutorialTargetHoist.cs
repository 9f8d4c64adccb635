using Tervin.Engine;

namespace Tervin.Trellan.Tutorials;

/// <summary>Lifts something out of its screen, above the tutorial that speaks of it, and puts it back.</summary>
public sealed class TutorialTargetHoist
{
    readonly Transform _target;
    readonly Canvas _canvas;
    readonly bool _addedCanvas;
    readonly int _originalSortingOrder;
    readonly bool _originalOverrideSorting;

    TutorialTargetHoist(Transform target, int sortingOrder)
    {
        _target = target;
        var own = target.Object.Get<Canvas>();
        _addedCanvas = own == null;
        _canvas = own ?? target.Object.Add<Canvas>();
        _originalSortingOrder = _canvas.Order;
        _originalOverrideSorting = _canvas.HasOwnOrder;
        _canvas.HasOwnOrder = true;
        _canvas.Order = sortingOrder;
    }

    public static TutorialTargetHoist? Apply(Transform? target, int sortingOrder) =>
        target?.Object.Exists() == true ? new TutorialTargetHoist(target, sortingOrder) : null;

    public void Restore()
    {
        if (!_target.Object.Exists())
            return;
        if (_addedCanvas)
        {
            // Until it is gone at the end of the frame, it must not stay above everything.
            _canvas.Enabled = false;
            _canvas.Destroy();
            return;
        }
        _canvas.Order = _originalSortingOrder;
        _canvas.HasOwnOrder = _originalOverrideSorting;
    }
}
