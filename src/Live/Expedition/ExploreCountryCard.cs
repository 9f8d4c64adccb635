/*
 * Draws one country as a pooled card whose look depends on its state and on an openness from 0 to
 * 1. The template builds the parts once; Initialize fills them for a country and ends in Show,
 * which the controller calls again at each step of opening or closing. Show works out height,
 * pane, arrow and fades, and borrows posters from a pool while the openness is above 0.
 * ReleaseLocations has to run before the card goes back to its own pool, since posters still held
 * would stay when it is used for another country.
 */
using System;
using System.Collections.Generic;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.Pool;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Velk.Expedition;

/// <summary>A country on the map. Opened, it shows its places on a dotted route.</summary>
public sealed class ExploreCountryCard : Component
{
    /// <summary>What is free between the cards: some above each, and enough below it for its shadow.</summary>
    public const float Gap = 10;

    /// <summary>The part of the gap that lies below a card.</summary>
    public const float GapBelow = 6;

    /// <summary>
    /// These heights include Gap, so a closed completed card of 60 draws only 50: a face of 46 and
    /// a depth of 4.
    /// </summary>
    const float COMPLETED_HEIGHT = 60;
    const float COMPLETED_EXPANDED_HEIGHT = 180;
    const float ACTIVE_HEIGHT = 230;
    const float ACTIVE_COLLAPSED_HEIGHT = 110;
    const float LOCKED_HEIGHT = 60;
    const float LOCATION_SPACING = 9.5f;

    const float Depth = 4;
    const float PaneInset = 6;
    const float PaneWidth = PopupCard.InnerWidth - 2 * PaneInset;

    static readonly TextStyle Title = Lettering.ListTitle with { Size = 17, Align = TextAlign.Left };

    public static readonly Template<ExploreCountryCard> Template = new(nameof(ExploreCountryCard), static (card, ui) =>
    {
        card.Transform.SizeDelta = new(PopupCard.InnerWidth, LOCKED_HEIGHT);
        card._block = ui.Paper(0, 0, Measures.TileRadius, Depth);
        card._block.Transform.Fill();
        // Offsets of 4 + 6 = 10 from the bottom and 6 - 10 = -4 from the top make the face 14
        // shorter than the card; Show counts on that when it tests whether the pane fits.
        card._block.Transform.OffsetMin = new(0, Depth + GapBelow);
        card._block.Transform.OffsetMax = new(0, GapBelow - Gap);
        card._button = card._block.Face.Add<Button>();
        card._button.TakesTwoAsOne = true;
        ui = ui.In(card._block.Face);
        card._header = ui.Text("", Title.DownTo(10), 215, 28).At(Corner.TopLeft, 125.5f, -22.5f);
        card._lock = ui.Icon(Icons.Lock, 24).At(Corner.TopRight, -24, -22);
        card._disc = ui.Form(Palette.Paper, 24, 24, 12).At(Corner.TopRight, -24, -23);
        card._arrow = ui.In(card._disc).Icon(Icons.ArrowRight, 13);

        card._pane = ui.Form(Color.White, 0, 0, 13);
        card._pane.Transform.Fill();
        card._pane.IsHittable = false;
        card._pane.Add<Clip>().Radius = 13;
        ui = ui.In(card._pane);
        card._locations = ui.Add<Group>("Locations");
        card._locations.FadesAsOne = false;
        card._locations.At(Corner.Top).Transform.SizeDelta = new(PaneWidth, 0);
        card._route = ui.In(card._locations).Add<Picture>("Route");
        card._route.Transform.SizeDelta = new(260, 4);
        card._route.Source = Resources.Load<VectorPicture>("pictures/expedition/route");

        // Built in the active tone for good, as the play area and the line are shown only in the
        // active country.
        var tone = ExploreTone.Of(ExploreCardState.Active);
        card._playArea = ExplorePlayArea.Add(ui, PaneWidth, tone).At(Corner.Bottom);
        card._line = ui.Form(tone.Light(0.7f), 251, 1.5f, 0.75f).At(Corner.Bottom, 0, 54);
    });

    readonly List<ExploreLocationCard> _cards = [];
    Block _block = null!;
    Button _button = null!;
    Label _header = null!;
    Picture _lock = null!;
    Shape _disc = null!;
    Picture _arrow = null!;
    Shape _pane = null!;
    Group _locations = null!;
    Picture _route = null!;
    ExplorePlayArea _playArea = null!;
    Shape _line = null!;

    ExploreCountry _country = null!;
    ObjectPool<ExploreLocationCard> _pool = null!;
    Action<ExploreLocationCard> _locationClicked = null!;

    /// <summary>
    /// Empty while the card is closed, so a place shown large then finds no card to go back to.
    /// </summary>
    public IReadOnlyList<ExploreLocationCard> Locations => _cards;

    bool IsActiveCountry => _country.State == ExploreCardState.Active;

