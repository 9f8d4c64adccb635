/*
 * Builds the measured board as scene objects and holds the numbers and formulas that define it.
 * The constructor adds the scenery layers, the card, the capsules and the letters under one
 * canvas, back to front. BareBoard reads the same static members to paint the same picture without
 * the scene, so a change to the order, lifts or shades made in the constructor has to be repeated
 * there. Positions are in reference units from the middle of the screen, with Y upwards.
 */
using System;
using System.Collections.Generic;
using System.Numerics;
using Tervin.Engine;

namespace Velk.Bench;

/// <summary>A full board as a level shows it: a scenery, a card with 110 letters, twelve capsules.</summary>
sealed class BoardScene
{
    public const int Columns = 10;
    public const int Rows = 11;
    public const float Cell = 33;
    public const float LetterSize = 0.65f * Cell;

    /// <summary>
    /// 10 * 33 + 18 by 11 * 33 + 18 gives 348 by 381, a margin of 9 units around the cells.
    /// </summary>
    public static readonly Vector2 CardSize = new(Columns * Cell + 18, Rows * Cell + 18);
    public static readonly Shadow CardShadow = new(Color.Hex("1B2F3E42"), new Vector2(0, -2), 8, 1);
    public static readonly Stroke Keyline = new(Color.Hex("E6D5B2"), 1.5f, 4.5f);
    public static readonly Color Ink = Color.Hex("24394A");
    public static readonly Color CardFace = Color.Hex("FFF9EC");
    public static readonly Color CardEdge = Color.Hex("D3BC90");

    static readonly string[] Colors = ["ff5ca8", "02e480", "1583ff", "ff7ba2", "ff9919", "19c033", "00bfc6", "ef58e8", "ff5044", "11abfe", "be7bff", "ff5ca8"];

    public BoardScene()
    {
        var canvas = new SceneObject("Canvas");
        canvas.Add<Canvas>();
        var places = new SceneObject("Place", canvas);
        places.Transform.Fill();
        places.Add<Backdrop>();
        var place = Resources.Load<VectorPicture>(PlacePath)!;
        foreach (var name in place.LayerNames)
        {
            var layer = Add<Picture>(places, name, Vector2.Zero, Screen.Reference);
            layer.Source = place.Layer(name);
            layer.KeepsImage = true;
        }

        Card(canvas, -5, CardEdge).Shadow = CardShadow;
        Card(canvas, 0, CardFace).Stroke = Keyline;
        foreach (var capsule in Capsules)
        {
            // The darker shape sits 2 units lower and is added first, so the front shape covers
            // all but its rim. Dragged is overwritten on each pass and ends as the front of the
            // last capsule.
            Add(canvas, capsule, -2, capsule.Color.Times(0.76f));
            Dragged = Add(canvas, capsule, 0, capsule.Color);
        }
        for (var i = 0; i < Columns * Rows; i++)
        {
            var letter = Add<Label>(canvas, "Letter", LetterPlace(i), new Vector2(Cell));
            letter.Style = new TextStyle { Size = LetterSize, Weight = 800, Color = Ink, HasTags = false };
            letter.Text = LetterAt(i).ToString();
        }
    }

    public static string PlacePath => "pictures/places/moraine";

    /// <summary>The capsule on top, for a finger to pull.</summary>
    public Shape Dragged { get; private set; } = null!;

    /// <summary>
    /// Computed anew on each enumeration, so a caller that draws repeatedly should keep a copy.
    /// </summary>
    public static IEnumerable<Capsule> Capsules
    {
        get
        {
            for (var i = 0; i < Colors.Length; i++)
            {
                var isSlanted = i % 3 == 2;
                // Start rows stay below Rows - 4 = 7 and start columns are 0, 3 or 6, so no
                // capsule leaves the grid. The last, i = 11, is slanted and runs from (6, 6) to
                // (9, 10), the final column and row.
                var from = new Vector2Int(i % 3 * 3, i * 5 % (Rows - 4));
                var to = from + (isSlanted ? new Vector2Int(3, 4) : i % 2 == 0 ? new Vector2Int(0, 4) : new Vector2Int(3, 0));
                yield return new Capsule(CellPlace(from), CellPlace(to), Color.Hex(Colors[i]));
            }
        }
    }

    /// <summary>
    /// 7 and 26 share no factor, so all 26 letters appear before one repeats; index 4 gives 28 % 26
    /// = 2, a C.
    /// </summary>
    public static char LetterAt(int index) => (char)('A' + index * 7 % 26);

    public static Vector2 LetterPlace(int index) => CellPlace(new Vector2Int(index % Columns, index / Columns));

    /// <summary>
    /// Subtracting (4.5, 5) centres the grid: cell (0, 0) lands at (-148.5, -165), the lower left.
    /// </summary>
    static Vector2 CellPlace(Vector2Int cell) => (cell - new Vector2(Columns - 1, Rows - 1) / 2) * Cell;

    static Shape Card(SceneObject canvas, float lift, Color color)
    {
        var card = Add<Shape>(canvas, "Card", new Vector2(0, lift), CardSize);
        card.Radius = 24;
        card.Color = color;
        return card;
    }

    static Shape Add(SceneObject canvas, Capsule capsule, float lift, Color color)
    {
        var shape = Add<Shape>(canvas, "Capsule", capsule.Middle + new Vector2(0, lift), new Vector2(capsule.Length, Capsule.Thickness));
        shape.Form = ShapeForm.Capsule;
        shape.Color = color;
        shape.Transform.Angles = new Vector3(0, 0, capsule.Angle);
        return shape;
    }

    static T Add<T>(SceneObject parent, string name, Vector2 position, Vector2 size) where T : Component, new()
    {
        var added = new SceneObject(name, parent);
        added.Transform.Pin(new Vector2(0.5f), position, size);
        return added.Add<T>();
    }

    public readonly record struct Capsule(Vector2 From, Vector2 To, Color Color)
    {
        public const float Thickness = 0.7f * Cell;

        public Vector2 Middle => (From + To) / 2;

        /// <summary>
        /// The ends reach half a thickness beyond the middles of the outer cells: 3 cells across
        /// gives 99 + 23.1 = 122.1.
        /// </summary>
        public float Length => Vector2.Distance(From, To) + Thickness;

        /// <summary>
        /// In degrees, counterclockwise from the X axis; the slanted capsules, 3 across and 4 up,
        /// get about 53.1.
        /// </summary>
        public float Angle => MathF.Atan2(To.Y - From.Y, To.X - From.X) * 180 / MathF.PI;
    }
}
