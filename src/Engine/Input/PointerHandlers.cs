namespace Tervin.Engine;

// A component takes part by implementing these. The nearest object that has a handler gets the notice, from what
// lies under the pointer upwards; enter and exit reach every object above as well.

/// <summary>Hears when the pointer comes over the object and when it goes.</summary>
public interface IPointerHover
{
    void OnPointerEnter(PointerEvent pointer);

    void OnPointerExit(PointerEvent pointer);
}

/// <summary>Hears a press and its end, wherever the pointer is by then. A press that the system breaks off ends as well.</summary>
public interface IPointerPress
{
    void OnPointerDown(PointerEvent pointer);

    void OnPointerUp(PointerEvent pointer);
}

/// <summary>Hears a press that ended where it began and was no drag.</summary>
public interface IPointerClick
{
    void OnPointerClick(PointerEvent pointer);
}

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

public interface IPointerScroll
{
    void OnScroll(PointerEvent pointer);
}

/// <summary>Hears when the keyboard starts and stops to speak to the object.</summary>
public interface ISelect
{
    void OnSelect();

    void OnDeselect();
}

/// <summary>Hears the confirm key while the object is selected.</summary>
public interface ISubmit
{
    void OnSubmit();
}
