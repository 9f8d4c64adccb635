using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.Globalization;
using System.IO;
using System.Linq;
using System.Text;
using System.Threading;
using System.Threading.Tasks;

namespace Velk.Content;

/// <summary>Makes what has changed, removes what has no source any more, and leaves the rest alone.</summary>
public sealed class ContentBuilder(ContentSource source, string target)
{
    /// <summary>What every product was made of, by its path.</summary>
    const string IndexName = ".index";

    static readonly TimeSpan LongestWait = TimeSpan.FromMinutes(10);

    static readonly string ToolVersion = typeof(ContentBuilder).Module.ModuleVersionId.ToString();

    readonly string _target = Path.GetFullPath(target);

    /// <summary>Gives what people have to put right; everything else is built all the same.</summary>
    public IReadOnlyList<Fault> Build(IEnumerable<IContentStep> steps)
    {
        Directory.CreateDirectory(_target);
        using var turn = TakeTurn();

        var faults = new ConcurrentBag<Fault>();
        var products = Plan(steps, faults);
        var before = ReadIndex();
        var after = new ConcurrentDictionary<string, string>();
        var stale = new List<Product>();
        foreach (var product in products)
        {
            after[product.Path] = Stamp(product);
            if (before.GetValueOrDefault(product.Path) != after[product.Path] || !File.Exists(Path.Combine(_target, product.Path)))
                stale.Add(product);
        }
        if (stale.Count == 0 && before.Count == after.Count)
            return Sorted(faults);

        // One at a time, so that two slow ones never wait for each other.
        Parallel.ForEach(Partitioner.Create(stale, EnumerablePartitionerOptions.NoBuffering), product =>
        {
            try
            {
                Write(Path.Combine(_target, product.Path), product.Make());
            }
            catch (ContentException exception)
            {
                after.TryRemove(product.Path, out _);
                foreach (var fault in exception.Faults)
                    faults.Add(fault);
            }
        });

        // A product that failed is not kept either: an old state would hide the fault.
        foreach (var path in before.Keys.Where(path => !after.ContainsKey(path)))
            File.Delete(Path.Combine(_target, path));
        Write(Path.Combine(_target, IndexName), Encoding.UTF8.GetBytes(string.Concat(after.Select(pair => $"{pair.Value} {pair.Key}\n"))));
        return Sorted(faults);
    }

    static List<Fault> Sorted(IEnumerable<Fault> faults) =>
        faults.Distinct().OrderBy(fault => fault.File, StringComparer.Ordinal).ThenBy(fault => fault.Line).ThenBy(fault => fault.Column).ToList();

    List<Product> Plan(IEnumerable<IContentStep> steps, ConcurrentBag<Fault> faults)
    {
        var products = new Dictionary<string, Product>();
        foreach (var step in steps)
        {
            try
            {
                foreach (var product in step.Plan(source))
                {
                    if (!products.TryAdd(product.Path, product))
                        throw new InvalidOperationException($"Two steps make {product.Path}.");
                }
            }
            catch (ContentException exception)
            {
                foreach (var fault in exception.Faults)
                    faults.Add(fault);
            }
        }
        return products.Values.ToList();
    }

    // A new build of this tool makes everything anew: nobody has to remember which change touches what.
    static string Stamp(Product product)
    {
        var hash = Mix(14695981039346656037, ToolVersion);
        foreach (var file in product.From)
            hash = Mix(hash, file.Stamp);
        return hash.ToString("x16", CultureInfo.InvariantCulture);
    }

    // Nobody forges a stamp, and loading a cryptographic hash takes longer than everything else when nothing has changed.
    static ulong Mix(ulong hash, string text)
    {
        foreach (var letter in text)
            hash = (hash ^ letter) * 1099511628211;
        return (hash ^ '\n') * 1099511628211;
    }

    Dictionary<string, string> ReadIndex()
    {
        var file = Path.Combine(_target, IndexName);
        if (!File.Exists(file))
            return [];
        return File.ReadLines(file).Select(line => line.Split(' ', 2)).ToDictionary(parts => parts[1], parts => parts[0]);
    }

    // Builds in several processes may want the same folder; a reader never sees half a file.
    FileStream TakeTurn()
    {
        var giveUp = DateTime.UtcNow + LongestWait;
        while (true)
        {
            try
            {
                return new FileStream(Path.Combine(_target, ".turn"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException) when (DateTime.UtcNow < giveUp)
            {
                Thread.Sleep(50);
            }
        }
    }

    static void Write(string file, byte[] data)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file + ".new", data);
        File.Move(file + ".new", file, overwrite: true);
    }
}
