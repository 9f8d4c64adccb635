/*
 * Draws a strip along the bottom of the screen and passes a tap on it to Touched. Open builds the
 * object from a template, subscribes Fit to BottomArea and calls it once by hand. From then on Fit
 * follows the height that BottomArea reports, until OnDestroyed ends the subscription.
 */
using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Quassel.Monetization;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Tervin.Trellan.Look;

namespace Tervin.Trellan.StandIns;

/// <summary>A banner that sells nothing, in the room that the game keeps free for one.</summary>
public sealed class TestBanner : Component, IPointerClick
{
    /// <summary>Of the strip on the screen that everything is drawn for.</summary>
    const float Middle = 32.5f;

    static readonly TextStyle Words = new() { Size = 13, Weight = 700, Color = CoverPieces.SoftText, Align = TextAlign.Left };

    Transform _strip = null!;

    public Action? Touched { get; set; }

    public static TestBanner Open()
    {
        var banner = new Template<TestBanner>("TestBanner", static (banner, ui) =>
        {
            banner.Add<Canvas>().Layer = DrawingLayers.AdStrip;
            var strip = ui.Form(CoverPieces.Ground, 0, 0);
            banner._strip = strip.Transform;
            var edge = new Ui(strip.Object).Form(CoverPieces.Line, 0, 1.5f);
            // Both anchors lie at the top of the strip, so the line spans its width and stays on
            // its upper edge whatever height Fit sets.
            edge.Transform.AnchorMin = new Vector2(0, 1);
            edge.Transform.AnchorMax = Vector2.One;
            var words = new Ui(strip.Object);
            var end = words.CoverTag(Localization.GetText("TestAdText"), x: 16, Middle);
            words.Text(Localization.GetText("TestAdBannerText"), Words, 200, 20).FromCorner(end + 14 + 100, Middle);
            BottomArea.AddPersistentListener(banner.Fit);
            // Sizes the strip now, without waiting for the area's next report.
            banner.Fit(BottomArea.RelativeSafeHeight, BottomArea.RelativeBannerHeight);
        }).Instantiate();
        banner.Object.Persist();
        return banner;
    }

    public void OnPointerClick(PointerEvent pointer) => Touched?.Invoke();

    /// <summary>
    /// Otherwise the area would go on calling Fit for a banner that is gone.
    /// </summary>
    protected override void OnDestroyed() => BottomArea.RemovePersistentListener(Fit);

    void Fit(float room, float height)
    {
        _strip.AnchorMin = Vector2.Zero;
        // Anchors are shares of the parent: a height of 0.1 covers the full width and the lowest
        // tenth.
        _strip.AnchorMax = new Vector2(1, height);
        _strip.SizeDelta = _strip.AnchoredPosition = Vector2.Zero;
    }
}
