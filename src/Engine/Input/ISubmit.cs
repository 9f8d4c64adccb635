namespace Tervin.Engine;

/// <summary>Hears the confirm key while the object is selected.</summary>
public interface ISubmit
{
    void OnSubmit();
}
