/*
 * Splits a strip into equal tabs and keeps the index of the chosen one. A click sets Index, which
 * has each Tab redraw itself and then tells Changed. A Tab also redraws when its button's state
 * changes, and its look comes from both: the shared index and its own last state.
 */
using System;
using System.Collections.Generic;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.View;

namespace Tervin.Trellan.Look;

/// <summary>A strip of which one part is chosen at a time.</summary>
public sealed class Tabs : Component
{
    const float Height = 50;
    const float Margin = 4;

    static readonly Color PressedFace = Color.Hex("C9B587");
    static readonly Color DisabledInk = Color.Hex("A89D80");

    readonly List<Tab> _tabs = [];
    /// <summary>
    /// Starts at -1 so that setting 0 in Add counts as a change and draws the tabs.
    /// </summary>
    int _index = -1;

    /// <summary>Heard when another tab is chosen; assign none to drop all listeners.</summary>
    public Action<int>? Changed { get; set; }

    public int Index
    {
        get => _index;
        set
        {
            // Clicking the chosen tab again ends here, so Changed stays silent.
            if (value == _index)
                return;
            _index = value;
            foreach (var tab in _tabs)
                tab.Show();
            // Comes last, so a listener finds the new Index and tabs already redrawn.
            Changed?.Invoke(value);
        }
    }

    public Button this[int index] => _tabs[index].Button;

    internal static Tabs Add(Ui ui, ReadOnlySpan<string> texts, float width)
    {
        var strip = ui.Form(Palette.Track, width, Height, 19);
        var tabs = strip.Add<Tabs>();
        // A width of 308 with three texts leaves 100 for each, centred at 54, 154 and 254 from the
        // left.
        var room = (width - 2 * Margin) / texts.Length;
        for (var i = 0; i < texts.Length; i++)
            tabs._tabs.Add(new Tab(tabs, i, texts[i], room));
        tabs.Index = 0;
        return tabs;
    }

    sealed class Tab : ControlTransition
    {
        readonly Tabs _tabs;
        readonly int _index;
        readonly Block _card;
        readonly Shape _pressed;
        readonly Caption _caption;
        ControlState _state;

        public Tab(Tabs tabs, int index, string text, float width)
        {
            _tabs = tabs;
            _index = index;
            // The clear form takes the strip's full height and carries the button, while the card
            // on it is only 38 high.
            var reach = new Ui(tabs.Object).Form(Color.Clear, width, Height).At(Corner.Left, Margin + (index + 0.5f) * width);
            var ui = new Ui(reach.Object);
            _pressed = ui.Form(PressedFace, width, 42, Measures.FieldRadius);
            _card = Block.Add(ui, "Chosen", new Vector2(width - 2, 38), Measures.FieldRadius, Palette.Paper, Palette.PaperEdge, 4).At(0, 2);
            _card.Edge.Shadow = null;
            _caption = Caption.Add(reach, ui.Inside("Caption").Parent, text, Lettering.Label with { Size = 15 }, null, padding: 5);
            Button = reach.Add<Button>();
            // Show needs the card, the pressed form and the caption, so they are made before the
            // transition is handed over.
            Button.Transition = this;
            Button.ButtonClickEvent += () => tabs.Index = index;
        }

        public Button Button { get; }

        public void Show()
        {
            var isChosen = _index == _tabs._index;
            // The chosen tab shows no press, as its card is already up.
            var isPressed = !isChosen && _state == ControlState.Pressed;
            _card.Object.Active = isChosen;
            _pressed.Object.Active = isPressed;
            // The caption rises by 2 to stay centred on the card, which lies that much higher.
            _caption.Label.Transform.Object.Parent!.Transform.AnchoredPosition = new Vector2(0, isChosen ? 2 : 0);
            // Disabled wins over chosen, so a disabled tab keeps pale ink even on its card.
            var ink = _state == ControlState.Disabled ? DisabledInk : isChosen || isPressed ? Palette.Ink : Palette.SoftInk;
            _caption.SetInk(ink, ink);
        }

        protected override void Show(Selectable control, ControlState state, bool instant)
        {
            // Remembered because a change of Index redraws the tab without passing a state.
            _state = state;
            Show();
        }
    }
}
