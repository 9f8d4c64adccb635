/*
 * Lists every sound file to be built, each with its path, the files it is made from and a function
 * that yields its bytes. Plan itself plays no recipe; that happens when a product's function is
 * called. Sounds made from recipes name no source file, while recorded ones name their own.
 */
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;

namespace Velk.Content.Sounds;

/// <summary>Plays the recipes of our sounds and music, and takes recorded files along as they are.</summary>
public sealed class SoundStep : IContentStep
{
    public IEnumerable<Product> Plan(ContentSource source)
    {
        // Music is not trimmed as the effects are: cutting and fading its end would break the
        // loop.
        yield return new Product("music/journey.ogg", [], () => Music.Journey().ToOgg());
        yield return new Product("music/puzzle.ogg", [], () => Music.Puzzle().ToOgg());
        yield return new Product("music/lagoon.ogg", [], () => Music.Lagoon().ToOgg());
        yield return new Product("music/orchard.ogg", [], () => Music.Orchard().ToOgg());
        yield return new Product("music/lanterns.ogg", [], () => Music.Lanterns().ToOgg());
        foreach (var (path, play) in Effects.All)
            yield return new Product($"sounds/{path}.wav", [], () => play().Trimmed().ToWav());
        // File numbers start at 1, so index 0 of the ladder becomes letter-01.
        foreach (var index in Enumerable.Range(0, Pitch.Ladder.Length))
            yield return new Product($"sounds/board/letter-{index + 1:00}.wav", [], () => Effects.Letter(index).Trimmed().ToWav());
        foreach (var file in source.Files("sounds", "*.*"))
            yield return new Product(file.Path, [file], () => file.BytesFor(SoundClip.Read, "this sound cannot be played."));
    }
}
