/*
 * Checks what the builder makes anew, deletes and reports, by building a temporary folder several
 * times with a step that copies notes and records each copy. Products stay in the folder between
 * builds, so a later build shows what was held to be up to date.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Velk.Content;
using Xunit;

namespace Velk.Tests.Content;

public sealed class ContentBuilderTests
{
    [Fact]
    public void Only_what_has_changed_is_made_and_what_lost_its_source_goes()
    {
        using var content = new TemporaryContent().With("notes/a.txt", "one").With("notes/b.txt", "two").With("notes/c.txt", "three");
        var step = new CopyNotes();

        content.Build(step);
        Assert.Equal(["notes/a", "notes/b", "notes/c"], step.TakeMade());

        // Three notes, three cases: a is changed, b loses its source, and c loses its product,
        // which must be made again though its source is the same.
        content.With("notes/a.txt", "changed").Remove("notes/b.txt");
        File.Delete(Path.Combine(content.Built, "notes", "c"));
        content.Build(step);

        Assert.Equal(["notes/a", "notes/c"], step.TakeMade());
        Assert.Equal("changed", File.ReadAllText(Path.Combine(content.Built, "notes", "a")));
        Assert.False(File.Exists(Path.Combine(content.Built, "notes", "b")));
    }

    [Fact]
    public void A_fault_is_told_at_every_build_until_it_is_put_right_and_holds_up_nothing_else()
    {
        using var content = new TemporaryContent().With("notes/a.txt", "bad").With("notes/b.txt", "two");
        var step = new CopyNotes();

        Assert.Equal(["notes/a.txt(2,3): a bad note."], content.Build(step));
        Assert.Equal(["notes/a.txt(2,3): a bad note."], content.Build(step));
        // Two builds, but b was made once: the bad note neither held it up nor had it made again.
        Assert.Equal(["notes/b"], step.TakeMade());
        Assert.Empty(content.With("notes/a.txt", "good").Build(step));
    }

    sealed class CopyNotes : IContentStep
    {
        readonly List<string> _made = [];

        public IEnumerable<Product> Plan(ContentSource source) =>
            source.Files("notes", "*.txt").Select(file => new Product(file.Name, [file], () => Copy(file)));

        public IEnumerable<string> TakeMade()
        {
            // Sorted, so that the order in which the copies were made doesn't matter; cleared, so
            // that the next call tells of later builds only.
            var made = _made.Order(StringComparer.Ordinal).ToList();
            _made.Clear();
            return made;
        }

        byte[] Copy(SourceFile file)
        {
            if (file.Text() == "bad")
                throw new ContentException(file.Fault(2, 3, "a bad note."));
            // The list would not bear two copies that add to it at the same time.
            lock (_made)
                _made.Add(file.Name);
            return file.Bytes();
        }
    }
}
