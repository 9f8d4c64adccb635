using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.StandIns;

namespace Velk.Gallery.Specimens;

/// <summary>What lies above the game while something is only a test: a purchase, a video for a reward, a break between levels.</summary>
sealed class Covers : Specimen
{
    const float Gap = 16;

    public override Vector2 Size => new(4 * (Screen.Reference.X + Gap) - Gap, Screen.Reference.Y);

    public override double Seconds => 2.5;

    public override void Build(Ui ui)
    {
        TestPurchase.Draw(Sheet(ui, 0), "Day trip", "$4.99", static _ => { });
        TestAd.Draw(Sheet(ui, 1), seconds: 6, hasReward: true, static _ => { });
        TestAd.Draw(Sheet(ui, 2), seconds: 1, hasReward: true, static _ => { });
        TestAd.Draw(Sheet(ui, 3), seconds: 5, hasReward: false, static _ => { });
    }

    static Ui Sheet(Ui ui, int column)
    {
        var room = ui.Inside("Room");
        room.Parent.Transform.Pin(new Vector2(0.5f), new Vector2((column - 1.5f) * (Screen.Reference.X + Gap), 0), Screen.Reference);
        return room.CoverSheet();
    }
}
