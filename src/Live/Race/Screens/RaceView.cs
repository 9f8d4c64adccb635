/*
 * Builds the race screen and shows on it what its controller decides: texts, wins, medals and the
 * button that slides up from below. The template creates all parts once, and Arrange places them
 * anew whenever the size changes. While TracksLeader is on, each update compares the boats as they
 * are drawn and passes the medal on. ClearMedals, RevealWinner and TrackLeader share the index of
 * the leading lane, which decides who loses a medal and whether the winner's has to drop. ShowWins
 * must come before FillWins, which reuses the amounts and claims kept there.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Bars;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Look;
using Tervin.Trellan.Rewards;
using Tervin.Trellan.Texts;

namespace Velk.Race.Screens;

/// <summary>The sea with five boats on it, and below them the wins of the day. Sky and quay fill what is left of the window.</summary>
public sealed class RaceView : Component
{
    /// <summary>
    /// Where the drawer lies when hidden; its shown place is 0, so the button itself keeps a fixed
    /// position inside it.
    /// </summary>
    const float DRAWER_HIDDEN_Y = -200;
    const double DrawerSlide = 0.4;
    const double FlightDuration = 0.6;
    const double FillDuration = 0.5;

    /// <summary>From this part of the way on, the leader's medal makes room.</summary>
    const float FADE_THRESHOLD = 0.9f;

    /// <summary>The sky is painted so high; it grows with taller windows.</summary>
    const float SkyHeight = 500;

    /// <summary>The night below the quay.</summary>
    static readonly Color Deep = Color.Hex("12303F");

    static readonly float Horizon = SeaChart.FromTop(204);
    static readonly float ButtonPlace = SeaChart.FromTop(619);

    public static readonly Template<RaceView> Template = new(nameof(RaceView), static (view, ui) =>
    {
        view.Transform.Fill();
        // Boats sail to the right in every language.
        view.Transform.Turns = false;
        var animation = view.Add<AnimatedView>();
        animation.OpeningDuration = Moves.PopupIn;
        animation.ClosingDuration = Moves.PopupOut;
        animation.Items.Add(new() { Target = ui.Inside("Sea").Parent.Transform.Fill(), Duration = Moves.PopupIn });
        // From here on ui builds inside the Sea, so all that follows belongs to the target of the
        // opening animation.
        ui = new Ui(animation.Items[0].Target.Object);

        ui.Form(Deep, 0, 0).Transform.Fill();
        view._sky = SeaChart.Paint(ui, "sky");
        // The pivot lies on the horizon, so that the horizon stays put when Arrange scales the
        // sky. With a horizon 100 above the middle and a reference height of 800 it would be 0.5 +
        // 100 / 800 = 0.625.
        view._sky.Transform.Pivot = new(0.5f, 0.5f + Horizon / Screen.Reference.Y);
        view._sky.At(0, Horizon);
        // Each lane puts its boat into one layer and its card into the other, which keeps the
        // cards of all lanes together, apart from the water.
        var water = ui.Inside("Water");
        var cards = ui.Inside("Cards");
        for (var i = 0; i < SeaChart.Lanes; i++)
            view._lanes[i] = RaceLaneView.Add(water, cards, i);
        view._near = SeaChart.Paint(ui, "near");
        view._quay = SeaChart.Paint(ui, "quay");

        ui.NamePlate("", 216, widest: 300).At(0, SeaChart.FromTop(92)).Label.SetLocalized("RaceHeaderText");
        view._clock = ui.ClockPill().At(0, SeaChart.FromTop(119));
        view._description = ui.Text("", (Lettering.Label with { Size = 17 }).DownTo(10), 335, 24).At(0, SeaChart.FromTop(153));

        var stage = ui.Stage();
        var wins = stage.Paper(347, 70, 22, 5).At(0, SeaChart.FromTop(535));
        // The wins follow the direction of the language again, although the view as a whole does
        // not.
        wins.Transform.Turns = true;
        view._wins = ui.In(wins).StagedBar(322, Icons.Medal, hasBlueGifts: true).At(0, 10);

        var drawer = stage.Inside("Drawer");
        view._drawer = drawer.Parent.Add<Group>();
        view.PlayButton = drawer.PrimaryButton("", width: 216, height: 66).At(0, ButtonPlace);
        // Needs the drawer from above; it puts the button into its hidden state without a
        // movement.
        view.HideButton();
        view.CloseButton = ui.RoundButton(Icons.Close, 32, 18);
        view._flyer = ui.Icon(Icons.Medal, 35);
        view._flyer.IsHittable = false;
        view._flyer.Object.Active = false;
    });

    readonly RaceLaneView[] _lanes = new RaceLaneView[SeaChart.Lanes];
    Picture _sky = null!;
    Picture _near = null!;
    Picture _quay = null!;
    Caption _clock = null!;
    Label _description = null!;
    MultiStageProgressBarView _wins = null!;
    Group _drawer = null!;
    Picture _flyer = null!;
    Tween? _drawerMove;
    int[] _stageAmounts = [];
    bool[] _claimed = [];
    /// <summary>
    /// The lane that holds the medal, or -1 when none does.
    /// </summary>
    int _leader = -1;
    bool _isLeaderFaint;

    /// <summary>The player's lane is the first.</summary>
    public IReadOnlyList<RaceLaneView> Lanes => _lanes;

    public Button CloseButton { get; private set; } = null!;

    /// <summary>Lies below the quay until there is something to do.</summary>
    public Button PlayButton { get; private set; } = null!;

    /// <summary>Whether the boat that is ahead has a medal.</summary>
    public bool TracksLeader { get; set; }

    public void ShowText(string text) => _description.SetTextRtl(text);

    /// <summary>Says no.</summary>
    public void ShakeText() => _description.Transform.ShakeHead().TiedTo(_description.Object);

    /// <summary>The time until the race day ends; nothing when there is none.</summary>
    public void ShowTime(TimeSpan? remaining)
    {
        _clock.Object.Active = remaining != null;
        if (remaining is { } left)
            _clock.Label.SetRemainingTime(left);
    }

    public void ShowWins(int wins, StageConfig[] stages, int claimedMask)
    {
        int[] amounts = [.. stages.Select(static stage => stage.RequiredItems)];
        // The bar is set up again only when the required amounts differ from those it had last;
        // otherwise just progress and claims change.
        if (!amounts.SequenceEqual(_stageAmounts))
            _wins.Setup(_stageAmounts = amounts);
        _claimed = [.. stages.Select((_, stage) => StageRewardHelper.IsClaimed(claimedMask, stage))];
        _wins.SetProgress(wins, _stageAmounts, _claimed);
    }

    /// <summary>
    /// Takes the amounts and claims of the last ShowWins. After the third win the controller fills
    /// from 2 to 3.
    /// </summary>
    public Tween FillWins(int from, int to) => _wins.AnimateFill(from, to, _stageAmounts, _claimed, (float)FillDuration);

    public GiftBox CreateAnimatedGiftBox(int stage, GiftBox.Factory boxes) => _wins.CreateAnimatedGiftBox(stage, boxes);

    /// <summary>Takes all medals away.</summary>
    /// <param name="exceptLeader">A race that is decided before the player's eyes leaves the leader's where it is.</param>
    public void ClearMedals(bool exceptLeader)
    {
        for (var i = 0; i < _lanes.Length; i++)
        {
            if (!exceptLeader || i != _leader)
                _lanes[i].HideMedal();
        }
        // When the leader is spared, its index stays too, so that RevealWinner still knows who has
        // the medal.
        if (!exceptLeader)
            _leader = -1;
    }

    /// <summary>Gives the medal to the boat that has won.</summary>
    public Sequence RevealWinner(int lane)
    {
        // Tracking must end first, or the next update could start a leader's movement and cut off
        // the reveal.
        TracksLeader = false;
        // Asked before the index is overwritten: a boat that led already has its medal, and the
        // lane then leaves out the drop.
        var wasLeader = _leader == lane;
        _leader = lane;
        for (var i = 0; i < _lanes.Length; i++)
        {
            if (i != lane)
                _lanes[i].HideMedal();
        }
        return _lanes[lane].RevealWinner(wasLeader);
    }

    /// <summary>The player's medal flies to the wins, wherever these are meanwhile.</summary>
    public Sequence FlyMedal()
    {
        var flight = Tweens.Sequence()
            .Append(Tweens.Number(0, 1, FlightDuration, share =>
            {
                _flyer.Object.Active = share < 1;
                _flyer.Transform.Position = Vector3.Lerp(_lanes[0].Medal.Position, _wins.Objective.Position, share);
            }).With(Eases.InOutQuad))
            .Append(_wins.Objective.ScaleTo(1.2f, 0.15).Repeat(2, LoopKind.Yoyo));
        flight.TiedTo(Object);
        return flight;
    }

    /// <summary>Lets the button come up from the quay.</summary>
    public void ShowButton(string textKey)
    {
        PlayButton.Get<Caption>()!.Text = Localization.GetText(textKey);
        SlideButton(0, 1, Eases.OutBack);
    }

    public void SlideButtonOut() => SlideButton(DRAWER_HIDDEN_Y, 0, Eases.InCubic);

    public void HideButton()
    {
        // A slide still running would go on to overwrite the place and alpha set here.
        _drawerMove?.Kill();
        _drawer.Transform.AnchoredPosition = new(0, DRAWER_HIDDEN_Y);
        _drawer.Alpha = 0;
        _drawer.BlocksInput = false;
    }

    protected override void OnResized() => Arrange();

    protected override void OnUpdate()
    {
        if (TracksLeader)
            TrackLeader();
    }

    void SlideButton(float y, float alpha, Ease ease)
    {
        _drawerMove?.Kill();
        // Switched as the slide begins, not when it ends, so a button on its way out no longer
        // takes touches while it can still be seen.
        _drawer.BlocksInput = alpha > 0;
        // Starts from wherever the last slide was stopped. The fade takes half the time, 0.2 of
        // 0.4 seconds.
        _drawerMove = Tweens.Sequence()
            .Append(_drawer.Transform.MoveYTo(y, DrawerSlide).With(ease))
            .Join(_drawer.FadeTo(alpha, DrawerSlide / 2))
            .TiedTo(Object);
    }

    void TrackLeader()
    {
        // Only a strictly greater progress takes the lead, so the lower lane wins a tie: with
        // lanes 0 and 2 both at 0.4, the player leads.
        var first = 0;
        for (var i = 1; i < _lanes.Length; i++)
        {
            if (_lanes[i].Progress > _lanes[first].Progress)
                first = i;
        }
        // Before the first level is done nobody leads.
        if (_lanes[first].Progress <= 0)
            return;
        var isFaint = _lanes[first].Progress >= FADE_THRESHOLD;
        // This runs with each update, and ShowLeader starts its movement afresh; without this
        // return the medal would be restarted again and again.
        if (first == _leader && isFaint == _isLeaderFaint)
            return;
        // When only the faintness has changed, the leader stays the same and must not lose its
        // medal first.
        if (_leader >= 0 && first != _leader)
            _lanes[_leader].ShowLeader(leads: false, isFaint: false);
        (_leader, _isLeaderFaint) = (first, isFaint);
        _lanes[first].ShowLeader(leads: true, isFaint);
    }

    void Arrange()
    {
        // The width alone decides the chart, and with it the places in all lanes; the height
        // matters only for the sky.
        var chart = SeaChart.For(Transform.Size.X);
        foreach (var lane in _lanes)
            lane.Arrange(chart);
        var corner = chart.HasWholeCards ? new Vector2(-42, -44) : new Vector2(-28, -30);
        CloseButton.At(Corner.TopRight, corner.X, corner.Y);

        _quay.Transform.Scale = _near.Transform.Scale = new(chart.Stretch, 1, 1);
        // One factor for both directions, the larger of what width and height need. With a height
        // of 1400, a horizon at 100 and a stretch of 1.1, the height needs (700 - 100) / 500 =
        // 1.2, which wins; at a height of 1000 it needs only 0.8, and the stretch decides.
        _sky.Transform.Scale = new(MathF.Max(chart.Stretch, (Transform.Size.Y / 2 - Horizon) / SkyHeight));
    }
}
