/*
 * Builds the mission popup once in Draw and then only shows what its caller passes in; it decides
 * nothing about claims or stages. The Set and Bind methods put a state on the screen at once,
 * while the Play and Animate methods run tweens, some of which report their end through a callback
 * so that the caller can chain the steps. The stamp count last shown is kept in _shown, because
 * stamps landing in flight are added to that and not to the tour's data. OnResized places the
 * sheet, the map and the rows, and needs what Draw has made.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.Audio;
using Tervin.Trellan.Curves;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Look;
using Tervin.Trellan.Rewards;
using Tervin.Trellan.Texts;

namespace Velk.MissionCenter;

/// <summary>The city above, and below it a sheet with the stamps of the stage being played, five tabs and the missions of one stage.</summary>
public sealed class MissionCenterView : Component
{
    const int Stages = MissionCenterConfig.STAGES;

    /// <summary>From the middle of the sheet's upper edge down.</summary>
    const float BarY = -26;
    const float TabsFoot = -86;
    const float FirstRow = -92;
    const float RowStep = 7.6f;
    const float SheetHeight = 345;

    /// <summary>A tall window makes the rows this much higher; the rest is sky.</summary>
    const float MostGrowth = 6;

    const double BarFillDuration = 0.35;
    const double ChunkFillDuration = 0.12;
    const double RevealDuration = 0.32;
    const double OpenCascadeStagger = 0.05;
    const double ClaimedDuration = 0.3;
    const float ItemFlySpeed = 1400;
    const float ItemFlyArc = 160;

    public static readonly Template<MissionCenterView> Template = new(nameof(MissionCenterView), static (view, ui) => view.Draw(ui));

    [Resolve] readonly UIAudioSource _uiAudio = null!;
    [Resolve] readonly UIHapticSource _haptics = null!;
    [Resolve] readonly MissionCenterAudioSource _audio = null!;

    readonly MissionCenterMission[] _rows = new MissionCenterMission[Stages];
    readonly MissionCenterTabButton[] _tabs = new MissionCenterTabButton[Stages];

    Transform _sheet = null!;
    Label _city = null!;
    Label _time = null!;
    SceneObject _stampBar = null!;
    ProgressBarView _bar = null!;
    Label _stamps = null!;
    Picture _stampIcon = null!;
    Picture _rewardIcon = null!;
    Transform _completed = null!;
    Sequence? _cascade;
    Tween? _punch;
    (int Current, int Threshold) _shown;

    public Button CloseButton { get; private set; } = null!;

    public MissionCenterMap Map { get; private set; } = null!;

    public IReadOnlyList<MissionCenterMission> Rows => _rows;

    public IReadOnlyList<MissionCenterTabButton> Tabs => _tabs;

    public void SetSubtitle(string text) => _city.SetTextRtl(text);

    public void SetCountdown(TimeSpan remaining) => _time.SetRemainingTime(remaining);

    /// <summary>Shows the stamps of the stage and the landmark that they bring.</summary>
    public void SetMilestone(int current, int threshold, IPictureSource? landmark)
    {
        ShowStamps(current, threshold);
        // A fill still running would go on changing the value set on the next line.
        _bar.StopFilling();
        _bar.Value = ShareOf(current, threshold);
        _rewardIcon.Source = landmark;
        // PlayStageItemToMap hides this icon, so a plain refresh has to bring it back.
        _rewardIcon.Object.Active = true;
        _rewardIcon.Transform.Scale = Vector3.One;
    }

    /// <summary>Fills the bar, or empties it, up to so many stamps.</summary>
    public void AnimateMilestone(int current, int threshold, Action onComplete)
    {
        // The numbers change at once and the bar follows in 0.35 seconds; onComplete waits for the
        // bar.
        ShowStamps(current, threshold);
        _bar.FillTo(ShareOf(current, threshold), BarFillDuration).With(Eases.OutQuad).OnComplete(onComplete);
    }

    public void BindMissions(IEnumerable<MissionCenterCellState> cells, Func<string, MissionCenterTaskData?> meta)
    {
        // The cell's Slot picks the row, so the order of the cells does not matter. A row that
        // gets no cell keeps what it showed before.
        foreach (var cell in cells)
            _rows[cell.Slot].Bind(cell, meta(cell.StatKey));
    }

    public void BindTabs(int viewedStage)
    {
        for (var i = 0; i < Stages; i++)
            _tabs[i].Bind(i, i == viewedStage);
    }

    public void PlayOpenCascade()
    {
        // Switching tabs quickly restarts the cascade while the last one may still be scaling the
        // same rows.
        _cascade?.Kill();
        _cascade = Tweens.Sequence();
        // Each row starts 0.05 seconds after the one above: the fifth begins at 0.2 and is done at
        // 0.52.
        for (var i = 0; i < Stages; i++)
            _cascade.Insert(i * OpenCascadeStagger, _rows[i].Transform.ScaleTo(1, RevealDuration).From(new Vector3(0.7f, 0.7f, 1)).With(Eases.OutBack));
        _cascade.TiedTo(Object);
    }

    /// <summary>A mission was claimed: its stamps fly into the bar, which follows each of them.</summary>
    public void PlayClaim(int slot, int payout, Action onAllLanded)
    {
        _rows[slot].PlayClaimedTransition(payout, ClaimedDuration, _audio.PlayMissionSlotCompleted);
        _uiAudio.PlayProgressFilledClaim();
        // LandStamps moves the bar by the count it is handed, and onAllLanded lets the caller go
        // on once the burst is over.
        _rows[slot].PlayTicketBurst(payout, new RewardHolderData(_stampIcon.Transform, _stampIcon.Object), LandStamps, onAllLanded);
    }

    /// <summary>Words in place of the bar, when there is nothing left to do here.</summary>
    public void ShowCompleted(bool isShown, bool isAnimated = false)
    {
        _completed.Object.Active = isShown;
        // The words and the bar share one place on the sheet, so one is hidden whenever the other
        // shows.
        _stampBar.Active = !isShown;
        _completed.Scale = Vector3.One;
        if (isAnimated)
            _completed.ScaleTo(1, RevealDuration).From(new Vector3(0.85f, 0.85f, 1)).With(Eases.OutBack);
    }

    /// <summary>The landmark of a finished stage flies from the bar to its place in the city.</summary>
    public void PlayStageItemToMap(int stage, Action onLanded)
    {
        var waypoint = Map.WaypointOf(stage);
        // Added to the view itself and not to the bar, as it has to travel from the sheet to the
        // map.
        var flyer = new Ui(Object).Add<Picture>("StageItemFlyer");
        flyer.Source = _rewardIcon.Source;
        flyer.IsHittable = false;
        flyer.Transform.SizeDelta = _rewardIcon.Transform.Size;
        flyer.Transform.Position = _rewardIcon.Transform.Position;
        // Hidden only after the flyer has taken over its picture, size and position, so the
        // landmark seems to leave the bar.
        _rewardIcon.Object.Active = false;
        _audio.PlayWonderMoving();

        // Start and end are both needed in the flyer's own anchored coordinates. It is put on the
        // landmark for a moment to read the end there, then set back before anything moves.
        var start = flyer.Transform.AnchoredPosition;
        flyer.Transform.Position = waypoint.Landmark.Position;
        var end = flyer.Transform.AnchoredPosition;
        flyer.Transform.AnchoredPosition = start;
        var way = end - start;
        // A unit vector at right angles to the way, with the side chosen so that its Y is not
        // negative: the path bows upward whether the flight goes left or right. For a way of (300,
        // 400) it is (-0.8, 0.6), which shifts the middle point of the bend by (-128, 96).
        var aside = Vector2.Normalize(way.X >= 0 ? new Vector2(-way.Y, way.X) : new Vector2(way.Y, -way.X));
        var path = new Bend(start, (start + end) / 2 + aside * ItemFlyArc, end);
        // A way of 1000 takes about 0.71 seconds; one of 500 would take 0.36 and is held at 0.55.
        var seconds = Math.Clamp(way.Length() / ItemFlySpeed, 0.55f, 0.9f);
        Tweens.Number(0, 1, seconds, share => flyer.Transform.AnchoredPosition = path.At(share)).With(Eases.InOutSine).TiedTo(flyer.Object);
        // Runs as long as the flight, so its end also stands for the landing: the flyer goes and
        // the real landmark is revealed in the same step.
        flyer.Transform.ResizeTo(waypoint.Landmark.Size, seconds).With(Eases.InOutQuad).OnComplete(() =>
        {
            flyer.Object.Destroy();
            waypoint.Reveal();
            _audio.PlayWonderPlaced();
            onLanded();
        });
    }

    /// <summary>The next landmark pops into the bar.</summary>
    public void PlayNextItemAppear(IPictureSource? landmark)
    {
        _rewardIcon.Source = landmark;
        _rewardIcon.Object.Active = true;
        _rewardIcon.Transform.ScaleTo(1, 0.3).From(new Vector3(0.4f, 0.4f, 1)).With(Eases.OutBack).After(0.15);
    }

    public void PlayJourneyToNext(int fromStage, Action onArrived)
    {
        _audio.PlayMapTrail();
        // The caller's step comes after the sound of arrival, once the map has played the whole
        // way.
        Map.PlayJourneyToNext(fromStage, () =>
        {
            _uiAudio.PlayClaimCurrencyShown();
            onArrived();
        });
    }

    protected override void OnResized()
    {
        // Shares the height beyond the reference screen among the rows. With five rows, 20 units
        // more give each row 4; from 30 on each gets 6 and the map takes the rest. A shorter
        // window gives 0, not a negative growth.
        var growth = Math.Clamp((Transform.Size.Y - Screen.Reference.Y) / Stages, 0, MostGrowth);
        // The sheet's origin is its upper edge, so this lifts it by its height plus what the rows
        // have gained. The map stands on the same line.
        _sheet.AnchoredPosition = Map.Transform.AnchoredPosition = new Vector2(0, SheetHeight + Stages * growth);
        Map.Cover(new Vector2(Transform.Size.X, Transform.Size.Y - _sheet.AnchoredPosition.Y));
        for (var i = 0; i < Stages; i++)
        {
            var height = MissionCenterMission.Height + growth;
            _rows[i].Transform.SizeDelta = new Vector2(MissionCenterMission.Width, height);
            // Gives the middle of row i, counted down from the sheet's upper edge. With a height
            // of 40, row 0 lies at -112 and row 1 at -159.6.
            _rows[i].Transform.AnchoredPosition = new Vector2(0, FirstRow - i * (height + RowStep) - height / 2);
        }
    }

    void LandStamps(int count)
    {
        _uiAudio.PlayCoinIncrease();
        _haptics.PlayClick();
        // Counts on from the number on the screen and stops at the threshold: 3 stamps landing on
        // 8/10 show 10/10.
        ShowStamps(Math.Min(_shown.Current + count, _shown.Threshold), _shown.Threshold);
        _bar.FillTo(ShareOf(_shown.Current, _shown.Threshold), ChunkFillDuration).With(Eases.OutQuad);
        _punch?.Kill();
        // A killed punch may stop at an odd size, and the next one would start from there.
        _stampIcon.Transform.Scale = Vector3.One;
        _punch = _stampIcon.Transform.PunchScale(0.08f, 0.15);
    }

    void ShowStamps(int current, int threshold)
    {
        // LandStamps reads this back, so a count shown without passing through here would make the
        // next landing jump.
        _shown = (current, threshold);
        _stamps.Text = string.Create(CultureInfo.InvariantCulture, $"{current}/{threshold}");
    }

    /// <summary>
    /// The cast keeps the fraction, so 3 of 4 gives 0.75. A threshold of 0 gives an empty bar
    /// instead of a division by zero.
    /// </summary>
    static float ShareOf(int current, int threshold) => threshold > 0 ? current / (float)threshold : 0;

    void Draw(Ui ui)
    {
        Transform.Fill();
        var animation = Add<AnimatedView>();
        animation.OpeningDuration = Moves.PopupIn;
        animation.ClosingDuration = Moves.PopupOut;
        animation.Ease = Moves.PopupLanding;

        var city = ui.Inside("City").Parent.Transform.Fill();
        Map = MissionCenterMap.Add(new Ui(city.Object)).At(Corner.Bottom);
        // The city and the foot are separate items, so that only the foot is given a direction to
        // move in.
        animation.Items.Add(new() { Target = city, Duration = Moves.PopupIn });
        // Nothing of the menu behind can be pressed.
        city.Object.Add<Shape>().Color = Color.Clear;
        DrawHead(ui);

        var foot = ui.Inside("Foot");
        animation.Items.Add(new() { Target = foot.Parent.Transform.Fill(), Duration = Moves.PopupIn, Direction = Direction.Down });
        var sheet = foot.Inside("Sheet");
        // Pinned to the lower edge here; OnResized then lifts it to its real place.
        _sheet = sheet.Parent.Transform.Pin(new Vector2(0.5f, 0), Vector2.Zero, Vector2.Zero);
        _sheet.Turns = true;
        const float below = 60;
        // Long enough for the tallest window: with five rows 345 + 30 + 60 = 435. At full growth
        // 375 of it stand above the lower edge and 60 hang below.
        const float height = SheetHeight + Stages * MostGrowth + below;
        sheet.Paper(Screen.Reference.X, height, radius: 24, depth: 0).At(0, -height / 2);
        DrawBar(sheet);
        // The tabs are added before the well, which therefore covers their roots. Subtracting 2
        // centres five tabs, from -135.2 to 135.2.
        for (var i = 0; i < Stages; i++)
            _tabs[i] = MissionCenterTabButton.Add(sheet).At((i - 2) * 67.6f, TabsFoot - 16);
        sheet.Well(355, height, radius: 20).At(0, TabsFoot + 2 - height / 2);
        for (var i = 0; i < Stages; i++)
            _rows[i] = MissionCenterMission.Add(sheet);
    }

    void DrawHead(Ui ui)
    {
        var strip = ui.Paper(196, 44, radius: 14).At(Corner.Top, 0, -108);
        var line = ui.In(strip.Face).Inside("Line").Parent;
        line.Transform.Pin(new Vector2(0.5f), new Vector2(0, -10), new Vector2(0, 26));
        line.Transform.Turns = true;
        // The group fits its width to the texts, so the city and the time stay centred together
        // whatever their length.
        var group = line.Add<HorizontalGroup>();
        (group.FitsWidth, group.Spacing) = (true, 8);
        var texts = new Ui(line);
        _city = texts.Text("", Lettering.Label with { Size = 15.5f, Weight = 900 });
        texts.Icon(Icons.Clock, 20);
        _time = texts.Text("", Lettering.Label with { Size = 13 });
        // Added after the strip, so the plate lies over its upper part; that is why the line of
        // texts sits 10 below the strip's middle.
        ui.NamePlate("", 204, 48, widest: 248).At(Corner.Top, 0, -82).Label.SetLocalized("MissionCenterTitle");
        CloseButton = ui.RoundButton(Icons.Close, 36, 20).At(Corner.TopRight, -28, -30);
    }

    void DrawBar(Ui sheet)
    {
        var ui = sheet.Inside("Stamps");
        _stampBar = ui.Parent;
        _bar = ui.Progress(262, Hue.Saffron).At(-4.5f, BarY);
        _stamps = ui.Text("", Lettering.Label with { Size = 13, Weight = 900 }).At(0, BarY);
        ui.Form(Palette.Paper, 44, 44, 22).At(-149.5f, BarY);
        _stampIcon = ui.Icon(Icons.Stamp, 36).At(-149.5f, BarY);
        // The darker disc 2 units lower shows as an edge beneath the paper one.
        ui.Form(Palette.PaperEdge, 48, 48, 24).At(145.5f, BarY - 2);
        ui.Form(Palette.Paper, 48, 48, 24).At(145.5f, BarY);
        ui.Form(Color.Hex("CBD9A6"), 42, 42, 21).At(145.5f, BarY);
        _rewardIcon = ui.Add<Picture>("Landmark").At(145.5f, BarY + 2);
        _rewardIcon.Transform.SizeDelta = new Vector2(38);

        ui = sheet.Inside("Completed");
        // Lies on the same BarY as the stamps, ready for ShowCompleted to swap the two.
        _completed = ui.Parent.Transform.Pin(new Vector2(0.5f), new Vector2(0, BarY), new Vector2(0, 26));
        _completed.Turns = true;
        var group = _completed.Object.Add<HorizontalGroup>();
        (group.FitsWidth, group.Spacing) = (true, 10);
        var mark = ui.Form(Hue.Fern.Face, 26, 26, 13);
        ui.In(mark).Icon(Icons.Check, 17).Source = Icons.Load(Icons.Check, Color.White, Hue.Fern.Edge);
        ui.Text("", Lettering.Label with { Size = 18, Weight = 900 }).SetLocalized("CompletedLowerText");
    }
}
