/*
 * Lets a component receive scrolling by implementing one method that takes the pointer's event.
 */
namespace Tervin.Engine;

public interface IPointerScroll
{
    void OnScroll(PointerEvent pointer);
}
