using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Tervin.Engine;
using Tervin.Quassel.Tools;

namespace Tervin.Trellan.Overlay.Admin;

/// <summary>Shares out one row among the tabs that are there, to each as much as its name needs.</summary>
sealed class AdminTabRow : Component
{
    const float Gap = 4;

    int _shown;

    public List<AdminButton> Tabs { get; } = [];

    protected override void OnEnabled() => Arrange();

    // A tab comes and goes with what it has to show.
    protected override void OnUpdate()
    {
        if (Tabs.Count(static tab => tab.Object.Active) != _shown)
            Arrange();
    }

    void Arrange()
    {
        var shown = Tabs.Where(static tab => tab.Object.Active).ToList();
        _shown = shown.Count;
        var free = Transform.Size.X - Gap * (_shown - 1) - shown.Sum(static tab => tab.Label.PreferredSize.X);
        var x = 0f;
        foreach (var tab in shown)
        {
            var width = tab.Label.PreferredSize.X + free / _shown;
            tab.Transform.Pivot = new Vector2(0, 0.5f);
            tab.Transform.Pin(new Vector2(0, 0.5f), new Vector2(x, 0), new Vector2(width, Transform.Size.Y));
            x += width + Gap;
        }
    }
}
