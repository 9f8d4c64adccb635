namespace Tervin.Engine;

/// <summary>Hears a press that ended where it began and was no drag.</summary>
public interface IPointerClick
{
    void OnPointerClick(PointerEvent pointer);
}
