/*
 * Builds the card that invites to a race: a layered picture of the harbour, a countdown, a
 * description and the button to start. The template creates the parts once and hands them out as
 * properties, whose changing texts are left to the user of the view. IsWaiting switches between
 * the button and a sign of waiting while the time is not known yet.
 */
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Velk.Race.Screens;

/// <summary>Boats in the harbour, and how one races there.</summary>
public sealed class RaceIntroductionView : Component
{
    const float PictureHeight = 112;

    public static readonly Template<RaceIntroductionView> Template = new(nameof(RaceIntroductionView), static (view, ui) =>
    {
        view.Transform.Fill();
        view.Card = ui.PictureCard(PictureHeight, height: 322);
        view.Card.Title.Label.SetLocalized("RaceHeaderText");
        AddHarbour(new Ui(view.Card.Thing.Object));
        ui = view.Card.Content;
        view.Countdown = ui.ClockPill().At(Corner.Top, 0, -149);
        view.Description = ui.Text("", Lettering.Body.DownTo(10) with { Color = Palette.Ink }, 210, 44).At(Corner.Top, 0, -194);
        view.PlayButton = ui.PrimaryButton("").At(Corner.Top, 0, -261);
        view._waiting = ui.Waiting(34, Hue.Paper).At(Corner.Top, 0, -261).Object;
        // Has to come last, as the setter reaches for both the waiting sign and the button. It
        // also gives the button its first text, which was left empty above.
        view.IsWaiting = false;
    });

    /// <summary>The boats of the picture, each with the point of the water that it floats on.</summary>
    static readonly (string Layer, Vector2 Place)[] Boats = [("boat-lagoon", new(78, 59)), ("boat-saffron", new(222, 73)), ("boat-persimmon", new(146, 84))];

    SceneObject _waiting = null!;

    public PopupCard Card { get; private set; } = null!;

    public Caption Countdown { get; private set; } = null!;

    public Label Description { get; private set; } = null!;

    public Button PlayButton { get; private set; } = null!;

    /// <summary>Whether the race will begin as soon as the time is known.</summary>
    public bool IsWaiting
    {
        get => _waiting.Active;
        set
        {
            // The sign lies on the same spot as the button, so the button loses its text and
            // cannot be pressed while the sign is shown.
            _waiting.Active = value;
            PlayButton.interactable = !value;
            PlayButton.Get<Caption>()!.Text = value ? "" : Localization.GetText("StartText");
        }
    }

    static void AddHarbour(Ui ui)
    {
        // Without the picture the card simply stays without a harbour.
        if (Resources.Load<VectorPicture>("pictures/race/harbour") is not { } harbour)
            return;
        foreach (var name in harbour.LayerNames)
        {
            var layer = ui.Add<Picture>(name);
            layer.Source = harbour.Layer(name);
            layer.Transform.Fill();
            foreach (var (boat, place) in Boats)
            {
                if (boat != name)
                    continue;
                // Turns a point measured from the top of the picture into a share of its size
                // measured from the bottom. In a picture of 200 by 100, the point (78, 59) would
                // become (0.39, 0.41). Layers not named in Boats get no bobbing, so a renamed
                // layer lies still without any error.
                layer.Transform.Pivot = new(place.X / harbour.Size.X, 1 - place.Y / harbour.Size.Y);
                layer.Add<WaterBob>();
            }
        }
    }
}
