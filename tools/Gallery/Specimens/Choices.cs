/*
 * Shows three drop-downs on plain paper: one at rest, one that a small helper component opens once
 * it has started, and one that can't be used.
 */
using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Velk.Gallery.Specimens;

/// <summary>A drop-down, closed and open.</summary>
sealed class Choices : Specimen
{
    static readonly string[] Languages = ["English", "Deutsch", "Español", "Français", "Italiano", "Português", "Svenska", "Türkçe"];

    public override void Build(Ui ui)
    {
        ui.Form(Palette.Paper, 0, 0).Transform.Fill();
        ui.DropDown(Languages).At(0, 230);
        var open = ui.DropDown(Languages).At(0, 120);
        open.SetWithoutNotify(2);
        open.Add<Opened>();
        ui.DropDown(["Locked"]).At(0, -230).Interactable = false;
    }

    sealed class Opened : Component
    {
        /// <summary>
        /// Opening waits for the start of the component, when Build has already placed the list and
        /// chosen index 2, Español.
        /// </summary>
        protected override void OnStarted() => Get<DropDown>()!.Open();
    }
}
