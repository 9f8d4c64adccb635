using System;
using Tervin.Engine;
using Tervin.Trellan.General;
using Tervin.Trellan.Look;

namespace Tervin.Trellan.StandIns;

/// <summary>
/// One plain sheet above the whole game, which waits beneath: for purchases without money and for ads that sell nothing.
/// Whoever opens it brings the content, from the pieces in <see cref="CoverPieces"/>.
/// </summary>
public sealed class Cover : Component
{
    static readonly Template<Canvas> Shield = new("Shield", static (canvas, ui) =>
    {
        canvas.Layer = DrawingLayers.Cover;
        ui.Form(Color.Clear, 0, 0).Transform.Fill();
    });

    Hold _hold = null!;

    /// <summary>Heard when the player presses Escape.</summary>
    public Action? Escaped { get; set; }

    /// <param name="fill">Draws the content on a sheet of 375 x 667.</param>
    public static Cover Open(Action<Cover, Ui> fill)
    {
        var cover = new Template<Cover>("Cover", (cover, ui) =>
        {
            cover.Add<Canvas>().Layer = DrawingLayers.Cover;
            cover._hold = cover.Add<Hold>();
            fill(cover, ui.CoverSheet());
            var shield = ui.Form(Color.Clear, 0, 0);
            shield.Transform.Fill();
            // A second click still means what was there before the cover came, or went.
            Tweens.Call(Input.SecondClick, shield.Object.Destroy).TiedTo(shield.Object);
        }).Instantiate();
        cover.Object.Persist();
        return cover;
    }

    public void Close()
    {
        // At once, so that a finger and a key in the same moment give one answer.
        Object.Active = false;
        Object.Destroy();
        var shield = Shield.Instantiate().Object;
        shield.Persist();
        Tweens.Call(Input.SecondClick, shield.Destroy).InRealTime();
    }

    protected override void OnUpdate()
    {
        if (_hold.IsPressed(Key.Escape))
            Leave();
    }

    // Who closes the window leaves the cover as well: a video that was watched to its end still pays out.
    protected override void OnEnabled() => App.Closing += Leave;

    protected override void OnDisabled() => App.Closing -= Leave;

    void Leave() => Escaped?.Invoke();
}
