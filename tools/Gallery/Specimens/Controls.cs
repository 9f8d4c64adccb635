using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;

namespace Velk.Gallery.Specimens;

/// <summary>Every control in its states, in the order of the style sheet.</summary>
sealed class Controls : Specimen
{
    public override Vector2 Size => new(780, 1230);

    public override void Build(Ui ui)
    {
        var page = ui.Add<Shape>("Page");
        page.Transform.Fill();
        page.Color = Color.Hex("EBDDBF");

        // The sheet counts from its upper left corner, with y down.
        ui = ui.Inside("Sheet");
        ui.Parent.Transform.Pin(new Vector2(0.5f), new Vector2(-390, 615), Vector2.Zero);
        for (var column = 0; column < 3; column++)
        {
            var x = 100 + column * 158;
            var y = 42f;
            foreach (var make in Makers)
            {
                var button = make(ui);
                var height = button.Transform.Size.Y;
                button.At(x, -y - height / 2);
                Show(button, column);
                y += height + 18;
            }
        }
    }

    /// <summary>Normal, pressed and disabled from left to right.</summary>
    static void Show(Selectable control, int column)
    {
        if (column == 1)
            control.Add<Held>();
        control.Interactable = column < 2;
    }

    delegate Button Maker(Ui ui);

    static readonly Maker[] Makers =
    [
        static ui => ui.PrimaryButton("Collect", width: 142, height: 60, textSize: 23),
        static ui => ui.SecondaryButton("Later"),
        static ui => ui.Button("Join", Hue.Lagoon),
        static ui => ui.Button("Claim", Hue.Fern, Icons.Check),
        static ui => ui.Button("60", Hue.Saffron, Icons.Coin, textSize: 21),
        static ui => ui.Button("Free", Hue.Lagoon, Icons.Play),
        static ui => ui.Button("Leave", Hue.Cranberry),
    ];
}
