using System.Collections.Generic;
using System.Linq;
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
}
