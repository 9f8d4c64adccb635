using System.Globalization;
using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Velk.WeeklyEvent;

/// <summary>How much was collected in this level.</summary>
public sealed class WeeklyEventItemCounterView : Component
{
    internal Caption Caption { get; set; } = null!;

    public Label CounterText => Caption.Label;

    /// <summary>Where finds fly to.</summary>
    public Picture ItemIcon => Caption.Picture;

    public void SetCount(int count) => Caption.Text = count.ToString(CultureInfo.InvariantCulture);

    public void SetItemIcon(string icon) => Caption.Icon = icon;
}
