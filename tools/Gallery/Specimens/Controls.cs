/*
 * Draws the controls on one sheet in fixed places, section by section. Build moves the origin to
 * the upper left corner, and each Show method then fills its own area with plain coordinates,
 * where y falls below zero going down. Put gives a control the state of its column, and Head
 * writes the small titles. The text fields must come last because one of them takes the keyboard.
 */
using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;

namespace Velk.Gallery.Specimens;

/// <summary>Every control in its states, in the order of the style sheet.</summary>
sealed class Controls : Specimen
{
    /// <summary>
    /// The left edge of the right-hand column of sections; their positions are offsets from it.
    /// </summary>
    const float Right = 520;

    /// <summary>
    /// Functions rather than buttons, since ShowButtons needs a fresh copy of each for every one of
    /// the three states.
    /// </summary>
    static readonly Func<Ui, Button>[] Makers =
    [
        static ui => ui.PrimaryButton("Collect", width: 142, height: 60, textSize: 23),
        static ui => ui.SecondaryButton("Later"),
        static ui => ui.Button("Join", Hue.Lagoon),
        static ui => ui.Button("Collect", Hue.Fern, Icons.Check),
        static ui => ui.Button("60", Hue.Saffron, Icons.Coin, textSize: 21),
        static ui => ui.Button("Free", Hue.Lagoon, Icons.Play),
        static ui => ui.Button("Leave", Hue.Cranberry),
    ];

    public override Vector2 Size => new(780, 1230);

    // The caret is seen at this moment.
    public override double Seconds => 0.4;

    public override void Build(Ui ui)
    {
        ui.Form(Color.Hex("EBDDBF"), 0, 0).Transform.Fill();
        ui.Parent.Transform.Turns = true;
        // The sheet counts from its upper left corner.
        ui = ui.Inside("Sheet");
        // Half of the sheet's size, 780 by 1230, to the left and up from its middle. The size of
        // zero makes this a mere point from which the sections measure.
        ui.Parent.Transform.Pin(new Vector2(0.5f), new Vector2(-390, 615), Vector2.Zero);

        ShowButtons(ui);
        ShowRoundButtons(ui);
        ShowToggles(ui);
        ShowTabs(ui);
        ShowProgress(ui);
        ShowStamps(ui);
        ShowEventLabels(ui);
        ShowFrames(ui);
        ShowCapsules(ui);
        ShowTags(ui);
        ShowLettering(ui);
        // Last, as it keeps the keyboard.
        ShowFields(ui);
    }

    static void ShowButtons(Ui ui)
    {
        string[] states = ["Normal", "Pressed", "Disabled"];
        for (var column = 0; column < 3; column++)
        {
            // Column middles are 158 apart, so the widest set width, 142, leaves a gap of 16.
            var x = 100 + column * 158;
            ui.Text(states[column], Lettering.Label with { Size = 13, Color = Palette.SoftInk }).At(x, -24);
            var y = 42f;
            foreach (var make in Makers)
            {
                var button = make(ui);
                var height = button.Transform.Size.Y;
                // Here y is the upper edge of the row, counted downwards, while At is given the
                // middle. The first button is 60 high: its middle lies at -(42 + 30) = -72, and
                // the next row begins at 42 + 60 + 18 = 120.
                Put(button.At(x, -y - height / 2), column);
                y += height + 18;
            }
        }
    }

    static void ShowRoundButtons(Ui ui)
    {
        Head(ui, Right, 24, "Round buttons");
        for (var column = 0; column < 3; column++)
        {
            Put(ui.RoundButton(Icons.Gear, 34, 21).At(Right + 30 + column * 84, -62), column);
            Put(ui.RoundButton(Icons.Hint, 54, 34).At(Right + 30 + column * 84, -120), column);
        }
    }

