using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Velk.Race.Screens;

/// <summary>
/// Who sails a boat. In a narrow window only the portrait looks out from the edge until the card is drawn out; a wide one shows it whole.
/// </summary>
public sealed class RacerCard : Component
{
    const float Height = 46;
    const float WholeWidth = 210;

    /// <summary>So much of a resting card can be seen.</summary>
    const float Rest = 64;

    /// <summary>Where the words of a card that is drawn out begin.</summary>
    const float Margin = 16;

    const float PortraitPlace = 26;
    const float PortraitScale = 0.63f;
    const float WidestText = 150;
    const float DRAWER_TOGGLE_DURATION = 0.4f;

    Label _nick = null!;
    Label _stats = null!;
    MemberFrame _portrait = null!;
    SeaChart _chart;
    float _openness;
    Tween? _moving;

    public Button Button { get; private set; } = null!;

    public Group Group { get; private set; } = null!;

    /// <summary>How far it is drawn out, from 0 to 1.</summary>
    public float Openness
    {
        get => _openness;
        set
        {
            _openness = value;
            Arrange(_chart);
        }
    }

    /// <summary>How far the card comes out.</summary>
    float Reach => MathF.Max(_nick.PreferredSize.X, _stats.PreferredSize.X) + PortraitPlace;

    public void Show(string nick, int level, int points, VectorPicture? frame, VectorPicture? portrait)
    {
        _nick.SetInOwnScript(nick);
        _stats.SetTextRtl($"{Localization.GetText("LevelText")} {level} | {AmountText.Format(points)} {Localization.GetText("StatusXPText")}");
        _portrait.Show(frame, portrait);
        Arrange(_chart);
    }

    public Tween MoveTo(float openness, double seconds)
    {
        _moving?.Kill();
        return _moving = Tweens.Number(Openness, openness, seconds, value => Openness = value).With(Eases.OutCubic).TiedTo(Object);
    }

    /// <summary>Draws the card out, or lets it slip back.</summary>
    public void Toggle()
    {
        if (!_chart.HasWholeCards)
            MoveTo(Openness < 0.5f ? 1 : 0, DRAWER_TOGGLE_DURATION);
    }

    internal static RacerCard Add(Ui ui, bool isPlayer)
    {
        var face = ui.Form(Color.Clear, WholeWidth, Height, Height / 2);
        var card = face.Add<RacerCard>();
        card.Transform.Pivot = new(1, 0.5f);
        card.Group = card.Add<Group>();
        card.Button = card.Add<Button>();
        card.Button.TakesTwoAsOne = true;
        ui = ui.In(card);
        var paper = ui.Strip(WholeWidth, Height);
        paper.Transform.Fill();
        if (isPlayer)
            (paper.Face.Color, paper.Edge.Color) = (Hue.Lagoon.Face, Hue.Lagoon.Edge);
        card._nick = Line(16, 900, isPlayer ? Color.White : Palette.Ink, 8);
        card._stats = Line(11.5f, 800, isPlayer ? Color.White : Palette.SoftInk, -10);
        card._portrait = ui.MemberFrame().At(Corner.Right, -PortraitPlace, 0.5f);
        card._portrait.Transform.Scale = new Vector3(PortraitScale);
        return card;

        Label Line(float size, int weight, Color color, float y)
        {
            var style = new TextStyle { Size = size, Weight = weight, Color = color, Align = TextAlign.Left, AutoSize = new SizeRange(8, size) };
            var line = ui.Text("", style, WidestText, 20).At(Corner.Right, 0, y);
            line.Style = line.Style with { Wraps = false };
            line.Transform.Pivot = new(0, 0.5f);
            return line;
        }
    }

    internal void Arrange(SeaChart chart)
    {
        _chart = chart;
        var reach = MathF.Min(WidestText + PortraitPlace, Reach);
        // Words end where the card at rest does, on whichever side they begin.
        var (width, end, text, room) = chart.HasWholeCards
            ? (WholeWidth, chart.Cards + WholeWidth, WholeWidth - 22, 132)
            : (Rest + reach + Height, chart.Cards + Rest + Openness * reach, Rest + reach - Margin, reach - Margin);
        Transform.SizeDelta = new(width, Height);
        Transform.AnchoredPosition = Transform.AnchoredPosition with { X = end };
        foreach (var line in new[] { _nick, _stats })
        {
            line.Transform.AnchoredPosition = line.Transform.AnchoredPosition with { X = -text };
            line.Transform.SizeDelta = line.Transform.SizeDelta with { X = room };
        }
    }
}
