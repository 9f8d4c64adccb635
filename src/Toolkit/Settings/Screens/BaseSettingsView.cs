using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Tervin.Trellan.Settings;

/// <summary>What both settings screens show: the switches in a well, and the version at the foot.</summary>
public abstract class BaseSettingsView : Component
{
    /// <summary>The height of the card's head with the switches.</summary>
    protected const float HeadHeight = 36 + 108;

    public PopupCard Card { get; private set; } = null!;

    public SettingsToggle SoundToggle { get; private set; } = null!;

    public SettingsToggle MusicToggle { get; private set; } = null!;

    public Label VersionText { get; private set; } = null!;

    private protected void Draw(Ui ui)
    {
        Transform.Fill();
        Card = ui.UtilityCard("", HeadHeight);
        var well = Card.Content.Well(PopupCard.InnerWidth, 108).At(Corner.Top, 0, -36 - 54);
        SoundToggle = SettingsToggle.Add(ui.In(well), Icons.SoundOn, Icons.SoundOff).At(0, 24);
        MusicToggle = SettingsToggle.Add(ui.In(well), Icons.MusicOn, Icons.MusicOff).At(0, -24);
        VersionText = Card.Content.Text("", Lettering.Note with { Color = Palette.SoftInk }).At(Corner.Bottom, 0, 21);
    }
}
