namespace Tervin.Engine;

/// <summary>Follows a pressed pointer that moves.</summary>
public interface IPointerDrag
{
    /// <summary>Something on the object was pressed, so a drag may follow.</summary>
    void OnMayDrag(PointerEvent pointer)
    {
    }

    void OnBeginDrag(PointerEvent pointer)
    {
    }

    void OnDrag(PointerEvent pointer);

    void OnEndDrag(PointerEvent pointer)
    {
    }
}