    static void ShowToggles(Ui ui)
    {
        Head(ui, Right, 176, "Toggle: normal, pressed, disabled");
        for (var column = 0; column < 3; column++)
        {
            Put(ui.Toggle(isOn: true).At(Right + 32 + column * 78, -206), column);
            Put(ui.Toggle().At(Right + 32 + column * 78, -248), column);
        }
    }

    static void ShowFields(Ui ui)
    {
        Head(ui, Right, 382, "Text field");
        var fields = new TextField[5];
        string[] texts = ["", "Marin", "Marin", "Taken name", "Locked"];
        for (var i = 0; i < fields.Length; i++)
        {
            fields[i] = ui.TextField("Your name").At(Right + 120, -419 - i * 54);
            fields[i].SetWithoutNotify(texts[i]);
        }
        // Fields 1 and 2 hold the same text, so that the held field can be compared with one at
        // rest. Field 3 shows a fault and field 4 is locked.
        fields[1].Add<Held>();
        fields[3].ShowFault(true);
        fields[4].Interactable = false;
    }

    static void ShowTabs(Ui ui)
    {
        Head(ui, Right, 290, "Tabs: chosen to disabled");
        var tabs = ui.Tabs(["Day", "Week", "Year", "All"], 240).At(Right + 120, -329);
        // The tabs share one row, so the state goes by tab here: Year is pressed and All is
        // disabled, while the first two stay as they were made.
        Put(tabs[2], 1);
        Put(tabs[3], 2);
    }

    static void ShowProgress(Ui ui)
    {
        const float y = 568;

        Head(ui, 29, y, "Progress with gifts: opened, ready, ahead");
        // The middle of the bar is its left edge, 29, plus half its width of 442.
        var bar = ui.Progress(442, Hue.Saffron, 0.7f).At(29 + 221, -y - 50);
        ui.Gift(bar, 0.33f, "10", GiftState.Opened);
        ui.Gift(bar, 0.66f, "20", GiftState.Ready);
        // Puts the last gift 20 units before the end of the bar, at about 0.955 of its width,
        // rather than right on the end. The f matters: 20 / 442 in whole numbers would be 0.
        ui.Gift(bar, 1 - 20 / 442f, "30");
        ui.Progress(140, Hue.Saffron).At(99, -y - 118);
        ui.Progress(140, Hue.Fern, 0.4f).At(250, -y - 118);
        ui.Progress(140, Hue.Lagoon, 1).At(401, -y - 118);
    }

    static void ShowStamps(Ui ui)
    {
        Head(ui, 29, 728, "Reward stamps");
        ui.Stamp(Icons.Coin, "50", Vista.Dune).At(73, -800);
        ui.Stamp(Icons.Fireworks, "1", Vista.Dusk).At(166, -800);
        ui.Stamp(Icons.Sun, "3", Vista.Lake).At(259, -800);
    }

    static void ShowEventLabels(Ui ui)
    {
        Head(ui, 330, 728, "Event labels (65 x 65)");
        ui.EventLabel(Icons.Boat, Vista.Lake, "1d 4h").At(364, -781);
        ui.EventLabel(Icons.Butterfly, Vista.Canyon).At(438, -781);
        // Only the button within the label is switched off; the label itself has no such state set
        // here.
        ui.EventLabel(Icons.Clover, Vista.Meadow).At(364, -853).Button.Interactable = false;
        var trail = ui.EventLabel(Icons.Trail, Vista.Meadow).At(438, -853);
        ui.Corner(trail.Button, Corner.TopRight, -7, -7).NewsBadge();
    }

    static void ShowFrames(Ui ui)
    {
        Head(ui, Right + 20, 728, "Member frames");
        string[] ranks = ["bronze", "silver", "gold", "diamond"];
        for (var i = 0; i < ranks.Length; i++)
        {
            var portrait = Resources.Load<VectorPicture>($"pictures/avatars/avatar-{i}");
            // Two frames to a row: i % 2 picks the column and i / 2, in whole numbers, the row.
            // Frame 3 lands at x = 520 + 74 + 92 = 686 and y = -788 - 88 = -876.
            ui.MemberFrame().At(Right + 74 + i % 2 * 92, -788 - i / 2 * 88).Show(Resources.Load<VectorPicture>($"pictures/frames/{ranks[i]}"), portrait);
        }
    }

