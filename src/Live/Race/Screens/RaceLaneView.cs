using System.Globalization;
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Velk.Race.Screens;

/// <summary>One boat's way from the start to the finish. It only shows what it is told.</summary>
public sealed class RaceLaneView : Component
{
    const float INTRO_BOAT_SLIDE = 0.15f;
    const float IntroFade = 0.35f;
    const float IntroHold = 1.3f;
    const float CardSlide = 0.5f;
    const float BoatSlide = 0.6f;

    const float BoatScale = 0.9f;
    const float CountDistance = 42;
    const int Foam = 5;
    const float LeaderMedal = 32;
    const float WinnerMedal = 35;
    const float MedalDrop = 25;
    const float FaintMedal = 0.4f;

    static readonly string[] Boats = ["persimmon", "lagoon", "saffron", "plum", "fern"];

    readonly Shape[] _foam = new Shape[Foam];
    Transform _back = null!;
    Transform _front = null!;
    Group _boat = null!;
    Picture _buoy = null!;
    Caption _count = null!;
    Transform _medal = null!;
    Picture _medalIcon = null!;
    Group _medalGround = null!;
    Tween? _medalMove;
    SeaChart _chart;
    float _progress;
    int _goal;

    /// <summary>Who sails here.</summary>
    public RacerCard Card { get; private set; } = null!;

    /// <summary>The medal, which flies away when the player has won.</summary>
    public Transform Medal => _medal;

    /// <summary>The part of the way that the boat has done; below 0 it waits before the start.</summary>
    public float Progress
    {
        get => _progress;
        set
        {
            _progress = value;
            Arrange(_chart);
        }
    }

    /// <summary>The number of levels to the finish.</summary>
    public int Goal
    {
        get => _goal;
        set
        {
            _goal = value;
            Arrange(_chart);
        }
    }

    /// <summary>The boat lies in its lane and the card at rest.</summary>
    public void Rest(float progress)
    {
        Stop();
        Card.Openness = 0;
        Card.Group.Alpha = _boat.Alpha = 1;
        Progress = progress;
    }

    /// <summary>Ends all movements where they are.</summary>
    public void Stop()
    {
        Tweens.Kill(Object);
        Tweens.Kill(Card.Object);
    }

    /// <param name="progress">Where it sails.</param>
    /// <param name="seconds">How long it takes.</param>
    /// <param name="from">Where it will be when it begins, if that is not here.</param>
    public Tween SailTo(float progress, double seconds, float? from = null) =>
        Tweens.Number(from ?? Progress, progress, seconds, value => Progress = value).With(Eases.OutCubic).TiedTo(Object);

    /// <summary>The card comes out to say who sails here and slips back; then the boat arrives.</summary>
    public Sequence PlayIntro(float progress)
    {
        Rest(-INTRO_BOAT_SLIDE);
        Card.Openness = 1;
        Card.Group.Alpha = _boat.Alpha = 0;
        var intro = Tweens.Sequence()
            .Append(Card.Group.FadeTo(1, IntroFade))
            .Wait(IntroHold)
            .Append(Card.MoveTo(0, CardSlide))
            .Join(_boat.FadeTo(1, BoatSlide))
            .Join(SailTo(progress, BoatSlide));
        intro.TiedTo(Object);
        return intro;
    }

    /// <summary>A boat whose arrival has been seen has left the lane.</summary>
    public void HideBoat() => _boat.Alpha = 0;

    public void HideMedal()
    {
        _medalMove?.Kill();
        _medal.Scale = Vector3.Zero;
        _medalGround.Alpha = 0;
        _buoy.Object.Active = true;
    }

    /// <summary>The first one has a medal. Near the finish it makes room.</summary>
    public void ShowLeader(bool leads, bool isFaint)
    {
        const double duration = 0.25;

        _medalMove?.Kill();
        _medalIcon.Transform.SizeDelta = new(LeaderMedal);
        _medalMove = Tweens.Sequence()
            .Append(_medal.ScaleTo(leads ? 1 : 0, duration).With(leads ? Eases.OutBack : Eases.OutQuad))
            .Join(_medalIcon.FadeTo(isFaint ? FaintMedal : 1, duration))
            .TiedTo(Object);
    }

