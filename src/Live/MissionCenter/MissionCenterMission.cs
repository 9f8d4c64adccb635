/*
 * Builds one mission row and moves it between its four looks. Add creates the parts for all looks
 * once; Bind then fills in the texts and numbers, and ShowState turns parts on or off and colours
 * them. After a claim, PlayTicketBurst sends the stamps off while PlayClaimedTransition turns the
 * row into a done line, and both take their timing from Flight. The two animations change parts
 * that ShowState does not fully restore, so Bind first stops the transition and resets the stamps
 * and the badge.
 */
using System;
using System.Globalization;
using System.Linq;
using System.Numerics;
using SkiaSharp;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Look;
using Tervin.Trellan.Rewards;
using Tervin.Trellan.Texts;

namespace Velk.MissionCenter;

/// <summary>One mission: what there is to do, how far it is, and its stamps on a stub to tear off. All of it is a button once it is done.</summary>
public sealed class MissionCenterMission : Component
{
    public const float Width = 339;
    public const float Height = 42;

    const float Stub = 58;
    /// <summary>
    /// Height of the objective above the row's middle while the bar or the claim text stands below
    /// it. A done row has no second line, so its objective moves to 0.
    /// </summary>
    const float FirstLine = 7.5f;

    /// <summary>Stamps leave at once, one close behind the other.</summary>
    static readonly ProjectileAnimationModel Flight = new()
    {
        InitialMove = 10,
        InitialMoveDuration = 0.08f,
        DelayBetweenInitialItems = 0,
        Rest = 0,
        DelayBetweenItems = 0.07f,
    };

    /// <summary>
    /// Only the right corners are round, with a radius of 14: 44 + 14 gives the width of 58, and 14
    /// + 14 + 14 the height of 42. The left side stays straight for the perforation.
    /// </summary>
    static readonly Outline StubForm = new("M0 0H44a14 14 0 0 1 14 14V28a14 14 0 0 1-14 14H0Z", Stub, Height);
    static readonly Outline Rays = DrawRays();

    Block _paper = null!;
    UIGradientMultipleState _objectiveBackground = null!;
    UIGradientMultipleState _rewardBackground = null!;
    Shape _perforation = null!;
    Shape _plate = null!;
    Picture _icon = null!;
    Label _objective = null!;
    Label _claim = null!;
    ProgressBarView _bar = null!;
    Label _progress = null!;
    Group _badge = null!;
    RewardItem _stamps = null!;
    Label _amount = null!;
    Transform _shine = null!;
    Transform _completed = null!;
    Picture _lock = null!;
    Sequence? _transition;

    public Button ClaimButton { get; private set; } = null!;

    /// <summary>Shows how a mission stands.</summary>
    public void Bind(MissionCenterCellState cell, MissionCenterTaskData? meta)
    {
        // A transition left from the last binding would otherwise go on moving the objective and
        // could still call its onChecked for the new mission.
        _transition?.Kill();
        _stamps.Clear();
        _stamps.RestoreVisual();
        // The burst fades the badge to 0, and ShowState only switches its object, not its alpha.
        _badge.Alpha = 1;
        // Without task data the row has no icon, and Describe falls back to the bare stat key.
        _icon.Source = meta == null ? null : Icons.Load(meta.Icon);
        _objective.SetTextRtl(Describe(cell, meta));
        _amount.SetTextRtl(string.Create(CultureInfo.InvariantCulture, $"x{cell.Payout}"));
        // A target of 0 leaves the bar empty instead of dividing by zero. Progress is capped at
        // the target, so a raw count of 30 for a target of 20 gives 20 / 20 and a full bar, not
        // 1.5.
        _bar.Value = cell.Target > 0 ? cell.Progress / (float)cell.Target : 0;
        _progress.SetTextRtl(string.Create(CultureInfo.InvariantCulture, $"{cell.Progress}/{cell.Target}"));
        // The order matters: claimed wins over locked, and locked over claimable, so a mission of
        // a later stage cannot be pressed even if its target is reached.
        ShowState(cell.Claimed ? "done" : cell.Locked ? "locked" : cell.Claimable ? "claim" : "default");
    }

    /// <summary>The mission turns into a line of a list; when its stamps have left, a check mark takes their place.</summary>
    public void PlayClaimedTransition(int payout, double duration, Action onChecked)
    {
        // The last one is half way then.
        var leaving = Flight.InitialMoveDuration + Flight.DelayBetweenItems * Math.Min(payout, ProjectiledClaimAnim.MostPieces) + Flight.Duration / 2;
        _transition?.Kill();
        // ShowState puts the objective straight on the middle line. Its old height is kept here
        // and set again below, so that the move to 0 can be seen.
        var line = _objective.Transform.AnchoredPosition.Y;
        ShowState("done");
        // The done look hides the badge, but the stamps sit in it and are still to fly off; the
        // burst hides it again when it ends.
        _badge.Object.Active = true;
        _rewardBackground.Object.Active = _perforation.Object.Active = false;
        _objective.Transform.AnchoredPosition = _objective.Transform.AnchoredPosition with { Y = line };
        // ShowState has just shown the check mark at full size; at zero it stays unseen until its
        // turn in the sequence.
        _completed.Scale = Vector3.Zero;
        // The text starts to move at once, the check mark only at the leaving time. For 3 stamps,
        // if MostPieces allows as many, that is 0.08 + 3 * 0.07 = 0.29 plus half the flight's
        // duration.
        _transition = Tweens.Sequence()
            .Insert(0, _objective.Transform.MoveYTo(0, duration).With(Eases.OutQuad))
            .Call(leaving, onChecked)
            .Insert(leaving, _completed.ScaleTo(1, duration).With(Eases.OutBack));
        _transition.TiedTo(Object);
    }

