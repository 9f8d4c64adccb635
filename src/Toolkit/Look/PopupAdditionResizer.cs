using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>Makes a card higher for as long as an optional block on it is shown. It sits on the block; set its card in the template.</summary>
public sealed class PopupAdditionResizer : Component
{
    float _added;

    public Transform? MainHolder { get; set; }

    protected override void OnEnabled() => Add(Transform.Size.Y);

    // What was added, whatever size the block has by now.
    protected override void OnDisabled() => Add(-_added);

    void Add(float height)
    {
        if (MainHolder == null || !MainHolder.Object.Exists())
            return;
        MainHolder.SizeDelta += new System.Numerics.Vector2(0, height);
        _added += height;
    }
}