    /// <summary>The medal drops on its golden ground; a leader has it already.</summary>
    public Sequence RevealWinner(bool isLeader)
    {
        const double groundDuration = 0.3;
        const double dropDuration = 0.5;

        _medalMove?.Kill();
        _buoy.Object.Active = false;
        _medal.Scale = Vector3.One;
        _medalIcon.Transform.SizeDelta = new(WinnerMedal);
        _medalGround.Alpha = 1;
        _medalGround.Transform.Scale = Vector3.Zero;
        var reveal = Tweens.Sequence()
            .Append(_medalGround.Transform.ScaleTo(1, groundDuration).With(Eases.OutBack))
            .Join(_medalIcon.FadeTo(1, dropDuration));
        if (!isLeader)
            reveal.Join(_medalIcon.Transform.MoveYTo(0, dropDuration).From(MedalDrop).With(Eases.OutBounce));
        reveal.TiedTo(Object);
        _medalMove = reveal;
        return reveal;
    }

    internal static RaceLaneView Add(Ui water, Ui cards, int index)
    {
        var lane = water.Add<RaceLaneView>();
        var ui = new Ui(lane.Object);
        lane._back = SeaChart.Paint(ui, $"lane-{index}-back").Transform;
        lane._buoy = SeaChart.Float(ui, "buoy", new(8, 10)).At(0, SeaChart.WaterOf(index) + 2);

        lane._boat = ui.Add<Group>("Boat").At(0, SeaChart.WaterOf(index));
        var boat = ui.In(lane._boat);
        for (var i = 0; i < Foam; i++)
        {
            var size = 7.2f - i;
            lane._foam[i] = boat.Form(Palette.Card.WithAlpha(0.85f - 0.13f * i), size, size, size / 2).At(-32 - 11 * i, i % 2 == 0 ? -1.5f : -3.5f);
        }
        var hull = SeaChart.Float(boat, "boat-" + Boats[index], new(30, 10));
        hull.Transform.Scale = new(BoatScale, BoatScale, 1);
        hull.Add<WaterBob>();
        lane._count = boat.Badge().At(CountDistance, 17);
        lane._front = SeaChart.Paint(ui, $"lane-{index}-front").Transform;

        lane._medal = ui.Inside("Medal").Parent.Transform.Pin(new(0.5f), new(0, SeaChart.MiddleOf(index)), Vector2.Zero);
        var medal = new Ui(lane._medal.Object);
        lane._medalGround = medal.Add<Group>("Ground");
        var ground = ui.In(lane._medalGround);
        ground.Form(Hue.Saffron.Edge, 48, 48, 24).At(0, -3.5f);
        ground.Form(Palette.Saffron, 48, 48, 24);
        ground.Form(Palette.Paper, 40, 40, 20);
        lane._medalIcon = medal.Icon(Icons.Medal, LeaderMedal);

        lane.Card = RacerCard.Add(cards, isPlayer: index == 0).At(0, SeaChart.MiddleOf(index));
        lane.HideMedal();
        return lane;
    }

    /// <summary>Everything finds its place anew, also what is moving.</summary>
    internal void Arrange(SeaChart chart)
    {
        _chart = chart;
        Card.Arrange(chart);
        _back.Scale = _front.Scale = new(chart.Stretch, 1, 1);
        _buoy.Transform.AnchoredPosition = _buoy.Transform.AnchoredPosition with { X = chart.Buoy };
        _medal.AnchoredPosition = _medal.AnchoredPosition with { X = chart.Medal };

        var done = Progress * (chart.Finish - chart.Start);
        _boat.Transform.AnchoredPosition = _boat.Transform.AnchoredPosition with { X = chart.Start + done };
        for (var i = 0; i < Foam; i++)
            _foam[i].Object.Active = Progress > 0.02f && done + 30 >= 12 * (i + 1);

        var levels = RaceLevelMath.LevelsCompleted(Progress, Goal);
        var text = levels.ToString(CultureInfo.InvariantCulture);
        if (_count.Text != text)
            _count.Text = text;
        _count.Transform.AnchoredPosition = _count.Transform.AnchoredPosition with { X = 2 * levels > Goal ? -CountDistance : CountDistance };
    }
}