    /// <summary>The room that a card takes in the list.</summary>
    /// <param name="state">That of its country.</param>
    /// <param name="openness">From closed, 0, to open, 1.</param>
    public static float HeightOf(ExploreCardState state, float openness) => state switch
    {
        ExploreCardState.Completed => float.Lerp(COMPLETED_HEIGHT, COMPLETED_EXPANDED_HEIGHT, openness),
        ExploreCardState.Active => float.Lerp(ACTIVE_COLLAPSED_HEIGHT, ACTIVE_HEIGHT, openness),
        _ => LOCKED_HEIGHT,
    };

    /// <summary>
    /// Fills the card for a country, at whatever openness its row has reached, which may be
    /// halfway. Handlers of the former use are dropped before the new ones are added; otherwise one
    /// tap would also toggle the row that the card stood for before.
    /// </summary>
    internal void Initialize(
        ExploreCountry country, float openness, ObjectPool<ExploreLocationCard> pool, Action expandRequested, Action<ExploreLocationCard> locationClicked, Action playRequested)
    {
        (_country, _pool, _locationClicked) = (country, pool, locationClicked);
        var tone = ExploreTone.Of(country.State);
        var isLocked = country.State == ExploreCardState.Locked;
        // A card that is used again shows its button's colour only once that is touched.
        (_block.Face.Color, _block.Edge.Color) = (tone.Face, tone.Edge);
        _button.Transition = new ColorTransition(_block.Face) { Normal = tone.Face, Pressed = tone.Pressed, Disabled = tone.Face };
        _button.interactable = !isLocked;
        _button.ResetAllListeners();
        _button.ButtonClickEvent += expandRequested;

        _header.Style = Title.DownTo(10) with
        {
            Color = isLocked ? Color.Hex("34495A") : Color.White,
            Outline = isLocked ? null : new TextOutline(tone.Face.Times(0.66f), 1.3f, new Vector2(0, -0.9f)),
        };
        _header.SetTextRtl(country.Title);
        _lock.Object.Active = isLocked;
        _disc.Object.Active = !isLocked;
        _arrow.Source = Icons.Load(Icons.ArrowRight, tone.Face, tone.Edge);
        _pane.Gradient = new Gradient(tone.PaneFoot, tone.Pane);
        _route.Color = tone.Light(0.45f);

        _playArea.Object.Active = _line.Object.Active = IsActiveCountry;
        // Here is left at its default outside the active country, or when the current set has no
        // texts, so both strings can be null.
        _playArea.Initialize(country.Here.Name ?? "", country.Here.Progress ?? "");
        _playArea.PlayButton.ResetAllListeners();
        _playArea.PlayButton.ButtonClickEvent += playRequested;
        Show(openness);
    }

    /// <summary>Shows the card as far open as it is now.</summary>
    internal void Show(float openness)
    {
        // Posters are held only while the card is at least a little open; at 0 they go back for
        // other cards to use.
        if (openness > 0)
            SpawnLocations();
        else
            ReleaseLocations();
        var height = HeightOf(_country.State, openness);
        Transform.SizeDelta = new(PopupCard.InnerWidth, height);
        var top = IsActiveCountry ? float.Lerp(39, 43, openness) : 43;
        // The pane is hidden while the face has no room for it. A closed completed card has 60 -
        // 14 = 46 against 43 + 6, so its pane appears only when the height passes 63, at an
        // openness of 0.025. A closed active card has 96 against 45 and keeps its pane, which
        // holds the play area.
        _pane.Object.Active = height - Gap - Depth > top + PaneInset;
        _pane.Transform.OffsetMin = new(PaneInset, PaneInset);
        _pane.Transform.OffsetMax = new(-PaneInset, -top);
        _locations.Alpha = openness;
        _locations.Transform.AnchoredPosition = new(0, IsActiveCountry ? -53 : -60);
        _arrow.Transform.Angles = new(0, 0, -90 + 180 * openness);
        _playArea.Transform.AnchoredPosition = new(0, float.Lerp(25, 28, openness));
        _line.Color = _line.Color.WithAlpha(openness);
    }

    /// <summary>Gives the posters back.</summary>
    internal void ReleaseLocations()
    {
        foreach (var card in _cards)
            _pool.Despawn(card);
        // Emptying the list is what lets SpawnLocations fill it again; with returned cards still
        // in it, that method would do nothing.
        _cards.Clear();
    }

    void SpawnLocations()
    {
        // Show runs at each step of a move, so posters already there are kept rather than spawned
        // twice.
        if (_cards.Count > 0)
            return;
        const float step = ExploreLocationCard.Width + LOCATION_SPACING;
        for (var i = 0; i < _country.Places.Count; i++)
        {
            // Centres the row: a step is 56 + 9.5 = 65.5, so three places stand at -65.5, 0 and
            // 65.5, and four at -98.25, -32.75, 32.75 and 98.25.
            var card = _pool.Spawn(_locations.Transform).At((i - (_country.Places.Count - 1) / 2f) * step, 0);
            card.Initialize(_country.Places[i], ExploreTone.Of(_country.State), _locationClicked);
            _cards.Add(card);
        }
    }
}