    /// <summary>The stamps fly into the bar of their stage.</summary>
    public void PlayTicketBurst(int payout, RewardHolderData holder, Action<int> onChunkLanded, Action onComplete)
    {
        // The flying pieces borrow the icon that the row already shows. The type is None, so this
        // describes only what is to be seen.
        var look = new RewardData(RewardType.None, _stamps.IconImage.Source, ClaimAnimType.Projectile, TextFormatType.None);
        _stamps.FillDataSimple(
            new RewardItemData(RewardType.None, payout) { RewardData = look }, null, new ProjectiledClaimAnim(projectileModel: Flight));
        _badge.FadeTo(0, Flight.InitialMoveDuration);
        // The alpha is restored only after the badge is hidden, so it does not flash up again, and
        // the caller hears of the end last, when the row is settled.
        _stamps.Claim(0, holder, onChunkLanded, () =>
        {
            _badge.Object.Active = false;
            _badge.Alpha = 1;
            onComplete();
        });
    }

    internal static MissionCenterMission Add(Ui ui)
    {
        var row = ui.Add<MissionCenterMission>();
        row.Transform.SizeDelta = new Vector2(Width, Height);
        ui = new Ui(row.Object);
        row._paper = ui.Paper(Width, Height, radius: 14, depth: 3.5f);
        row._paper.Transform.Fill();
        row._paper.Edge.Shadow = null;
        // These names must match the states that ShowState is given; the stub below has a set of
        // its own.
        row._objectiveBackground = row._paper.Face.Add<UIGradientMultipleState>()
            .With("default", Palette.Paper).With("claim", Color.Hex("45803A")).With("done", Color.Hex("F8EEDA")).With("locked", Color.Hex("F6EBD5"));
        // Lets what lies on the face follow the reading direction, which the map switches off for
        // its city.
        row._paper.Face.Transform.Turns = true;
        ui = ui.In(row._paper.Face);

        row._plate = ui.Form(Palette.Paper, 35, 35, 17.5f).At(Corner.Left, 24);
        row._icon = ui.Icon(Icons.Level, 30).At(Corner.Left, 24);
        row._objective = AddText(ui, Lettering.Label, 186).At(Corner.Left, 143, FirstLine);
        row._claim = AddText(ui, Lettering.Label with { Size = 14, Weight = 900, Color = Color.Hex("FFE9A8") }, 186).At(Corner.Left, 143, -9.5f);
        row._claim.SetLocalized("ClaimText");
        // At half scale its 316 become 158, so around 129 it reaches from 50 to 208. The texts
        // above, 186 wide around 143, start at 50 too.
        row._bar = ui.Progress(316, Hue.Fern).At(Corner.Left, 129, -9);
        // A bar of half the usual height.
        row._bar.Transform.Scale = new Vector3(0.5f, 0.5f, 1);
        row._progress = AddText(ui, Lettering.Note with { Color = Palette.SoftInk }, 60).At(Corner.Left, 246, -9);
        row.AddStub(ui);

        row._completed = ui.Form(Hue.Fern.Face, 26, 26, 13).At(Corner.Right, -Stub / 2).Transform;
        new Ui(row._completed.Object).Icon(Icons.Check, 17).Source = Icons.Load(Icons.Check, Color.White, Hue.Fern.Edge);
        row._lock = ui.Icon(Icons.Lock, 25).At(Corner.Right, -Stub / 2);
        // It sits on the paper and not on the stub, so the whole row takes the press.
        row.ClaimButton = row._paper.Add<Button>();
        return row;
    }

