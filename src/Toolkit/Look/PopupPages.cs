using System.Numerics;
using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>Popups that bring a page of their own instead of the usual card.</summary>
public static class PopupPages
{
    /// <summary>The hand for a page over the dimmed screen.</summary>
    public static Ui PopupPage(this Ui ui, float width, float height)
    {
        ui.Form(Palette.Dim, 0, 0).Transform.Fill();
        var page = ui.Inside("Page");
        page.Parent.Transform.Pin(new Vector2(0.5f), new Vector2(0, 4), new Vector2(width, height));
        return page;
    }
}
