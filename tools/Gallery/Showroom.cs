/*
 * Makes the scenes in which specimens stand. Create gives the window one scene for each specimen,
 * built by Build beside the strip for the list; Stage builds one alone and is what Shots uses.
 * Both call Speech.Begin first and translate last, when the specimen has made its objects.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Tervin.Engine;

namespace Velk.Gallery;

/// <summary>The gallery's window: a list at the left, the chosen specimen beside it.</summary>
static class Showroom
{
    /// <summary>The part of the screen that belongs to the list, in units of the whole.</summary>
    public const float ListWidth = 150;

    public static readonly Vector2 Size = Screen.Reference + new Vector2(ListWidth, 0);

    public static AppDefinition Create(IReadOnlyList<Specimen> specimens)
    {
        var program = new AppDefinition
        {
            Name = "Gallery",
            Scenes = [.. specimens.Select(static specimen => new SceneDefinition(specimen.Name, _ => Build(specimen)))],
        };
        // The list is made once and persists, so it stays when another scene is loaded. Its canvas
        // has the same reference size as the stage, which keeps the strip left free in Build as
        // wide as the panel.
        program.AfterFirstScene.Add(() =>
        {
            var list = new SceneObject("Specimens");
            list.Persist();
            list.Add<Canvas>().Reference = Size;
            list.Get<Canvas>()!.Layer = 1;
            list.Add<LiveEdit>();
            SpecimenList.Add(new Ui(list), specimens);
        });
        return program;
    }

    /// <summary>Gives a specimen the whole screen.</summary>
    public static void Stage(Specimen specimen)
    {
        Speech.Begin();
        var stage = new SceneObject("Stage");
        stage.Add<Canvas>().Reference = specimen.Size;
        specimen.Build(new Ui(stage));
        if (specimen.IsTranslated)
            Speech.Translate(stage);
    }

    static void Build(Specimen specimen)
    {
        Speech.Begin();
        var stage = new SceneObject("Stage");
        stage.Add<Canvas>().Reference = Size;
        var room = new Ui(stage).Add<Room>();
        room.Transform.Fill().OffsetMin = new Vector2(ListWidth, 0);
        room.Needed = specimen.Size;
        specimen.Build(new Ui(room.Inner));
        if (specimen.IsTranslated)
            Speech.Translate(room.Inner);
    }

    /// <summary>Shows what a specimen needs as large as it fits.</summary>
    sealed class Room : Component
    {
        SceneObject? _inner;

        /// <summary>
        /// Made at first use, so it does not matter whether Build or OnResized asks for it first.
        /// </summary>
        public SceneObject Inner => _inner ??= new SceneObject("Specimen", Object);

        /// <summary>
        /// Must not stay zero, since OnResized divides by it.
        /// </summary>
        public Vector2 Needed { get; set; }

        protected override void OnResized()
        {
            var size = Transform.Size;
            // The smaller ratio lets both sides fit: for 375 x 200 in a room of 750 x 600 the
            // ratios are 2 and 3, so the scale is 2.
            var scale = MathF.Min(size.X / Needed.X, size.Y / Needed.Y);
            // Divided by the scale here and multiplied by it below, the inner object fills the
            // whole room. In the example it measures 375 x 300, so the specimen gets the spare 100
            // units of height to lay itself out in.
            Inner.Transform.SizeDelta = size / scale;
            Inner.Transform.Scale = new Vector3(scale, scale, 1);
        }
    }
}
