using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Tervin.Trellan.Layouts;

/// <summary>An event's label in its column. All events share this view.</summary>
public sealed class EventButtonView : Component
{
    public static readonly Template<EventButtonView> Template = new(nameof(EventButtonView), static (view, ui) =>
        view.Label = ui.EventLabel(Icons.Star, Vista.Lake).At(0, 3.5f));

    public EventLabel Label { get; private set; } = null!;
}
