namespace Tervin.Engine;

// A component takes part by implementing these. The nearest object that has a handler gets the notice, from what
// lies under the pointer upwards; enter and exit reach every object above as well.

/// <summary>Hears when the pointer comes over the object and when it goes.</summary>
public interface IPointerHover
{
    void OnPointerEnter(PointerEvent pointer);

    void OnPointerExit(PointerEvent pointer);
}
