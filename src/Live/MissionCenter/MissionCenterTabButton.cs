/*
 * Draws one stage tab and switches it between a selected and a deselected look. Add builds the
 * parts once and sets the deselected height without animation; Bind may then be called again and
 * again, and sets text, colours and height for the stage it is given. Taps are left to whoever
 * binds Button.
 */
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Velk.MissionCenter;

/// <summary>Leads to the missions of a stage, and stands higher while they are seen.</summary>
public sealed class MissionCenterTabButton : Component
{
    public const float Width = 64.6f;

    const float SelectedHeight = 30;
    const float DeselectedHeight = 26;
    const double ResizeDuration = 0.2;

    /// <summary>What the sheet of missions covers.</summary>
    const float Root = 16;

    UIGradientMultipleState _face = null!;
    Label _label = null!;
    Tween? _resize;

    public Button Button { get; private set; } = null!;

    public void Bind(int stageIndex, bool selected)
    {
        // Stage indices start at 0 and the text counts from 1.
        _label.SetTextRtl(Localization.GetText("MissionCenterStageText").Fill(stageIndex + 1));
        _label.Color = selected ? Palette.Ink : Palette.SoftInk;
        _face.SetState(selected ? "active" : "inactive");
        // A resize still running would pull against the new one.
        _resize?.Kill();
        // 46 when selected, otherwise 42.
        var height = (selected ? SelectedHeight : DeselectedHeight) + Root;
        _resize = Transform.ResizeTo(new Vector2(Width, height), ResizeDuration).With(selected ? Eases.OutBack : Eases.OutQuad);
    }

    internal static MissionCenterTabButton Add(Ui ui)
    {
        var tab = ui.Add<MissionCenterTabButton>();
        // With the pivot at the foot, the tab grows upward only.
        tab.Transform.Pivot = new Vector2(0.5f, 0);
        tab.Transform.SizeDelta = new Vector2(Width, DeselectedHeight + Root);
        ui = new Ui(tab.Object);
        var face = ui.Form(Color.White, 0, 0, 12);
        face.Transform.Fill();
        tab._face = face.Add<UIGradientMultipleState>().With("inactive", Color.Hex("F5EAD3")).With("active", Palette.Well);
        // Raised by 7, to sit in the part that stays visible above Root.
        tab._label = ui.In(face).Text("", (Lettering.Label with { Size = 13 }).DownTo(9), Width - 8, 20).At(0, Root / 2 - 1);
        tab.Button = face.Add<Button>();
        return tab;
    }
}