    static void ShowCapsules(Ui ui)
    {
        string[] colors = ["ff5ca8", "02e480", "1583ff", "ff7ba2", "ff9919", "19c033", "00bfc6", "ef58e8", "ff5044", "11abfe", "be7bff"];
        const float cell = 42;

        Head(ui, 29, 924, "Capsules: 0.7 of a cell, fixed colours; white letters on a rim of the same hue");
        for (var i = 0; i < colors.Length; i++)
        {
            var color = Color.Hex(colors[i]);
            // Six capsules to a row, with rows one cell of 42 apart. Capsule 7 is in column 1 of
            // row 1, at x = 85 + 122 = 207 and y = -962.7 - 42 = -1004.7.
            var middle = new Vector2(85 + i % 6 * 122, -962.7f - i / 6 * 42);
            ui.Capsule(color, cell).Span(middle - new Vector2(41.3f, 0), middle + new Vector2(41.3f, 0));
            // The three letters stand 36 apart around the middle, so the second lies exactly on
            // it.
            for (var letter = 0; letter < 3; letter++)
                ui.Text("MAP"[letter].ToString(), Lettering.OnCapsule(26.5f)).At(middle.X - 36 + letter * 36, middle.Y);
        }
    }

    static void ShowTags(Ui ui)
    {
        Head(ui, 29, 1046, "Name plate");
        ui.NamePlate("Harbour race", 250).At(160, -1094);
        Head(ui, 330, 1046, "Badges and counters");
        ui.Counter(Icons.Coin, "1 250").At(336, -1094);
        ui.Badge("3").At(480, -1094);
        ui.PriceTag(Icons.Coin, "60").At(520, -1094);
        ui.NewsBadge("1").At(566, -1094);
        ui.NewsBadge("Free").At(612, -1094);
        ui.ProgressBadge("7/12").At(670, -1094);
    }

    static void ShowLettering(Ui ui)
    {
        Head(ui, 29, 1140, "Type");
        Sample(29, "Title 26", 26, 900, Palette.Ink);
        Sample(146, "Button 20", 20, 900, Palette.Ink);
        Sample(256, "Label 16", 16, 800, Palette.Ink);
        Sample(340, "Body 15", 15, 700, Palette.SoftInk);
        Sample(412, "Small 13", 13, 700, Palette.SoftInk);
        Sample(486, "BOARD", 27, 800, Palette.Ink);
        // Texts from right to left arrive ordered and shaped.
        Sample(604, "\u05DD\u05D5\u05DC\u05E9", 27, 700, Palette.Ink);
        Sample(691, "\uFEC9 \uFEB1", 27, 700, Palette.Ink);

        // All samples share one line and are aligned left, so x is where the text begins. A longer
        // sample needs the following ones moved by hand.
        void Sample(float x, string text, float size, int weight, Color color) =>
            ui.Text(text, new TextStyle { Size = size, Weight = weight, Color = color, Align = TextAlign.Left }).At(x, -1178);
    }

    /// <summary>
    /// Takes y as a distance down from the top of the sheet and turns its sign, unlike the At calls
    /// around it.
    /// </summary>
    static void Head(Ui ui, float x, float y, string text) =>
        ui.Text(text, Lettering.Label with { Size = 13, Color = Palette.SoftInk, Tracking = 0.4f, Align = TextAlign.Left }).At(x, -y);

    /// <summary>Normal, pressed and disabled from left to right.</summary>
    static void Put(Selectable control, int column)
    {
        // Column 0 is left as made, column 1 is held down and still usable, and column 2 is
        // disabled. A pressed control must stay interactable, hence the test for less than 2.
        if (column == 1)
            control.Add<Held>();
        control.Interactable = column < 2;
    }
}
