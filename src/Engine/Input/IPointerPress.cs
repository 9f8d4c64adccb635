namespace Tervin.Engine;

/// <summary>Hears a press and its end, wherever the pointer is by then. A press that the system breaks off ends as well.</summary>
public interface IPointerPress
{
    void OnPointerDown(PointerEvent pointer);

    void OnPointerUp(PointerEvent pointer);
}