    void AddStub(Ui ui)
    {
        var stub = ui.Form(Color.White, StubForm);
        stub.Transform.Pin(new Vector2(1, 0.5f), new Vector2(-Stub / 2, 0), new Vector2(Stub, 0));
        // Its round corners lie at the end of the line.
        stub.Transform.Scale = new Vector3(Screen.ReadsFromRight ? -1 : 1, 1, 1);
        (stub.Transform.AnchorMin, stub.Transform.AnchorMax) = (new Vector2(1, 0), Vector2.One);
        _rewardBackground = stub.Add<UIGradientMultipleState>()
            .With("incomplete", Color.Hex("F5EAD3")).With("complete", Color.Hex("F8D27A")).With("locked", Color.Hex("EEDFC0"));
        // Six holes, 5.5 apart: the last centre lies at 1.1 + 27.5 = 28.6, and with its radius of
        // 1.1 it ends at 29.7, the height of the box.
        var holes = Enumerable.Range(0, 6).Select(static hole => new Vector2(1.1f, 1.1f + 5.5f * hole));
        _perforation = ui.Form(Palette.PaperEdge, Dots.At(holes, 1.1f, new Vector2(2.2f, 29.7f))).At(Corner.Right, -Stub);

        var badge = ui.Inside("Badge").Parent.Transform.Pin(new Vector2(1, 0.5f), new Vector2(-Stub + 18, 0), Vector2.Zero);
        _badge = badge.Object.Add<Group>();
        // Pinned to the same point as the badge, so the pieces start where the stamp is, but
        // beside it in the tree.
        var leaving = ui.Inside("Leaving").Parent.Transform.Pin(new Vector2(1, 0.5f), new Vector2(-Stub + 18, 0), Vector2.Zero);
        ui = new Ui(badge.Object);
        _shine = ui.Form(Color.Hex("FFF0C2"), Rays).Transform;
        _stamps = ui.Add<RewardItem>("Stamps");
        _stamps.Group = _stamps.Add<Group>();
        _stamps.IconImage = ui.In(_stamps).Icon(Icons.Stamp, 25);
        _stamps.ProjectileTemplate = RewardItemTemplate.Projectile;
        // What flies away does not fade with what it leaves.
        _stamps.ProjectilesHolder = leaving;
        _amount = AddText(ui, Lettering.Label with { Size = 13, Weight = 900 }, 26).At(26.5f, 0);
    }

    /// <summary>
    /// Sets each part that depends on the state, whichever state came before. A part added for one
    /// look has to be switched here for the others as well.
    /// </summary>
    void ShowState(string state)
    {
        var (isDone, isLocked, isClaim) = (state == "done", state == "locked", state == "claim");
        _objectiveBackground.SetState(state);
        // Four row states map to three stub states; a done row gets "incomplete", which is not
        // seen because the next line hides the stub.
        _rewardBackground.SetState(isClaim ? "complete" : isLocked ? "locked" : "incomplete");
        _rewardBackground.Object.Active = _perforation.Object.Active = !isDone;
        _paper.Edge.Object.Active = !isDone;
        _paper.Edge.Color = _perforation.Color = isClaim ? Color.Hex("2B5226") : isLocked ? Color.Hex("DCC9A2") : Palette.PaperEdge;
        _plate.Object.Active = isClaim;
        _icon.Color = Color.White.WithAlpha(isDone || isLocked ? 0.55f : 1);
        _icon.Transform.SizeDelta = new Vector2(isClaim ? 27 : 30);
        _objective.Color = isClaim ? Color.White : isDone || isLocked ? Palette.SoftInk : Palette.Ink;
        _objective.Transform.AnchoredPosition = _objective.Transform.AnchoredPosition with { Y = isDone ? 0 : FirstLine };
        _claim.Object.Active = _shine.Object.Active = isClaim;
        // The bar and its count share the second line with the claim text, so they give way to it.
        _bar.Object.Active = _progress.Object.Active = !isDone && !isClaim;
        _bar.Tint(isLocked ? Color.Hex("C9B587") : Hue.Fern.Face, isLocked ? Color.Hex("DDCDA6") : Hue.Fern.Light);
        _badge.Object.Active = !isDone && !isLocked;
        _completed.Object.Active = isDone;
        _completed.Scale = Vector3.One;
        _lock.Object.Active = isLocked;
        ClaimButton.interactable = isClaim;
    }

    /// <summary>
    /// A target of 1 takes the singular text, any other the plural one, with the target filled in.
    /// Without task data a target of 5 reads as the stat key followed by x5.
    /// </summary>
    static string Describe(MissionCenterCellState cell, MissionCenterTaskData? meta) => meta == null
        ? $"{cell.StatKey} x{cell.Target}"
        : Localization.GetText(cell.Target == 1 ? meta.SingularKey : meta.PluralKey).Fill(cell.Target);

    static Label AddText(Ui ui, TextStyle style, float width) => ui.Text("", style.DownTo(style.Size * 0.7f) with { Align = TextAlign.Left }, width, 20);

    /// <summary>
    /// Eight wedges, 45 degrees apart, point inwards: the tip lies 11 from the middle, the base 18,
    /// about 5.7 wide. The box is 36 wide, so the rays just reach its edge.
    /// </summary>
    static Outline DrawRays()
    {
        const float middle = 18;
        using var path = new SKPathBuilder();
        for (var ray = 0; ray < 8; ray++)
        {
            var angle = ray * MathF.PI / 4;
            path.MoveTo(Point(11, angle));
            path.LineTo(Point(18, angle - 0.16f));
            path.LineTo(Point(18, angle + 0.16f));
            path.Close();
        }
        return new Outline(path.Detach(), new Vector2(2 * middle));

        static SKPoint Point(float radius, float angle) => new(middle + radius * MathF.Cos(angle), middle + radius * MathF.Sin(angle));
    }
}
