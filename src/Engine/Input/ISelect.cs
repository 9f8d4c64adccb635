namespace Tervin.Engine;

/// <summary>Hears when the keyboard starts and stops to speak to the object.</summary>
public interface ISelect
{
    void OnSelect();

    void OnDeselect();
}
