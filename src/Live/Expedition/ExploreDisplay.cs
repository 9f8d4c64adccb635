/*
 * Shows one place large over the map by moving a single poster between its small card and the
 * sheet. A share from 0, at the card, to 1, at full size, drives it: Move tweens the share, and
 * Place turns each value into position, size, radius and fades. Hide can therefore set out from
 * halfway. The small card is looked up anew at each step through the function given to Show,
 * because the list can take it away or bring it back meanwhile.
 */
using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Velk.Expedition;

/// <summary>A place as large as a poster on the wall, with its story. It grows from its card and goes back there, wherever that is by then.</summary>
public sealed class ExploreDisplay : Component
{
    const char TitleMark = '●';
    const float Radius = 21;
    const float Duration = ExploreView.EXPAND_DURATION;

    static readonly Vector2 PictureSize = new(300, 336);
    static readonly Vector2 PicturePlace = new(0, 94);

    Group _sheet = null!;
    PlaceName _header = null!;
    Label _subheader = null!;
    Label _description = null!;
    ExplorePoster _poster = null!;
    Group _posterFade = null!;
    Tween? _move;

    /// <summary>Finds the card of the place shown, which may have gone or come anew since.</summary>
    Func<ExploreLocationCard?> _findHome = static () => null;

    float _share;
    Vector2 _home;

    public Button Button { get; private set; } = null!;

    /// <summary>Whether a place is shown, or on its way.</summary>
    public bool IsShown => Object.Active;

    public void Show(ExplorePlace place, Func<ExploreLocationCard?> findHome)
    {
        // Also true while the last place is still on its way back, so a new one is refused until
        // that move has ended.
        if (IsShown)
            return;
        _findHome = findHome;
        if (place.Texts is { } texts)
        {
            // The part before the first mark is the title and the next one the line below:
            // "Harbour ● Old Town" gives "Harbour" and "Old Town". Without a mark the whole text
            // is the title, and the second line is emptied.
            var title = texts.TopText.Split(TitleMark);
            _header.Text = title[0].Trim();
            _subheader.SetTextRtl(title.Length > 1 ? title[1].Trim() : "");
            _description.SetTextRtl(texts.BottomText);
        }
        _poster.Show(place.Scenery, PictureSize.Y, meanwhile: findHome()?.Poster.Print);
        Object.Active = true;
        Button.interactable = true;
        Place(0);
        Move(1, Eases.OutQuad);
    }

    public void Hide()
    {
        // The button is switched off as soon as closing starts, so a second tap or a step back
        // cannot start the move over.
        if (!IsShown || !Button.interactable)
            return;
        Button.interactable = false;
        Move(0, Eases.InQuad).OnComplete(() =>
        {
            if (_findHome() is { } card)
                card.IsHome = true;
            Object.Active = false;
        });
    }

    internal static ExploreDisplay Add(Ui ui)
    {
        var display = ui.Add<ExploreDisplay>();
        display.Transform.Fill();
        ui = ui.In(display);
        var reach = ui.Form(Color.Clear, 0, 0);
        reach.Transform.Fill();
        display.Button = reach.Add<Button>();

        display._sheet = ui.Add<Group>("Sheet");
        display._sheet.Transform.Fill();
        display._sheet.BlocksInput = false;
        var sheet = ui.In(display._sheet);
        sheet.Form(Palette.Dim, 0, 0).Transform.Fill();
        sheet = sheet.In(sheet.Card(319, 512).At(0, 15.5f));
        display._header = sheet.PlaceTitle(widest: 216).At(0, -121);
        display._subheader = sheet.Text("", (Lettering.Row with { Align = TextAlign.Center }).DownTo(10), 280, 24).At(0, -151);
        display._description = sheet.Text("", (Lettering.Body with { Anchor = TextAnchor.Top }).DownTo(9), 276, 64).At(0, -212);

        display._poster = ExplorePoster.Add(ui, PictureSize, Radius);
        display._posterFade = display._poster.Add<Group>();
        display._posterFade.BlocksInput = false;
        display.Object.Active = false;
        return display;
    }

    Tween Move(float share, Ease ease)
    {
        _move?.Kill();
        return _move = Tweens.Number(_share, share, Duration, Place).With(ease).InRealTime().TiedTo(Object);
    }

    void Place(float share)
    {
        _share = share;
        var card = _findHome();
        if (card != null)
        {
            // Repeated at each step, since a card spawned again meanwhile comes with its poster
            // hanging. When there is no card, the last known _home stays the goal.
            card.IsHome = false;
            _home = Transform.ToLocal(card.Transform.ToWorld(card.Transform.Rect.Center));
        }
        _sheet.Alpha = share;
        // A card that has gone cannot take its poster back.
        _posterFade.Alpha = card == null ? share : 1;
        _poster.Transform.AnchoredPosition = Vector2.Lerp(_home, PicturePlace, share);
        // Halfway, the poster is 175 by 207 with a radius of 13.75, between 50 by 78 with 6.5 and
        // 300 by 336 with 21.
        _poster.Fit(Vector2.Lerp(ExploreLocationCard.PictureSize, PictureSize, share), float.Lerp(ExploreLocationCard.Radius, Radius, share));
    }
}
