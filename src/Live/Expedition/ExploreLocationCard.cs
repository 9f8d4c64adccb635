/*
 * Draws one place as a framed poster under a veil that is also its button. The card is pooled, so
 * Initialize replaces what the former place left, and it has to run before IsLocked is read. While
 * the place is shown large, ExploreDisplay switches the poster off through IsHome.
 */
using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;

namespace Velk.Expedition;

/// <summary>A place as a small poster on the route of its country.</summary>
public sealed class ExploreLocationCard : Component
{
    public const float Width = 56;
    public const float Radius = 6.5f;

    const float Height = 84;
    const float Rim = 3;

    /// <summary>
    /// The card less a rim of 3 on each side: 50 by 78.
    /// </summary>
    public static readonly Vector2 PictureSize = new(Width - 2 * Rim, Height - 2 * Rim);

    public static readonly Template<ExploreLocationCard> Template = new(nameof(ExploreLocationCard), static (card, ui) =>
    {
        card.Transform.SizeDelta = new(Width, Height);
        card._border = ui.Paper(Width, Height, Radius + Rim - 0.5f, depth: 3);
        ui = ui.In(card._border.Face);
        card.Poster = ExplorePoster.Add(ui, PictureSize, Radius);
        card._fade = ui.Form(Color.Clear, PictureSize.X, PictureSize.Y, Radius);
        card._lock = ui.Icon(Icons.Lock, 28);
        card._button = card._fade.Add<Button>();
    });

    Block _border = null!;
    Shape _fade = null!;
    Picture _lock = null!;
    Button _button = null!;

    public ExplorePlace Place { get; private set; } = null!;

    public ExplorePoster Poster { get; private set; } = null!;

    public bool IsLocked => Place.IsLocked;

    /// <summary>Whether the poster hangs here; while it is shown large, only its frame is left.</summary>
    public bool IsHome
    {
        set => Poster.Object.Active = value;
    }

    internal void Initialize(ExplorePlace place, ExploreTone tone, Action<ExploreLocationCard> clicked)
    {
        Place = place;
        // A card can go back to the pool while its poster is shown large, and would otherwise come
        // out of it with an empty frame.
        IsHome = true;
        Poster.Show(place.Scenery, PictureSize.Y);
        (_border.Face.Color, _border.Edge.Color) = (tone.Face, tone.Edge);
        _lock.Object.Active = IsLocked;
        // The same colour serves as Normal and Disabled, so a locked card, whose button is off,
        // keeps its heavy veil.
        var veil = IsLocked ? tone.Face.WithAlpha(0.72f) : Color.White.WithAlpha(0.08f);
        _fade.Color = veil;
        _button.Transition = new ColorTransition(_fade) { Normal = veil, Pressed = tone.Edge.WithAlpha(0.3f), Disabled = veil };
        _button.interactable = !IsLocked;
        _button.ResetAllListeners();
        _button.ButtonClickEvent += () => clicked(this);
    }
}
