using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text.Json;
using Tervin.Engine;

namespace Tervin.Platform.Store;

/// <summary>The store's own book of purchases. It lies beside the player's data, as the store keeps it whatever the game does.</summary>
sealed class Ledger
{
    const string FileName = "test-purchases.json";
    const string DamagedSuffix = ".corrupted";

    static readonly JsonSerializerOptions Readable = new() { WriteIndented = true };

    readonly string _path = Path.Combine(DataFolder.Path, FileName);
    List<StorePurchase>? _purchases;

    public IReadOnlyList<StorePurchase> Purchases => _purchases ?? [];

    /// <summary>
    /// Returns what keeps the book out of reach, if anything. Nothing can be bought then: a new book in its place would forget what was
    /// paid.
    /// </summary>
    public Exception? Open()
    {
        try
        {
            _purchases ??= Read();
            return null;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return exception;
        }
    }

    /// <summary>The purchase stands in the book, on the disk, before anybody hears of it.</summary>
    public void Write(StorePurchase purchase)
    {
        List<StorePurchase> purchases = [.. Purchases.Where(known => known.TransactionId != purchase.TransactionId)];
        // What is used up and delivered is of no further interest.
        if (purchase.IsLasting || !purchase.IsDelivered)
            purchases.Add(purchase);
        // Goods that were handed over are, whatever the disk says; a purchase that it refuses was never made.
        if (purchase.IsDelivered)
            _purchases = purchases;
        if (DataFolder.IsWritable)
            AtomicFile.Write(_path, JsonSerializer.SerializeToUtf8Bytes(purchases, Readable));
        _purchases = purchases;
    }

    List<StorePurchase> Read()
    {
        if (!File.Exists(_path))
            return [];
        var content = File.ReadAllBytes(_path);
        try
        {
            if (JsonSerializer.Deserialize<List<StorePurchase?>>(content) is { } purchases && !purchases.Contains(null))
                return purchases!;
        }
        catch (JsonException)
        {
            // It is kept like any other that makes no sense.
        }
        if (DataFolder.IsWritable)
            File.Move(_path, _path + DamagedSuffix, overwrite: true);
        ConsoleLog.Error($"{_path} was damaged, so earlier test purchases are forgotten. It is kept beside the new one.");
        SavedFiles.Tell(SavedFileFault.Damaged);
        return [];
    }
}
