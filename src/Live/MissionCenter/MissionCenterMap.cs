using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.Tools;
using Tervin.Trellan.Curves;
using Tervin.Trellan.Look;

namespace Velk.MissionCenter;

/// <summary>
/// The city above the sheet: the landmarks that were reached, the way from one to the next, and a pin where it leads. Every stage has
/// two spots; which one is taken changes from week to week.
/// </summary>
public sealed class MissionCenterMap : Component
{
    const float Height = 322;

    /// <summary>How far a city is drawn, to both sides and above the sheet.</summary>
    static readonly Vector2 Reach = new(1235, 620);

    /// <summary>How high a landmark stands.</summary>
    internal const float LandmarkSize = 62;

    const double RevealDuration = 0.32;
    const double SignDuration = 0.3;
    const float WaySpeed = 80;

    /// <summary>The feet of the landmarks, two for each stage, from the middle of the map's lower edge.</summary>
    static readonly Vector2[] Spots =
    [
        new(-143.5f, 21), new(-113.5f, 26), new(-29.5f, 22), new(6.5f, 28), new(146.5f, 38),
        new(116.5f, 30), new(38.5f, 76), new(74.5f, 86), new(-121.5f, 94), new(-75.5f, 100),
    ];

    readonly DottedWay[] _ways = new DottedWay[MissionCenterConfig.STAGES - 1];
    readonly Dictionary<int, MissionCenterMapWaypoint> _waypoints = [];

    Picture _city = null!;
    Transform _sign = null!;
    int[] _chosen = SelectWaypoints("");
    Tween? _signMove;

    /// <summary>The spots of a window; each time the same for its key.</summary>
    public static int[] SelectWaypoints(string eventKey)
    {
        var hash = LastingHash.Of(eventKey);
        // The low bits of this hash are its best mixed ones.
        return [.. Enumerable.Range(0, MissionCenterConfig.STAGES).Select(stage => 2 * stage + (int)(hash >> (3 * stage) & 1))];
    }

    /// <summary>Grows only in a window that is larger than the drawing.</summary>
    public void Cover(Vector2 area)
    {
        var scale = MathF.Max(1, CoverScaleUtility.CoverScale(Reach, area));
        Transform.Scale = new Vector3(scale, scale, 1);
    }

    /// <summary>Shows the city with its first landmarks; the pin stands where the next one belongs.</summary>
    public void Configure(int[] chosen, int revealedStages, MissionCenterContentConfig content, int cityIndex)
    {
        _chosen = chosen;
        _city.Source = content.GetMap(cityIndex);
        foreach (var (spot, waypoint) in _waypoints)
        {
            var stage = spot / 2;
            waypoint.Show(content.GetLandmark(cityIndex, stage), isRevealed: chosen[stage] == spot && stage < revealedStages);
        }
        for (var stage = 0; stage < _ways.Length; stage++)
            _ways[stage].Show(Spots[chosen[stage]], Spots[chosen[stage + 1]], stage < revealedStages ? 1 : 0);
        HideSign();
        if (revealedStages < MissionCenterConfig.STAGES)
            PlaceSign(revealedStages);
    }

    public MissionCenterMapWaypoint WaypointOf(int stage) => _waypoints[_chosen[stage]];

    /// <summary>The way grows from a landmark to the next spot, where the pin pops up.</summary>
    public void PlayJourneyToNext(int fromStage, Action onArrived)
    {
        HideSign();
        var way = _ways[fromStage];
        var seconds = Math.Clamp(Vector2.Distance(Spots[_chosen[fromStage]], Spots[_chosen[fromStage + 1]]) / WaySpeed, 0.3f, 1.2f);
        Tweens.Number(0, 1, seconds, way.ShowPart).TiedTo(way.Object).OnComplete(() =>
        {
            PlaceSign(fromStage + 1);
            _signMove = _sign.ScaleTo(1, SignDuration).From(new Vector3(0.4f, 0.4f, 1)).With(Eases.OutBack);
            onArrived();
        });
    }

    public void HideSign()
    {
        _signMove?.Kill();
        _sign.Object.Active = false;
    }

    internal static MissionCenterMap Add(Ui ui)
    {
        var map = ui.Add<MissionCenterMap>();
        // A city stands as it stands, in whatever direction one reads.
        map.Transform.Turns = false;
        ui = new Ui(map.Object);
        map._city = ui.Add<Picture>("City").At(0, Height / 2);
        map._city.Transform.SizeDelta = new Vector2(Screen.Reference.X, Height);
        map._city.KeepsImage = true;
        for (var i = 0; i < map._ways.Length; i++)
            map._ways[i] = DottedWay.Add(ui);
        // The farther ones first, so that the nearer ones stand before them.
        foreach (var spot in Enumerable.Range(0, Spots.Length).OrderByDescending(static spot => Spots[spot].Y))
            map._waypoints[spot] = MissionCenterMapWaypoint.Add(ui, Spots[spot]);

        var sign = ui.Inside("Sign");
        map._sign = sign.Parent.Transform;
        sign.Form(Palette.Ink.WithAlpha(0.3f), 18, 7, 3.5f);
        sign.Icon(Icons.Pin, 40).At(0, 16.8f);
        return map;
    }

    void PlaceSign(int stage)
    {
        _sign.AnchoredPosition = Spots[_chosen[stage]];
        _sign.Scale = Vector3.One;
        _sign.Object.Active = true;
    }

    /// <summary>Round dots along a way that hangs a little.</summary>
    sealed class DottedWay : Component
    {
        const float Step = 10;

        Shape _rims = null!;
        Shape _dots = null!;
        (Vector2 From, Vector2 To) _ends;
        int _shown = -1;

        public static DottedWay Add(Ui ui)
        {
            var way = ui.Add<DottedWay>();
            ui = new Ui(way.Object);
            way._rims = ui.Form(Color.Hex("FFFDF6BF"), 1, 1);
            way._dots = ui.Form(Color.Hex("D24E2A"), 1, 1);
            return way;
        }

        public void Show(Vector2 from, Vector2 to, float part)
        {
            _ends = (from, to);
            _shown = -1;
            ShowPart(part);
        }

        public void ShowPart(float part)
        {
            var (a, b) = _ends;
            var pull = new Vector2((a.X + b.X) / 2 + (b.Y - a.Y) * 0.16f, (a.Y + b.Y) / 2 - 9);
            var count = Math.Max(3, (int)MathF.Round(Vector2.Distance(a, b) / Step));
            var shown = (int)(part * count);
            if (shown == _shown)
                return;
            _shown = shown;
            Object.Active = shown > 1;
            if (shown <= 1)
                return;
            // Drawn for a box of one unit in the middle of the map's lower edge.
            var dots = Enumerable.Range(1, Math.Min(shown, count - 1)).Select(dot => new Bend(a, pull, b).At(dot / (float)count))
                .Select(static place => new Vector2(place.X + 0.5f, 0.5f - place.Y)).ToArray();
            _rims.Outline = Dots.At(dots, 3.5f, Vector2.One);
            _dots.Outline = Dots.At(dots, 2.3f, Vector2.One);
        }
    }
}
