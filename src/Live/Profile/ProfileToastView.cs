using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;
using Velk.Progression.Voyage;

namespace Velk.Profile;

/// <summary>A strip of paper at the top that counts up new points, or tells of a new status. It lets touches through, so it lies where no button is.</summary>
public sealed class ProfileToastView : Component
{
    const float Width = 355;
    const float Height = 54;
    const float Margin = 10;

    /// <summary>The row of a menu's buttons.</summary>
    const float TopRow = 50;

    /// <summary>What the button in the corner needs between two levels.</summary>
    const float CornerRoom = 54;

    const float CROSSFADE_OUT_SECONDS = 0.2f;
    const float CROSSFADE_IN_SECONDS = 0.25f;

    public static readonly Template<ProfileToastView> Template = new(nameof(ProfileToastView), static (view, ui) =>
    {
        view.Transform.Fill();
        view._place = ui.Inside("Place").Parent.Transform;
        var strip = view._strip = new Ui(view._place.Object).Sheet(Width, Height, 22);
        strip.Transform.Pivot = new Vector2(0.5f, 1);
        strip.Transform.Turns = true;
        ui = ui.In(strip);
        view.Portrait = ui.MemberFrame().At(Corner.Left, 34, -1);
        view.Portrait.Transform.Scale = new Vector3(0.74f);

        view._progress = ui.Add<Group>("Progress");
        view._progress.Transform.Fill();
        var progress = ui.In(view._progress);
        progress.Icon(Icons.Xp, 32).At(Corner.Left, 82);
        view._delta = progress.Text("", Lettering.Button with { Size = 23, Color = Color.Hex("38702A"), Align = TextAlign.Left }, 90, 30).At(Corner.Left, 147);
        // So many of so many, as on every bar: read from the left in each language.
        var score = progress.Inside("Score");
        score.Parent.Transform.Pivot = new Vector2(1, 0.5f);
        score.Parent.Transform.Pin(new Vector2(1, 0.5f), new Vector2(-18, 0), new Vector2(0, 24));
        score.Parent.Transform.Turns = false;
        var row = score.Parent.Add<HorizontalGroup>();
        (row.FitsWidth, row.Spacing) = (true, 6);
        view._monthly = score.Text("", Lettering.Counter with { Size = 17 });
        view._target = score.Text("", Lettering.Label with { Size = 14, Color = Palette.SoftInk });

        view._stageUp = ui.Add<Group>("StageUp");
        view._stageUp.Transform.Fill();
        var stageUp = ui.In(view._stageUp);
        view._wonderful = stageUp.Text("", (Lettering.Counter with { Size = 20, Align = TextAlign.Left }).DownTo(12), 0, 26);
        view._message = stageUp.Text("", (Lettering.Body with { Size = 14, Align = TextAlign.Left }).DownTo(9), 0, 20);
        view._seal = stageUp.Icon(Icons.StatusSilver, 42).At(Corner.Right, -33);

        var movement = view.Add<AnimatedView>();
        movement.OpeningDuration = Moves.PopupIn;
        movement.ClosingDuration = Moves.PopupOut;
        movement.Ease = Moves.PopupLanding;
        movement.Items.Add(new() { Target = strip.Transform, Duration = Moves.PopupIn, Direction = Direction.Up, BaseDistanceOverride = 76 });
    });

    Transform _place = null!;
    Block _strip = null!;
    Group _progress = null!;
    Label _delta = null!;
    Label _monthly = null!;
    Label _target = null!;
    Group _stageUp = null!;
    Label _wonderful = null!;
    Label _message = null!;
    Picture _seal = null!;

    public MemberFrame Portrait { get; private set; } = null!;

    /// <summary>The menu has buttons at both ends of its top row, the screen between two levels only in one corner.</summary>
    public bool IsInMenu { get; set; }

    /// <summary>Begins to count towards a threshold.</summary>
    public void ShowProgress(long target)
    {
        (_progress.Object.Active, _progress.Alpha) = (true, 1);
        (_stageUp.Object.Active, _stageUp.Alpha) = (false, 0);
        _target.Text = "/ " + AmountText.Format(target);
    }

    public void ShowNumbers(long delta, long monthly)
    {
        _delta.SetTextRtl("+" + AmountText.Format(delta));
        _monthly.Text = AmountText.Format(monthly);
    }

    /// <summary>The numbers make way for a warm word and the new seal.</summary>
    public void Celebrate(string cheer, string message, VoyageStatus status)
    {
        _wonderful.SetTextRtl(cheer);
        _message.SetTextRtl(message);
        _seal.Source = Icons.Load(status.Seal());
        _stageUp.Object.Active = true;
        _progress.FadeTo(0, CROSSFADE_OUT_SECONDS).InRealTime().TiedTo(Object);
        _stageUp.FadeTo(1, CROSSFADE_IN_SECONDS).After(0.1f).InRealTime().TiedTo(Object);
        _stageUp.Transform.ScaleTo(1, 0.35f).From(new Vector3(0.9f, 0.9f, 1)).With(Eases.OutBack).InRealTime().TiedTo(Object);
    }

    protected override void OnResized()
    {
        var end = IsInMenu ? Width / 2 : MathF.Min(Width / 2, Transform.Size.X / 2 - CornerRoom);
        var width = Width / 2 + end;
        _place.Pin(new(0.5f, 1), new((end - Width / 2) / 2, -Margin - (IsInMenu ? TopRow : 0)), Vector2.Zero);
        _strip.Transform.SizeDelta = new(width, Height);
        Write(_wonderful, 9);
        Write(_message, -12);

        void Write(Label line, float y)
        {
            const float left = 72, right = 67;
            line.Transform.SizeDelta = line.Transform.SizeDelta with { X = width - left - right };
            line.At(Corner.Left, (width + left - right) / 2, y);
        }
    }
}
