using Tervin.Engine;
using Tervin.Palvo.View;

namespace Tervin.Trellan.Layouts;

/// <summary>A button of an event, in one of the two columns of the menu.</summary>
public interface IMenuEventButton
{
    Transform ViewTransform { get; }

    /// <summary>The highest stands lowest, next to the thumb.</summary>
    int Priority { get; }

    /// <summary>Opens the button's view inside the column.</summary>
    void Open(ViewController parent, Transform parentTransform);

    void Close();
}
