/*
 * Builds the board, the word row and the popup as templates whose callbacks make the parts and
 * hand them to the view. ExampleRoundInstaller registers the board and popup as factories and the
 * row as a pool. Card and Button share one build: a face from Block laid over an edge from Block.
 */
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.View;

namespace Tervin.Palvo.Example;

/// <summary>How the game looks: every place, size and colour stands here.</summary>
static class ExampleTemplates
{
    static readonly Color Ink = Color.Hex("24394A");
    static readonly Color Paper = Color.Hex("FFF9EC");
    static readonly Color Sand = Color.Hex("D3BC90");
    static readonly Color Persimmon = Color.Hex("E25A33");
    /// <summary>
    /// Anchors are fractions of the parent with y upward, so offsets from Top are negative to come
    /// inward and those from Bottom positive.
    /// </summary>
    static readonly Vector2 Middle = new(0.5f);
    static readonly Vector2 Top = new(0.5f, 1);
    static readonly Vector2 Bottom = new(0.5f, 0);

    public static readonly Template<BoardView> Board = new("Board", static (view, ui) =>
    {
        view.Transform.Fill();
        view.Time = ui.Text(Top, new(-90, -50), size: 26);
        view.Coins = ui.Text(Top, new(90, -50), size: 19);
        // The list is a point without size, 34 below the top of the card. WordList sets six rows
        // 34 apart from there, so the last is centred 34 + 170 = 204 down, within the 240.
        view.List = ui.Card(Middle, new(0, 20), new(300, 240)).Inside("List").Parent.Transform.Pin(Top, new(0, -34), Vector2.Zero);
        view.Find = ui.Button("Find a word", Bottom, new(0, 90));
    });

    public static readonly Template<WordRow> Row = new("Row", static (row, ui) => row.Word = ui.Text(Middle, Vector2.Zero, size: 19));

    public static readonly Template<PopupView> Popup = new("Popup", static (view, ui) =>
    {
        view.Transform.Fill();
        view.Object.Add<Shape>().Color = Color.Hex("172A38").WithAlpha(0.68f);
        var card = ui.Card(Middle, new(0, 20), new(300, 190));
        view.Card = card.Parent.Transform;
        view.Text = card.Text(Middle, new(0, 36), size: 22);
        view.Close = card.Button("Go on", Middle, new(0, -40));
    });

    static Label Text(this Ui ui, Vector2 anchor, Vector2 position, float size)
    {
        var label = ui.Add<Label>();
        label.Transform.Pin(anchor, position, new Vector2(280, 40));
        label.Style = new TextStyle { Size = size, Weight = 800, Color = Ink };
        // Labels also lie on button faces, where a hittable one could take the press.
        label.IsHittable = false;
        return label;
    }

    // What is raised shows its lower edge: the same shape, a little deeper.
    static Shape Block(this Ui ui, string name, Vector2 size, float radius, Color color)
    {
        var shape = ui.Add<Shape>(name);
        // Five above the middle, so a face as large as its edge leaves 5 of the edge showing
        // below. Card and Button pin the edge itself anew.
        shape.Transform.Pin(Middle, new Vector2(0, 5), size);
        shape.Radius = radius;
        shape.Color = color;
        return shape;
    }

    static Ui Card(this Ui ui, Vector2 anchor, Vector2 position, Vector2 size)
    {
        var edge = ui.Block("Card", size, radius: 24, Sand);
        edge.Transform.Pin(anchor, position, size);
        return ui.In(ui.In(edge).Block("Face", size, radius: 24, Paper));
    }

    static Button Button(this Ui ui, string text, Vector2 anchor, Vector2 position)
    {
        var size = new Vector2(220, 52);
        var edge = ui.Block("Button", size, radius: 20, Persimmon.Times(0.7f));
        edge.Transform.Pin(anchor, position, size);
        var face = ui.In(edge).Block("Face", size, radius: 20, Color.White);
        var button = edge.Add<Button>();
        // The button sits on the edge but colours only the face, so the edge keeps its darker
        // shade during a press.
        button.Transition = new ColorTransition(face) { Normal = Persimmon, Pressed = Persimmon.Times(0.85f) };
        ui.In(face).Text(Middle, Vector2.Zero, size: 19).Color = Color.White;
        button.Object.GetInChildren<Label>()!.Text = text;
        return button;
    }
}
