/*
 * Stages gallery specimens as scenes of a headless program and gathers faults as strings, so that
 * a failing Assert.Empty shows what was found across the specimens and not just the first one. One
 * test looks for cramped texts in each catalog language, the other for labels that keep the
 * pointer from the control around them. Both must let frames pass after a load or a pointer move
 * before they look at the result.
 */
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.General;
using Velk.Gallery;
using Xunit;

namespace Velk.Tests.Live;

public sealed class GalleryTests
{
    [Fact]
    public void Every_text_has_its_room_in_every_language()
    {
        var specimens = Specimen.FindAll().Where(static specimen => specimen.IsTranslated).ToList();
        using var program = new HeadlessProgram(new AppDefinition
        {
            Scenes = [.. specimens.Select(static specimen => new SceneDefinition(specimen.Name, _ => Showroom.Stage(specimen)))],
        });
        var faults = new List<string>();
        foreach (var entry in LanguageCatalogProvider.Load().Entries)
        {
            // The language is set before the specimens are loaded, so each scene is staged again
            // under it.
            Speech.Language = entry.Language;
            foreach (var specimen in specimens)
            {
                Scenes.Load(specimen.Name);
                program.Host.Frames(3);
                faults.AddRange(CrampedTexts.Find().Select(fault => $"{entry.DisplayName}, {specimen.Name}: {fault}"));
            }
        }
        Assert.Empty(faults);
    }

    [Fact]
    public void A_press_on_the_words_of_a_button_reaches_it()
    {
        var specimens = Specimen.FindAll();
        using var program = new HeadlessProgram(new AppDefinition
        {
            Scenes = [.. specimens.Select(static specimen => new SceneDefinition(specimen.Name, _ => Showroom.Stage(specimen)))],
        });
        var faults = new List<string>();
        foreach (var specimen in specimens)
        {
            Scenes.Load(specimen.Name);
            program.Host.Frames(3);
            // The list is fixed first, because IsStopped switches the very IsHittable flag that
            // this filter reads.
            foreach (var words in All<Label>().Where(static label => label.IsHittable && label.Text != "").ToList())
            {
                if (IsStopped(words))
                    faults.Add($"{specimen.Name}: \"{words.Text}\"");
            }
        }
        Assert.Empty(faults);

        // A button that only a touch on its words does not reach.
        bool IsStopped(Label words)
        {
            var middle = words.Transform.ToWorld(words.Transform.Rect.Center);
            // A label with no control under its middle, or one whose control lights up anyway, is
            // no fault.
            if (!All<Selectable>().Any(control => control.Transform.Contains(middle)) || IsMet(middle))
                return false;
            // The same point is tried with the label out of the way: only if a control lights up
            // now was the label in between. The flag goes back before the next label is tried.
            words.IsHittable = false;
            var isMet = IsMet(middle);
            words.IsHittable = true;
            return isMet;
        }

        bool IsMet(Vector2 point)
        {
            program.Host.Move(point);
            program.Host.Frames();
            return All<Selectable>().Any(static control => control.State == ControlState.Highlighted);
        }

        static IEnumerable<T> All<T>() where T : Component =>
            Scenes.Active.Roots.SelectMany(static root => root.AllInChildren<T>()).Where(static piece => piece.IsActive);
    }
}
